import type { Phone } from './phone'
import type { ViewNode } from './phone/view-tree'

export const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

const namesOf = ({ props }: ViewNode) => [props.accessibilityLabel, props.text, props.placeholder].filter((one) => typeof one === 'string')

/** On a busy machine even the first page takes long. */
const PATIENCE_MS = 60_000

export type Person = ReturnType<typeof personAt>

/** What somebody sees and does on the phone. Names are whole ones, or else how the name begins. */
export function personAt(phone: Phone, hasFailed: () => boolean) {
  const look = (name: string, fits: (node: ViewNode) => boolean) =>
    phone.findView((node) => fits(node) && namesOf(node).includes(name)) ?? phone.findView((node) => fits(node) && namesOf(node).some((one) => one.startsWith(name)))

  async function sees(name: string, fits: (node: ViewNode) => boolean = () => true): Promise<ViewNode> {
    for (const end = Date.now() + PATIENCE_MS; Date.now() < end && !hasFailed(); await pause(30)) {
      const node = look(name, fits)
      if (node) return node
    }
    throw new Error(`${hasFailed() ? 'Stopped before' : 'Never saw'} "${name}". On the screen: ${phone.textsOnScreen().join(' | ').slice(-600)}`)
  }

  return {
    sees,
    isThere: (name: string) => !!look(name, () => true),
    async seesNoMore(name: string) {
      for (const end = Date.now() + PATIENCE_MS; look(name, () => true); await pause(30)) if (Date.now() > end) throw new Error(`"${name}" never went`)
    },
    async press(name: string) {
      await sees(name)
      // Whatever has just come is shielded from the finger for a moment.
      await pause(400)
      phone.press(await sees(name))
    },
    async type(name: string, text: string) {
      phone.type(await sees(name, phone.isField), text)
      await pause(200)
    },
    async typePasscode(digits: string) {
      for (const digit of digits) {
        phone.press(await sees(digit))
        await pause(110)
      }
    },
    /** Takes a handle along, all the way up. */
    async slideUp(name: string) {
      await sees(name, phone.canBeDragged)
      await pause(600)
      phone.drag(await sees(name, phone.canBeDragged), -500)
    },
  }
}
