/*
 * Shows one card lying in perspective and face on, each time with a small change such as locked,
 * no balance or another number, plus the top-up hint. The samples spread the shared card and
 * override single fields, so they differ in nothing else.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { CardFace, CardPerspective, CardTopUpHintModal } from '@/features/cards'
import { Button } from '@/ui'
import { Sample, Samples } from '../Samples'

/**
 * The number is masked, and last4 repeats its last digits; keep the two in step, also in the
 * sample that overrides number with all its digits.
 */
const card = { number: '************4821', last4: '4821', tier: 'VIRTUAL', locked: false, expiry: '03/29', cvv: '•••' }

export default function CardFaces() {
  return (
    <Samples>
      <TopUpHint />
      <Sample title="Lying">
        <CardPerspective card={card} chip="$1,248.50" />
      </Sample>
      <Sample title="Lying and locked">
        <CardPerspective card={{ ...card, locked: true }} chip="$1,248.50" />
      </Sample>
      <Sample title="Lying, its money unknown">
        <CardPerspective card={card} chip={null} />
      </Sample>
      <Sample title="Face on">
        <View style={{ gap: 40, paddingBottom: 40 }}>
          <CardFace card={card} onCopyNumber={() => {}} />
          <CardFace card={{ ...card, number: '4921380067154821' }} onCopyNumber={() => {}} />
          <CardFace card={{ ...card, number: '' }} onCopyNumber={() => {}} />
          <CardFace card={{ ...card, locked: true }} onCopyNumber={() => {}} />
        </View>
      </Sample>
    </Samples>
  )
}

function TopUpHint() {
  const [open, setOpen] = useState(false)
  // Topping up and postponing both just close the hint, as there is no flow to go on to here.
  const close = () => setOpen(false)
  return (
    <>
      <Button onPress={() => setOpen(true)}>Top-up hint</Button>
      <CardTopUpHintModal open={open} onOpenChange={setOpen} onTopUp={close} onLater={close} />
    </>
  )
}
