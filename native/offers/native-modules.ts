/*
 * Finds the files in which libraries declare native modules and runs React Native's own code
 * generator's parsers over them. Each method's parsed type is then reduced to two facts: whether
 * it returns a promise, and whether anything comes out of it. Modules that exclude the given
 * system are left out, so looking one up in the result shows whether the system has it.
 */
import { createRequire } from 'node:module'
import { resolve } from 'node:path'
import type { System } from '../../scripts/phone-bundles'
import { filesUnder, read } from './sources'

/** The functions of a module, and whether each answers anything, at once or later. */
export type NativeModule = Record<string, { answers: boolean; isAsync: boolean }>

type Annotation = { type: string; typeAnnotation?: Annotation; returnTypeAnnotation?: Annotation; elementType?: Annotation }
type Specification = { type: string; moduleName: string; excludedPlatforms?: string[]; spec: { methods: { name: string; typeAnnotation: Annotation }[] } }
type Parser = { parseFile: (path: string) => { modules: Record<string, Specification> } }

/**
 * Peels off nullable wrappers however deeply they are nested; a missing annotation stays
 * `undefined`.
 */
const whole = (annotation?: Annotation): Annotation | undefined => (annotation?.type === 'NullableTypeAnnotation' ? whole(annotation.typeAnnotation) : annotation)

/**
 * The method's own annotation may be nullable too, so it is unwrapped before its return type is
 * read.
 */
function answerOf(method: Annotation): NativeModule[string] {
  const returned = whole(whole(method)?.returnTypeAnnotation)
  const isAsync = returned?.type === 'PromiseTypeAnnotation'
  // For a promise, the type inside it decides: `Promise<void>` gives `answers: false, isAsync:
  // true`, and `Promise<string>` gives true for both. A promise whose inner type is missing counts
  // as answering nothing.
  const answer = isAsync ? whole(returned.elementType) : returned
  return { answers: !!answer && answer.type !== 'VoidTypeAnnotation', isAsync }
}

/** React Native's modules and those of its libraries, from the declarations that their native side is generated from. */
export function nativeModulesOf(system: System, libraries: string[]): Record<string, NativeModule> {
  // Resolving from the project's `package.json` finds the parsers as the app would, wherever this
  // module itself lies.
  const require = createRequire(resolve('package.json'))
  const { FlowParser } = require('@react-native/codegen/lib/parsers/flow/parser') as { FlowParser: new () => Parser }
  const { TypeScriptParser } = require('@react-native/codegen/lib/parsers/typescript/parser') as { TypeScriptParser: new () => Parser }
  const found: Record<string, NativeModule> = {}
  for (const library of libraries) {
    for (const file of filesUnder(library, /^Native.*\.[jt]sx?$/, /^(node_modules|lib|build|dist|example|android|ios|cpp|__tests__|__mocks__)$|\.d\.ts$/)) {
      // Only files that look a module up in the registry go to a parser; `.get` also matches
      // `.getEnforcing`.
      if (!/TurboModuleRegistry[\s\S]*?\.get/.test(read(file))) continue
      const parser = /\.tsx?$/.test(file) ? new TypeScriptParser() : new FlowParser()
      for (const { type, moduleName, spec, excludedPlatforms } of Object.values(parser.parseFile(file).modules)) {
        // Those in C++ are the same on all systems, and the parser excludes them everywhere.
        const isElsewhere = !moduleName?.endsWith('Cxx') && excludedPlatforms?.some((one) => one.toLowerCase() === system)
        if (type !== 'NativeModule' || isElsewhere) continue
        // Modules are keyed by their registered name, not by file, so a later declaration of the
        // same name replaces the earlier one.
        found[moduleName] = Object.fromEntries(spec.methods.map(({ name, typeAnnotation }) => [name, answerOf(typeAnnotation)]))
      }
    }
  }
  return found
}
