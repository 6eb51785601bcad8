import { spawn } from 'node:child_process'
import { button, press } from './person'
import { expect, test as base } from './world'

/** What `npm start` prints first. Whatever happens, all that it has started ends. */
const test = base.extend<{ address: string }>({
  address: async ({}, use) => {
    const command = spawn('npm', ['start'], { detached: true, stdio: ['ignore', 'pipe', 'inherit'] })
    const ended = new Promise((resolve) => command.on('close', resolve))
    const address = new Promise<string>((resolve, reject) => {
      let said = ''
      command.stdout.on('data', (part: Buffer) => {
        said += part
        const [printed] = /http\S+/.exec(said) ?? []
        if (printed) resolve(printed)
      })
      command.on('close', () => reject(new Error(`npm start ended:\n${said}`)))
    })
    try {
      await use(await address)
    } finally {
      if (command.exitCode === null) process.kill(-command.pid!, 'SIGTERM')
      await ended
    }
  },
})

test.setTimeout(360_000)

test('whoever opens the address that npm start prints finds the app, however soon they are', async ({ page, address }) => {
  await page.goto(address)
  await expect(page.getByText('The app is being built')).toBeVisible()
  await expect(button(page, 'Log In')).toBeVisible({ timeout: 300_000 })
  await page.goto(`${address}/sign-in-as/ada?known-device`)
  await press(page, 'Recognise me')
  await expect(button(page, 'Portfolio')).toBeVisible()
})
