import { createContext, use, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import Animated, { useDerivedValue, type SharedValue } from 'react-native-reanimated'
import { useCollapsingHeroStyle } from './drawer/collapsing-header'
import { H1, Paragraph } from './Text'
import { typographyStyles } from './tokens/text-styles'

type PageHeadingProps = {
  title: string
  /** A text, in which some words may stand out. */
  subtitle?: ReactNode
  centred?: boolean
  /** Where a picture and notes share a low window with it. */
  small?: boolean
  gap?: number
  /** Stands in the place of a subtitle that is not known yet. */
  children?: ReactNode
}

/** What a page is about, in its first lines. */
export function PageHeading({ title, subtitle, centred = false, small = false, gap = 4, children }: PageHeadingProps) {
  const textAlign = centred ? 'center' : 'left'
  return (
    <View style={{ gap }}>
      <Fading>
        <H1 {...(small ? typographyStyles.title2Emphasized : typographyStyles.lTitleEmphasized)} color="$textPrimary" textAlign={textAlign}>
          {title}
        </H1>
      </Fading>
      {subtitle ? (
        <Fading>
          <Paragraph {...(small ? typographyStyles.footnoteRegular : typographyStyles.subheadlineRegular)} color="$textSecondary" textAlign={textAlign}>
            {subtitle}
          </Paragraph>
        </Fading>
      ) : null}
      {children}
    </View>
  )
}

/** The scroll offset of a form that begins with its heading, below something fixed. */
export const HeadingScroll = createContext<SharedValue<number> | null>(null)

function Fading({ children }: { children: ReactNode }) {
  const scrollY = use(HeadingScroll)
  return scrollY ? <FadingAway scrollY={scrollY}>{children}</FadingAway> : children
}

/** Over so many points a text fades, before the edge cuts the letters of its first line. */
const FADE = 6

/** Goes as a whole: a title without its first line says nothing. */
function FadingAway({ scrollY, children }: { scrollY: SharedValue<number>; children: ReactNode }) {
  const [top, setTop] = useState(0)
  const fadedFor = useDerivedValue(() => scrollY.value - Math.max(0, top - FADE), [top])
  const style = useCollapsingHeroStyle(fadedFor, { threshold: FADE, fadeOffset: 0, translateY: 0 })
  return (
    <Animated.View onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)} style={style}>
      {children}
    </Animated.View>
  )
}
