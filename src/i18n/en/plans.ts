/**
 * Supplies the texts and displayed figures for comparing the three plans. Row titles live once in
 * rows, and each plan's values reuse those row keys, so a cell is found by plan and row: pro with
 * exchangeFee gives "0.8%". Not every row has a value in each plan; automations has none under
 * free, so a lookup must cope with that. Figures are display strings, not numbers to calculate
 * with, and some are repeated: Elite's 2% referral share stands in its stats, a highlight title
 * and its values. Change such copies together. Price and yearly total are filled in at display
 * time.
 */
export default {
  tabs: {
    free: 'Free',
    pro: 'Pro',
    elite: 'Elite',
  },
  comingSoon: 'Coming soon',
  cta: {
    free: 'Get started for free',
    paid: 'Get started for {{price}}',
  },
  note: {
    free: 'Always free, no card required.',
    paid: 'Billed monthly, cancel anytime.',
  },
  agreement: 'By continuing, you agree to our',
  userAgreement: 'User Agreement',
  billing: {
    monthly: 'Monthly',
    annual: 'Annual',
    perMonth: '/month',
    perYear: '{{total}}/year',
    monthsFree: '2 months free',
  },
  stats: {
    usdYield: 'USD yield',
    eurYield: 'EUR yield',
    referralShare: 'Referral share',
  },
  sections: {
    cards: 'Cards & payments',
    atm: 'ATM withdrawals',
    wealth: 'Wealth',
    ai: 'AI Banker',
    membership: 'Membership',
    addons: 'Add-ons',
  },
  rows: {
    virtualCards: {
      title: 'Virtual cards',
    },
    support: {
      title: 'Support',
    },
    withdrawalFee: {
      title: 'Withdrawal fee',
    },
    monthlyLimit: {
      title: 'Monthly limit',
    },
    portfolioAnalytics: {
      title: 'Portfolio analytics',
    },
    spendingInsights: {
      title: 'Spending insights',
    },
    partnerPerks: {
      title: 'Partner perks',
    },
    premiumEarlyAccess: {
      title: 'Premium early access',
    },
    localAccounts: {
      title: 'Local bank accounts',
      subtitle: 'US, EU and more',
    },
    inAppTransfers: {
      title: 'In-app transfers',
      subtitle: '24/7, always free',
    },
    cardFxFee: {
      title: 'Card FX fee',
      subtitle: 'International spend',
    },
    usdYield: {
      title: 'USD yield',
      subtitle: 'Paid daily',
    },
    eurYield: {
      title: 'EUR yield',
      subtitle: 'Paid daily',
    },
    invest: {
      title: 'Stocks, metals & crypto',
      subtitle: 'Invest in one tap',
    },
    exchangeFee: {
      title: 'Exchange fee',
      subtitle: 'Currency conversion',
    },
    aiAssistant: {
      title: 'AI financial assistant',
      subtitle: 'Chat & voice commands',
    },
    automations: {
      title: 'Automations',
      subtitle: 'Rules the AI runs for you',
    },
    autonomousActions: {
      title: 'Autonomous actions',
      subtitle: 'Pay bills, rebalance, optimize cash',
    },
    referralRevenueShare: {
      title: 'Referral revenue share',
      subtitle: 'On every friend who upgrades',
    },
    extraCard: {
      title: 'Extra virtual card',
      subtitle: 'Per card issued',
    },
    extraAccount: {
      title: 'Extra virtual account',
      subtitle: 'One-time activation fee',
    },
  },
  free: {
    title: 'Financial Freedom',
    subtitle: 'The essentials, always free',
    stats: {
      usdYield: '1%',
      eurYield: '1%',
      referralShare: '0%',
    },
    highlights: {
      card: {
        title: 'Free virtual VISA card',
        subtitle: 'Instant, no fees to open',
      },
      localReceive: {
        title: 'Receive money locally',
        subtitle: 'One for free - US, EU and more',
      },
      transfers: {
        title: 'Free 24/7 transfers',
        subtitle: 'No fees between Ulvera users',
      },
      aiBanker: {
        title: 'AI Banker',
        subtitle: 'Basic AI spending insights',
      },
    },
    values: {
      virtualCards: '1',
      localAccounts: '1',
      inAppTransfers: 'Unlimited',
      cardFxFee: '2%',
      support: 'Ticket',
      withdrawalFee: '$1 + 1.5%',
      monthlyLimit: '5K/mo',
      usdYield: '1%',
      eurYield: '1%',
      exchangeFee: '1%',
      portfolioAnalytics: 'Basic',
      spendingInsights: 'Basic',
      extraCard: '$20/card',
      extraAccount: '$20/acc',
    },
  },
  pro: {
    title: 'Empower Pro',
    subtitle: 'Higher yield, lower fees, smarter banking',
    stats: {
      usdYield: '2.50%',
      eurYield: '1.50%',
      referralShare: '1%',
    },
    highlights: {
      yield: {
        title: 'Boosted yield on your balance',
        subtitle: 'Earn more than on the free plan',
      },
      accounts: {
        title: '2 free bank accounts',
        subtitle: 'US, EU and more - all at once',
      },
      aiBanker: {
        title: 'AI Banker',
        subtitle: 'Ask your AI banker anything',
      },
      referral: {
        title: '1% referral share',
        subtitle: 'Free plan users get 0%',
      },
    },
    values: {
      virtualCards: '2',
      localAccounts: 'Up to 2',
      inAppTransfers: 'Unlimited',
      cardFxFee: '1.5%',
      support: 'In-app',
      withdrawalFee: '$1 + 1%',
      monthlyLimit: '10K/mo',
      usdYield: '2.50%',
      eurYield: '1.50%',
      exchangeFee: '0.8%',
      portfolioAnalytics: 'Advanced',
      spendingInsights: 'Advanced',
      automations: 'Up to 5',
      referralRevenueShare: '1%',
      extraCard: '$10/card',
      extraAccount: '$10/acc',
    },
  },
  elite: {
    title: 'Sovereign Elite',
    subtitle: 'Maximum yield, full AI autonomy',
    stats: {
      usdYield: '3%',
      eurYield: '2%',
      referralShare: '2%',
    },
    highlights: {
      yield: {
        title: 'Maximum yield on your balance',
        subtitle: 'Our highest earning tier',
      },
      accounts: {
        title: '3 free bank accounts',
        subtitle: 'US, EU and more - all at once',
      },
      aiBanker: {
        title: 'Unlimited AI Banker',
        subtitle: 'Priority processing, no limits',
      },
      referral: {
        title: '2% referral share',
        subtitle: 'Highest share across all plans',
      },
    },
    values: {
      virtualCards: '3',
      localAccounts: 'Up to 3',
      inAppTransfers: 'Unlimited',
      cardFxFee: '1%',
      support: 'Priority',
      withdrawalFee: '$1 + 1%',
      monthlyLimit: 'Unlimited',
      usdYield: '3%',
      eurYield: '2%',
      exchangeFee: '0.5%',
      portfolioAnalytics: 'Professional',
      spendingInsights: 'Premium',
      automations: 'Unlimited',
      referralRevenueShare: '2%',
      extraCard: '$10/card',
      extraAccount: '$10/acc',
    },
  },
}
