/*
 * Makes its children pressable, under a label for screen readers, if there is something to copy;
 * otherwise it returns them bare.
 */
import type { ReactNode } from 'react'
import { TapArea } from '@/ui'

type CopyableProps = { onCopy?: () => void; label: string; children: ReactNode }

export const Copyable = ({ onCopy, label, children }: CopyableProps) =>
  onCopy ? (
    <TapArea allowRepeatPress onPress={onCopy} accessibilityLabel={label}>
      {children}
    </TapArea>
  ) : (
    children
  )
