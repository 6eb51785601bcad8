import type { ReactNode } from 'react'
import { View } from 'react-native'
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
      <H1 {...(small ? typographyStyles.title2Emphasized : typographyStyles.lTitleEmphasized)} color="$textPrimary" textAlign={textAlign}>
        {title}
      </H1>
      {subtitle ? (
        <Paragraph {...(small ? typographyStyles.footnoteRegular : typographyStyles.subheadlineRegular)} color="$textSecondary" textAlign={textAlign}>
          {subtitle}
        </Paragraph>
      ) : null}
      {children}
    </View>
  )
}
