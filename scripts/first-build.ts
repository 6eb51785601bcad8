const nextLook = () => new Promise((resolve) => setTimeout(resolve, 200))

async function whenItAnswers(bundler: string): Promise<string> {
  for (;;) {
    const page = await fetch(bundler, { headers: { Accept: 'text/html' } }).catch(() => null)
    if (page) return page.text()
    await nextLook()
  }
}

/** Has the bundler build the app before anybody waits for it. Ends with that build, well or not. */
export async function firstBuild(bundler: string, tell: (percent: number) => void): Promise<void> {
  const script = /<script src="([^"]+)"/.exec(await whenItAnswers(bundler))?.[1]
  if (!script) return
  const { body } = await fetch(new URL(script.replaceAll('&amp;', '&'), bundler), { headers: { Accept: 'multipart/mixed' } })
  const parts = body!.getReader()
  for (let part = await parts.read(); !part.done; part = await parts.read()) {
    // The long ones are the app itself.
    const percent = part.value.length < 1000 && /"percent":(\d+)/.exec(Buffer.from(part.value).toString())?.[1]
    if (percent) tell(Number(percent))
  }
}
