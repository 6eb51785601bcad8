import { memo } from 'react'
import { SvgXml } from 'react-native-svg'
import type { IconProps } from '../icon'

/** A mark in its owner's colours: one constant document on its own dark square. */
export const markFrom = (document: string, ownSize: number) =>
  memo(function Mark({ size = ownSize }: IconProps) {
    return <SvgXml xml={document} width={size} height={size} />
  })
