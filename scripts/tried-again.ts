import { relative } from 'node:path'
import type { Reporter, TestCase } from 'vitest/node'

/** Names at the end, a line each, the tests that passed only when they were tried again. */
export default class TriedAgain implements Reporter {
  private flaky: TestCase[] = []

  onTestCaseResult(test: TestCase): void {
    if (test.diagnostic()?.flaky) this.flaky.push(test)
  }

  onTestRunEnd(): void {
    for (const { module, fullName } of this.flaky) console.log(`✗ ${relative(process.cwd(), module.moduleId)} ${fullName} (passed when it was tried again)`)
  }
}
