/*
 * Draws the step at which the course of one endorsement stands: a spinner, agreements to tick, the
 * provider's page, or a notice. useEndorsementCourse holds the state and works out the phase, and
 * presses go back to it as toggle, accept, begin, closePage or end. The back button of the shell
 * and the back rules share one function, so both ways out follow the same rule. onDone and onBack
 * are not called here: they are given to the course, which calls the right one once it has an
 * ending.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { IdentityIcon, WarningIcon } from '@/icons'
import { useBackRules } from '@/navigation'
import { Button, EmptyState, Text, TextLink } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { AgreementRow, Spinner } from '../frame'
import type { KycAgreementItem } from './agreements'
import { EndorsementPage } from './EndorsementPage'
import { useEndorsementCourse } from './use-endorsement-course'

type KycEndorsementScreenProps = {
  code: string
  /** The person leaves without the approval. */
  onBack: () => void
  /** It is there, or the provider is deciding. */
  onDone: () => void
}

/** One more approval, which some bank accounts need. */
export function KycEndorsementScreen({ code, onBack, onDone }: KycEndorsementScreenProps) {
  const { t } = useTranslation()
  const course = useEndorsementCourse(code, { done: onDone, back: onBack })
  const { phase, end } = course
  const leave = () => end('back')
  const finish = () => end('done')
  // Leaving the provider's page needs a read first, because the page reports nothing itself. From
  // the review the person has done their part, so back counts as done there, and as leaving
  // without approval in the other phases.
  const back = phase === 'hosted' ? course.closePage : phase === 'review' ? finish : leave
  // A mere step back would forget what the person came for. The end itself takes one.
  useBackRules(() => {
    // hasEnded reads refs, so it is right even before the ending has been drawn. Without this
    // check the step back that follows an ending would be caught here as well.
    if (course.hasEnded()) return false
    back()
    return true
  }, false)

  switch (phase) {
    case 'loading':
      return (
        <AppScreenShell scrollable={false} onBack={back}>
          <Spinner />
        </AppScreenShell>
      )
    // While the answer to closePage is awaited the phase is still 'hosted', so the spinner takes
    // the place of the page.
    case 'hosted':
      return (
        <AppScreenShell scrollable={false} onBack={back}>
          {course.isClosing ? <Spinner /> : <EndorsementPage code={code} />}
        </AppScreenShell>
      )
    case 'agreements':
      return (
        <AppScreenShell
          title={t('kyc.endorsement.intro.title')}
          onBack={back}
          footer={
            <Button fullWidth disabled={!course.isComplete} loading={course.isAccepting} onPress={course.accept}>
              {t('kyc.common.continue')}
            </Button>
          }
        >
          <View style={{ paddingHorizontal: spacingTokens.screenPadding, gap: spacingTokens.sectionGap }}>
            <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
              {t('kyc.endorsement.agreements.description')}
            </Text>
            <View style={{ gap: 12 }}>
              {course.agreements.map((agreement) => {
                // findAgreements gives each id once, so it can serve as the key of the row and of
                // its tick.
                const id = agreement.documentSetId
                return <AgreementRow key={id} label={<AgreementLabel {...agreement} />} checked={course.isTicked(id)} onToggle={() => course.toggle(id)} />
              })}
            </View>
          </View>
        </AppScreenShell>
      )
    // Comes up when the first read or request fails. begin clears isUnread, which brings the
    // spinner back while it tries again.
    case 'error':
      return (
        <Notice
          icon={<WarningIcon size={40} color={colors.text.secondary} />}
          title={t('kyc.common.errorTitle')}
          text={t('kyc.common.submitError')}
          action={<Button onPress={course.begin}>{t('profile.kyc.retryCta')}</Button>}
          onBack={back}
        />
      )
    case 'review':
      return (
        <Notice
          icon={<IdentityIcon size={40} color={colors.text.secondary} />}
          title={t('kyc.endorsement.review.title')}
          text={t('kyc.endorsement.review.description')}
          onOkay={finish}
          onBack={back}
        />
      )
    case 'failed':
      return (
        <Notice
          icon={<WarningIcon size={40} color={colors.text.secondary} />}
          title={t('kyc.endorsement.failed.title')}
          text={t('kyc.endorsement.failed.description')}
          onOkay={leave}
          onBack={back}
        />
      )
  }
}

const AgreementLabel = ({ label, link }: KycAgreementItem) =>
  link ? (
    <TextLink address={link} look={typographyStyles.subheadlineRegular} color="$textPrimary">
      {label}
    </TextLink>
  ) : (
    label
  )

type NoticeProps = { icon: ReactNode; title: string; text: string; action?: ReactNode; onOkay?: () => void; onBack: () => void }

/**
 * The button at the foot appears just with onOkay. The error notice leaves it out and offers its
 * retry as the action in the middle.
 */
function Notice({ icon, title, text, action, onOkay, onBack }: NoticeProps) {
  const { t } = useTranslation()
  return (
    <AppScreenShell
      scrollable={false}
      onBack={onBack}
      footer={
        onOkay && (
          <Button fullWidth onPress={onOkay}>
            {t('kyc.common.okay')}
          </Button>
        )
      }
    >
      <View style={{ flex: 1, justifyContent: 'center', paddingHorizontal: 40 }}>
        <EmptyState icon={icon} title={title} description={text} action={action} />
      </View>
    </AppScreenShell>
  )
}
