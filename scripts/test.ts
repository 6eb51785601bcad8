import { spawn } from 'node:child_process'

/** A live one shows what it says at once. Only one can, or nobody could tell them apart. */
type Step = { name: string; script: string; isLive?: boolean; env?: Record<string, string> }
type Result = { name: string; passed: boolean; seconds: number; output: string }

function run({ name, script, isLive, env }: Step): Promise<Result> {
  const start = Date.now()
  return new Promise((resolve) => {
    const parts: Buffer[] = []
    const child = spawn('npm', ['run', '--silent', script], { stdio: ['ignore', 'pipe', 'pipe'], env: { ...process.env, SECOND_TRY: '1', ...env } })
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (part: Buffer) => parts.push(part))
      if (isLive) stream.pipe(process.stdout, { end: false })
    }
    child.on('close', (code) => {
      const result = { name, passed: code === 0, seconds: Math.round((Date.now() - start) / 1000), output: Buffer.concat(parts).toString() }
      console.log(isLive ? '' : `\n=== ${name}\n${result.output}`)
      resolve(result)
    })
  })
}

async function inOrder(steps: Step[]): Promise<Result[]> {
  const results: Result[] = []
  for (const step of steps) results.push(await run(step))
  return results
}

// Three lanes side by side, of about the same length.
const lanes = await Promise.all([
  inOrder([{ name: 'browser scenarios', script: 'test:e2e', isLive: true }]),
  inOrder([
    { name: 'types', script: 'typecheck' },
    { name: 'unit tests', script: 'test:unit' },
  ]),
  inOrder([
    { name: 'lint', script: 'lint' },
    { name: 'phone bundles', script: 'bundle' },
    { name: 'phone scenarios', script: 'test:phone', env: { REUSE_BUILD: '1' } },
  ]),
])

const results = lanes.flat()
// Whoever reads only the end of a long log finds there what went wrong.
for (const { name, passed, output } of results) if (!passed) console.log(`\n=== ${name}, the end once more\n${output.trimEnd().split('\n').slice(-60).join('\n')}`)
console.log('')
for (const { name, passed, seconds, output } of results) {
  console.log(`${passed ? '✓' : '✗'} ${name} (${seconds} s)`)
  // A step may name its faults, even if it has passed all the same.
  for (const [fault] of output.matchAll(/^✗ .*/gm)) console.log(`    ${fault}`)
}
const failed = results.filter(({ passed }) => !passed).length
console.log(`\n${results.length - failed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
