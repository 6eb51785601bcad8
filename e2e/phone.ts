import type { Page } from '@playwright/test'

/** The phone that the page plays: its abilities by name, with their fields and buttons. */
type Played = { device?: Record<string, Record<string, unknown>> }

/** Sets fields of an ability, such as `play(page, 'keyboard', { height: 300 })`. */
export async function play(page: Page, ability: string, fields: Record<string, unknown>): Promise<void> {
  await page.waitForFunction((name) => name in ((window as Played).device ?? {}), ability)
  await page.evaluate(([name, next]) => void Object.assign((window as Played).device![name]!, next), [ability, fields] as const)
}

/** What the phone is like when the app is opened on it. What a scenario sets later stays. */
export const prepare = (page: Page, abilities: Record<string, Record<string, unknown>>) =>
  page.addInitScript((first) => localStorage.setItem('device', JSON.stringify({ ...first, ...JSON.parse(localStorage.getItem('device') ?? '{}') })), abilities)

/** Reads one of them. */
export const played = <Value>(page: Page, ability: string, field: string) =>
  page.evaluate(([name, field]) => (window as Played).device?.[name]?.[field], [ability, field] as const) as Promise<Value>

/** Presses a button of an ability, such as `operate(page, 'backButton', 'press')`. */
export const operate = (page: Page, ability: string, button: string) =>
  page.evaluate(([name, button]) => ((window as Played).device![name]![button] as () => void)(), [ability, button] as const)

/** The names of all files in the phone's cache. */
export const cachedFiles = (page: Page) => page.evaluate(() => Object.keys((window as Played).device!.cachedFiles!))
