import type { FullConfig, Reporter, Suite, TestCase } from '@playwright/test/reporter'
import { relative } from 'node:path'

const here = (path: string) => relative(process.cwd(), path)

/** The scenario's own line: the error may have come from a helper, or from the end of its time. */
function lineOf({ location: { file, line }, results: [first] }: TestCase): number {
  const calls = first?.errors.map(({ stack }) => stack).join('\n') ?? ''
  return parseInt(calls.split(`${file}:`)[1] ?? '') || line
}

/** Names at the very end, a line each, the scenarios that failed, and those that passed only when they were tried again. */
export default class LastWords implements Reporter {
  private scenarios: TestCase[] = []

  onBegin(_: FullConfig, suite: Suite): void {
    this.scenarios = suite.allTests()
  }

  onEnd(): void {
    for (const scenario of this.scenarios) {
      const isFlaky = scenario.outcome() === 'flaky'
      if (!isFlaky && scenario.outcome() !== 'unexpected') continue
      const [first] = scenario.results
      const requests = first?.attachments.find(({ name }) => name === 'requests of the world')?.path
      const more = [isFlaky && 'passed when it was tried again', requests && `requests: ${here(requests)}`].filter(Boolean)
      console.log(`✗ ${here(scenario.location.file)}:${lineOf(scenario)} ${scenario.title}${more.length ? ` (${more.join('; ')})` : ''}`)
    }
  }
}
