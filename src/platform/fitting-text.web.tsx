/*
 * Shrinks a one-line text in the browser by measuring it against its line and drawing it smaller
 * with a transform. The wrapper puts the measuring span inside the text only where shrinking is
 * asked for. The scale is also published as `--text-scale`, from which the overlaid field's style
 * takes its size.
 */
import { useLayoutEffect, useRef, type ComponentType, type ReactNode } from 'react'
import type * as phone from './fitting-text'

type Props = { adjustsFontSizeToFit?: boolean; minimumFontScale?: number; children?: ReactNode }
type StyledText = ComponentType<Props> & { staticConfig: object; styleable: object }

export const shrinkingToFit: typeof phone.shrinkingToFit = (text) => {
  const PlainText = text as unknown as StyledText
  function Text({ adjustsFontSizeToFit = false, minimumFontScale = 0, children, ...rest }: Props) {
    return <PlainText {...rest}>{adjustsFontSizeToFit ? <Fitted least={minimumFontScale}>{children}</Fitted> : children}</PlainText>
  }
  // The styling kit builds further texts from these two.
  return Object.assign(Text, { staticConfig: PlainText.staticConfig, styleable: PlainText.styleable }) as unknown as typeof text
}

/**
 * At a scale of 0.8 the field is laid out 125% wide and drawn at 100%, so it still fills its box.
 */
export const asShrunkBelow: typeof phone.asShrunkBelow = {
  left: 'auto',
  width: 'calc(100% / var(--text-scale, 1))',
  transform: 'scale(var(--text-scale, 1))',
  transformOrigin: '100% 80%',
} as object

/** Scaled where it is drawn, not where it is laid out: the line keeps its height, and a wider window is noticed. */
function Fitted({ least, children }: { least: number; children: ReactNode }) {
  const content = useRef<HTMLSpanElement>(null)
  // Without a dependency list this runs after every render, so changed words are measured again.
  useLayoutEffect(() => {
    const { current: span } = content
    const line = span?.parentElement
    if (!span || !line) return
    const fit = () => {
      // An earlier limit would falsify the natural width; an earlier transform does not, as
      // `offsetWidth` ignores it.
      span.style.maxWidth = ''
      const share = line.clientWidth / span.offsetWidth
      // An empty or unlaid line gives NaN or 0, which counts as 1.
      const scale = Math.max(least, Math.min(1, share || 1))
      span.style.transform = scale < 1 ? `scale(${scale})` : ''
      // With 200px for a 400px text and a least scale of 0.7, the span is cut at about 286px,
      // which is drawn as 200px.
      if (share < scale) span.style.maxWidth = `${line.clientWidth / scale}px`
      if (line.offsetParent instanceof HTMLElement) line.offsetParent.style.setProperty('--text-scale', String(scale))
    }
    fit()
    const observer = new ResizeObserver(fit)
    observer.observe(line)
    return () => observer.disconnect()
  })
  return (
    <span
      ref={content}
      // The smaller text stands on the same line of writing.
      style={{ display: 'inline-block', verticalAlign: 'top', whiteSpace: 'nowrap', overflow: 'hidden', textOverflow: 'ellipsis', transformOrigin: '0 80%' }}
    >
      {children}
    </span>
  )
}
