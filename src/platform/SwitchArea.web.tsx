import type { CSSProperties } from 'react'
import type * as phone from './SwitchArea'

const PLAIN: CSSProperties = { padding: 0, border: 0, background: 'none', cursor: 'pointer', touchAction: 'manipulation' }

/** The browser's own button also hears the space bar, which the toolkit leaves to buttons alone. */
export const SwitchArea: typeof phone.SwitchArea = ({ isOn, disabled, name, onPress, style, children }) => (
  <button
    type="button"
    role="switch"
    aria-label={name}
    aria-checked={isOn}
    aria-disabled={disabled}
    disabled={disabled}
    onClick={(event) => {
      event.stopPropagation()
      onPress()
    }}
    style={{ ...PLAIN, ...(style as CSSProperties) }}
  >
    {children}
  </button>
)
