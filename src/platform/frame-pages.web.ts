export type FramePage = Window & typeof globalThis

/**
 * Hands over each page that the frame shows, before the page's first script has run.
 * Pages of another origin cannot be reached and are left out.
 */
export function onEachPage(frame: HTMLIFrameElement, prepare: (page: FramePage) => void): () => void {
  let known: Document | undefined

  function meet() {
    const page = frame.contentWindow as FramePage | null
    const shown = frame.contentDocument
    if (!page || !shown || shown === known) return
    known = shown
    // The next page's window is there right after this one has gone.
    page.addEventListener('pagehide', () => setTimeout(meet))
    if (shown.documentElement) return prepare(page)
    const root = new MutationObserver(() => {
      root.disconnect()
      prepare(page)
    })
    root.observe(shown, { childList: true })
  }

  meet()
  // Nobody tells when a page of another origin goes, so the one after it is met late.
  frame.addEventListener('load', meet)
  return () => frame.removeEventListener('load', meet)
}

/** Runs a script in the page. Its errors stay there. */
export function runIn({ document }: FramePage, script: string): void {
  const element = document.createElement('script')
  element.textContent = script
  document.documentElement.append(element)
  element.remove()
}
