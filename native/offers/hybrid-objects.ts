/*
 * Parses the `.nitro.ts` declarations of the matching installed packages into syntax trees,
 * without type checking. Interfaces that extend something become objects with members and parents,
 * while aliases written as `HybridView<…>` give only their name. Types stay as source text, for
 * the reader to interpret. Folders are relative, so the working directory must be the project's
 * root.
 */
import { readdirSync } from 'node:fs'
import ts from 'typescript'
import { filesUnder, read } from './sources'

/** An object that native code shares with the app, such as a camera's output. */
export type HybridObject = { members: Record<string, { isMethod: boolean; type: string }>; parents: string[] }

/** The camera's and the pictures' objects and views, from the declarations that their native side is generated from. */
export function hybridsOf(): { hybridObjects: Record<string, HybridObject>; hybridViews: string[] } {
  const hybridObjects: Record<string, HybridObject> = {}
  const hybridViews: string[] = []
  for (const library of readdirSync('node_modules').filter((name) => /^react-native-(nitro-image|vision-camera)/.test(name))) {
    for (const file of filesUnder(`node_modules/${library}/src`, /\.nitro\.ts$/, /^node_modules$/)) {
      const source = ts.createSourceFile(file, read(file), ts.ScriptTarget.Latest)
      for (const statement of source.statements) {
        // The test for heritage clauses is what lets `described` assert that they exist. A later
        // interface of the same name replaces an earlier one.
        if (ts.isInterfaceDeclaration(statement) && statement.heritageClauses) hybridObjects[statement.name.text] = described(statement, source)
        if (ts.isTypeAliasDeclaration(statement) && statement.type.getText(source).startsWith('HybridView<')) hybridViews.push(statement.name.text)
      }
    }
  }
  return { hybridObjects, hybridViews }
}

function described({ heritageClauses, members }: ts.InterfaceDeclaration, source: ts.SourceFile): HybridObject {
  return {
    parents: heritageClauses!.flatMap(({ types }) => types.map(({ expression }) => expression.getText(source))),
    members: Object.fromEntries(
      members.flatMap((member) => {
        // Call and index signatures, accessors and members without a written type drop out here,
        // since `flatMap` removes the empty list.
        if (!member.name || !(ts.isMethodSignature(member) || ts.isPropertySignature(member)) || !member.type) return []
        // A type written over several lines becomes one line, so that its text can be compared.
        return [[member.name.getText(source), { isMethod: ts.isMethodSignature(member), type: member.type.getText(source).replace(/\s+/g, ' ') }]]
      }),
    ),
  }
}
