/*
 * Holds its children at the lower edge over the content, with a darkening gradient behind them,
 * and reports its height at layout. It adds no lower inset, so the children must bring their own.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { BlurTarget } from '@/platform/frost'
import { Overlay } from '../Overlay'
import { floating } from './floating'

type FloatingBlurFooterProps = {
  children?: ReactNode
  /** Not needed while a gradient covers the content. */
  blurTarget?: BlurTarget
  /** The form below takes it as `obscuredBottom`. */
  onHeightChange?: (height: number) => void
}

/**
 * The gradient is darkest from 46.1% of the height down: in a footer 200 high, from about 92.
 */
export function FloatingBlurFooter({ children, onHeightChange }: FloatingBlurFooterProps) {
  return (
    <View onLayout={({ nativeEvent }) => onHeightChange?.(nativeEvent.layout.height)} style={[floating, { bottom: 0 }]}>
      <Overlay>
        <LinearGradient colors={['rgba(0,2,16,0)', 'rgba(0,2,16,0.9)']} locations={[0, 0.461]} style={StyleSheet.absoluteFill} />
      </Overlay>
      {children}
    </View>
  )
}
