import { codeText, type TranslateFn } from '@/i18n'
import { BarChartIcon, CalendarIcon, DollarIcon, SupportIcon, SwapIcon, type IconComponent } from '@/icons'
import {
  AiIcon,
  ArrowsDiagonalsIcon,
  ArrowUpBoldIcon,
  BankIcon,
  BrainIcon,
  CardIcon,
  CashIcon,
  EurIcon,
  GearIcon,
  GiftIcon,
  InvestIcon,
  PieChartIcon,
  TagIcon,
  UnlockIcon,
  WorldGlobeIcon,
} from '@/icons/onboarding'
import { colors } from '@/ui/tokens'

export type PlanId = 'free' | 'pro' | 'elite'

export const planIds = ['free', 'pro', 'elite'] as const satisfies readonly PlanId[]

/** Six digits each, so that an opacity can be added. */
export const planAccent: Record<PlanId, string> = { free: colors.accent.blue, pro: colors.accent.purple, elite: '#B0B0B0' }

export type PlanPrice = { monthly: string; annual: string; annualTotal: string }

/** In dollars for everybody. A plan without a price is free. */
export const planPricing: Partial<Record<PlanId, PlanPrice>> = {
  pro: { monthly: '$9.99', annual: '$8.33', annualTotal: '$99.90' },
  elite: { monthly: '$29.99', annual: '$24.99', annualTotal: '$299.90' },
}

export const planStatKeys = ['usdYield', 'eurYield', 'referralShare'] as const

export type PlanHighlight = { key: string; comingSoon?: boolean } & ({ Icon: IconComponent; badge?: undefined } | { Icon?: undefined; badge: string })

export const planHighlights: Record<PlanId, readonly PlanHighlight[]> = {
  free: [
    { key: 'card', Icon: CardIcon },
    { key: 'localReceive', Icon: BankIcon },
    { key: 'transfers', Icon: ArrowsDiagonalsIcon },
    { key: 'aiBanker', Icon: AiIcon, comingSoon: true },
  ],
  pro: [
    { key: 'yield', Icon: ArrowUpBoldIcon },
    { key: 'accounts', Icon: BankIcon },
    { key: 'aiBanker', Icon: AiIcon, comingSoon: true },
    { key: 'referral', Icon: GiftIcon },
  ],
  elite: [
    { key: 'yield', badge: 'MAX' },
    { key: 'accounts', Icon: BankIcon },
    { key: 'aiBanker', Icon: AiIcon, comingSoon: true },
    { key: 'referral', Icon: GiftIcon },
  ],
}

export type PlanFeatureRow = {
  key: string
  Icon: IconComponent
  iconSize?: number
  /** For the plans that it names, a mark says it all. The others have a text. */
  included?: Partial<Record<PlanId, boolean>>
}

export type PlanFeatureSection = { key: string; comingSoon?: boolean; rows: readonly PlanFeatureRow[] }

export const planFeatureSections: readonly PlanFeatureSection[] = [
  {
    key: 'cards',
    rows: [
      { key: 'virtualCards', Icon: CardIcon },
      { key: 'localAccounts', Icon: BankIcon },
      { key: 'inAppTransfers', Icon: ArrowsDiagonalsIcon },
      { key: 'cardFxFee', Icon: WorldGlobeIcon },
      { key: 'support', Icon: SupportIcon },
    ],
  },
  {
    key: 'atm',
    rows: [
      { key: 'withdrawalFee', Icon: CashIcon },
      { key: 'monthlyLimit', Icon: CalendarIcon },
    ],
  },
  {
    key: 'wealth',
    rows: [
      { key: 'usdYield', Icon: DollarIcon },
      { key: 'eurYield', Icon: EurIcon },
      { key: 'invest', Icon: InvestIcon, iconSize: 18, included: { free: true, pro: true, elite: true } },
      { key: 'exchangeFee', Icon: SwapIcon },
      { key: 'portfolioAnalytics', Icon: PieChartIcon },
    ],
  },
  {
    key: 'ai',
    comingSoon: true,
    rows: [
      { key: 'aiAssistant', Icon: AiIcon, included: { free: false, pro: true, elite: true } },
      { key: 'spendingInsights', Icon: BarChartIcon },
      { key: 'automations', Icon: GearIcon, included: { free: false } },
      { key: 'autonomousActions', Icon: BrainIcon, included: { free: false, pro: false, elite: true } },
    ],
  },
  {
    key: 'membership',
    rows: [
      { key: 'partnerPerks', Icon: TagIcon, included: { free: false, pro: true, elite: true } },
      { key: 'premiumEarlyAccess', Icon: UnlockIcon, included: { free: false, pro: true, elite: true } },
      { key: 'referralRevenueShare', Icon: GiftIcon, included: { free: false } },
    ],
  },
  {
    key: 'addons',
    rows: [
      { key: 'extraCard', Icon: CardIcon },
      { key: 'extraAccount', Icon: BankIcon },
    ],
  },
]

/** A text of the plans by the rest of its key. Not every row has each of its texts. */
export const planText = (t: TranslateFn, key: string, otherwise = ''): string => codeText(t, 'plans', key, otherwise)
