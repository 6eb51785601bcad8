import type { ReactNode } from 'react'
import { View } from 'react-native'

/** The rows below a hero. */
export const KycBenefits = ({ children }: { children: ReactNode }) => (
  <View style={{ width: '100%', marginTop: 32, paddingHorizontal: 24, gap: 20 }}>{children}</View>
)
