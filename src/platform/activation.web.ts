import type * as phone from './activation'

type Click = { nativeEvent: { detail?: number }; stopPropagation: () => void }

/** A browser turns keys and screen readers into clicks without a count. */
export const activation: typeof phone.activation = (press) => ({
  onClick: (event) => {
    const click = event as Click
    if (click.nativeEvent.detail) return
    click.stopPropagation()
    press()
  },
})
