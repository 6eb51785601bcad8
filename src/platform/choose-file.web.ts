import { playAppState } from './app-state.web'

/** The browser's own dialog lies over the app, as a picker of the system does. */
export async function chooseFile(input: { accept: string; capture?: string }): Promise<File | null> {
  playAppState('inactive')
  const element = Object.assign(document.createElement('input'), { type: 'file', ...input })
  return new Promise<File | null>((resolve) => {
    element.onchange = () => resolve(element.files?.[0] ?? null)
    element.oncancel = () => resolve(null)
    element.click()
  }).finally(() => playAppState('active'))
}
