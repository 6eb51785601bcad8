import { spawn } from 'node:child_process'
import { button, press } from './person'
import { expect, test as base } from './world'

/** What `npm start` prints, as soon as it does: the part in brackets. Whatever happens, all that it has started ends. */
const test = base.extend<{ printed: (words: RegExp) => Promise<string> }>({
  printed: async ({}, use) => {
    const command = spawn('npm', ['start'], { detached: true, stdio: ['ignore', 'pipe', 'inherit'] })
    const ended = new Promise((resolve) => command.on('close', resolve))
    let said = ''
    command.stdout.on('data', (part: Buffer) => void (said += part))
    try {
      await use(async (words) => {
        await expect.poll(() => said, { timeout: 60_000 }).toMatch(words)
        return words.exec(said)![1]!
      })
    } finally {
      if (command.exitCode === null) process.kill(-command.pid!, 'SIGTERM')
      await ended
    }
  },
})

test.setTimeout(360_000)

test('whoever opens the address that npm start prints finds the app, however soon they are, and the terminal has the codes to sign up', async ({ page, printed }) => {
  const address = await printed(/(http\S+)/)
  await page.goto(address)
  await expect(page.getByText('The app is being built')).toBeVisible()
  await expect(button(page, 'Log In')).toBeVisible({ timeout: 300_000 })
  await press(page, 'Sign Up')
  await page.getByPlaceholder('name@example.com').fill('john@new.example')
  await press(page, 'Continue')
  await page.getByLabel('One-time code').fill(await printed(/(\d{6}) is the code for john@new.example/))
  await press(page, 'I have an access code')
  await page.getByPlaceholder('e.g. ABCDEF12').fill(await printed(/access code is (\w+)/))
  await expect(page.getByText('Code recognized')).toBeVisible()

  await page.goto(`${address}/sign-in-as/ada?known-device`)
  await press(page, 'Recognise me')
  await expect(button(page, 'Portfolio')).toBeVisible()
})
