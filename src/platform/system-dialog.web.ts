import { playAppState } from './app-state.web'

type Dialog = {
  title: string
  message?: string
  buttons: string[]
  /** While it is open the system, not the app, is in front. */
  coversApp?: boolean
}

/** Draws what a phone's system would, above the app and whatever windows it has. Gives the place of the pressed button. */
export function drawSystemDialog({ title, message = '', buttons, coversApp = false }: Dialog): Promise<number> {
  const veil = document.createElement('div')
  veil.style.cssText = 'position: fixed; inset: 0; z-index: 2147483000; display: grid; place-items: center; background: #0008; font: 15px Inter; color: #fff'
  const box = Object.assign(document.createElement('div'), { role: 'alertdialog', ariaLabel: title })
  box.style.cssText = 'width: 270px; border-radius: 14px; background: #2b2d33; text-align: center; overflow: hidden'
  const texts = document.createElement('div')
  texts.style.cssText = 'padding: 20px 16px; display: grid; gap: 6px'
  texts.append(Object.assign(document.createElement('b'), { textContent: title }), message)
  const row = document.createElement('div')
  row.style.cssText = 'display: flex; border-top: 1px solid #fff2'
  box.append(texts, row)
  veil.append(box)

  if (coversApp) playAppState('inactive')
  document.body.append(veil)
  return new Promise((resolve) => {
    row.append(
      ...buttons.map((label, place) => {
        const button = Object.assign(document.createElement('button'), { textContent: label })
        button.style.cssText = 'flex: 1; padding: 12px 8px; border: 0; background: none; color: #8ab4ff; font: inherit; cursor: pointer'
        button.onclick = () => {
          veil.remove()
          if (coversApp) playAppState('active')
          resolve(place)
        }
        return button
      }),
    )
  })
}
