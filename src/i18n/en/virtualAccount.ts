/**
 * Supplies the texts for choosing, activating and viewing virtual bank accounts. The offers share
 * one shape, a title, a subtitle and two benefits, so one layout can show any of them; a new offer
 * needs the full shape. Keys differ between groups: the US account is usd in offers but us in
 * accountLabels, so one key cannot serve both. Text inside primary tags is meant for separate
 * styling, and the tags must stay paired in edits. Fee tiers are built from two templates, as in
 * "1% up to $500" and "0.5% over $500". Blurb has a default entry for other rails.
 */
export default {
  chooseAccount: {
    title: 'Choose account',
    subtitleFree: 'Free plan includes <primary>1 active account</primary>',
    disclaimer: 'Once activated, this account <primary>cannot be changed</primary> without upgrading your plan.',
    activate: 'Activate {{currency}} Account',
    activated: 'Activated',
    convertsTo: 'Funds convert to {{currency}}',
    verifyAndActivate: 'Verify identity & activate',
    metrics: {
      fee: 'In/out fee',
      fxFee: 'FX fee',
      speed: 'Speed',
      limit: 'Transfer limit',
    },
    endorsementNote: 'Activation may ask for a few extra details and a short verification.',
    feeTier: {
      upTo: '{{fee}} up to {{amount}}',
      over: '{{fee}} over {{amount}}',
    },
    fxFeeNote: 'The FX fee applies only when deposits convert into another currency.',
    ibanTab: 'IBAN',
  },
  schema: {
    free: 'Free',
    activate: 'Activate {{schema}} Account',
    activateTitle: 'Activate account',
    activateAccount: 'Activate {{schema}} account',
    blurb: {
      bank_sepa: 'Receive SEPA transfers',
      bank_us: 'Receive domestic US transfers',
      bank_uk: 'Receive Faster Payments transfers',
      bank_swift: 'Receive international wire transfers',
      default: 'Receive transfers on this rail',
    },
    swiftWarning: 'SWIFT is the most expensive way to top up — use it only for transfers from banks abroad.',
  },
  settlement: {
    title: 'Choose settlement currency',
    subtitle: 'The currency deposits will convert into',
    forCorridor: 'The currency your {{schema}} deposits will convert into',
    disclaimer: "This <primary>can't be changed later</primary>. You'll need to open a new account to settle in a different currency.",
    confirm: 'Confirm & activate',
    options: {
      USD: 'United States Dollar',
      EUR: 'Euro',
    },
  },
  details: {
    title: 'Account details',
    autoConvertsTo: 'Auto-converts to',
    conversionInfo: {
      title: 'Receives {{currency}}',
      body: 'Any currency you send to this bank account converts to {{currency}} automatically. A small fee applies at the time of conversion.',
    },
    share: 'Share',
    switchAccount: 'Switch account',
    tabs: {
      local: 'Local',
      international: 'International',
    },
    accountLabels: {
      us: 'US Bank Account',
      eur: 'EUR Bank Account',
      gbp: 'UK Bank Account',
      ngn: 'NG Bank Account',
      aed: 'AE Bank Account',
      brl: 'BR Bank Account',
      mxn: 'MX Bank Account',
      cop: 'CO Bank Account',
      aud: 'AU Bank Account',
    },
    fields: {
      beneficiary: 'Beneficiary',
      accountNumber: 'Account number',
      achRoutingNumber: 'ACH routing number',
      bankName: 'Bank Name',
      swiftBic: 'SWIFT / BIC',
      bankAddress: 'Bank Address',
      iban: 'IBAN',
    },
    error: {
      title: 'Account details unavailable',
      description: "We couldn't load your virtual account. This usually means your identity check isn't complete yet.",
      loadFailed: "We couldn't load your virtual account. Try again in a moment.",
      retry: 'Try again',
    },
    pending: {
      title: 'Details are being prepared',
      description: 'The bank is issuing your account details. This can take a while — they will appear here automatically.',
    },
    loading: 'Loading account details…',
  },
  offers: {
    usd: {
      title: 'Virtual US Bank Account',
      subtitle: 'Accept ACH, Wire & SWIFT Payments',
      benefits: {
        deposit: {
          title: 'Direct USD deposits',
          subtitle: 'Receive domestic & international wires',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
    eur: {
      title: 'Virtual EU Bank Account',
      subtitle: 'Accept SEPA Payments',
      benefits: {
        deposit: {
          title: 'Direct EUR deposits',
          subtitle: 'Receive from any SEPA bank account',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
    gbp: {
      title: 'Virtual UK Bank Account',
      subtitle: 'Accept FP, BACS & CHAPS Payments',
      benefits: {
        deposit: {
          title: 'Direct GBP deposits',
          subtitle: 'Receive from <primary>your own UK accounts</primary>',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
    ngn: {
      title: 'Virtual NG Bank Account',
      subtitle: 'Accept NIP Payments',
      benefits: {
        deposit: {
          title: 'Direct NGN deposits',
          subtitle: 'Receive from any NG bank account',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
    aed: {
      title: 'Virtual AE Bank Account',
      subtitle: 'Accept IPP & FTS Payments',
      benefits: {
        deposit: {
          title: 'Direct AED deposits',
          subtitle: 'Receive from any AE bank account',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
    brl: {
      title: 'Virtual BR Bank Account',
      subtitle: 'Accept PIX & TED Payments',
      benefits: {
        deposit: {
          title: 'Direct BRL deposits',
          subtitle: 'Receive from any BR bank account',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
    mxn: {
      title: 'Virtual MX Bank Account',
      subtitle: 'Accept SPEI Payments',
      benefits: {
        deposit: {
          title: 'Direct MXN deposits',
          subtitle: 'Receive from any MX bank account',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
    cop: {
      title: 'Virtual CO Bank Account',
      subtitle: 'Accept BRE-B Payments',
      benefits: {
        deposit: {
          title: 'Direct COP deposits',
          subtitle: 'Receive from any CO bank account',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
    aud: {
      title: 'Virtual AU Bank Account',
      subtitle: 'Accept NPP (Local Wire) Payments',
      benefits: {
        deposit: {
          title: 'Direct AUD deposits',
          subtitle: 'Receive from <primary>your own AU accounts</primary>',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
    iban: {
      title: 'Virtual IBAN Account',
      subtitle: 'Accept SEPA & SWIFT Payments',
      benefits: {
        deposit: {
          title: 'Direct IBAN deposits',
          subtitle: 'Receive from any bank account',
        },
        conversion: {
          title: 'Instant conversion',
          subtitle: 'Funds convert to USD or EUR',
        },
      },
    },
  },
  toast: {
    copied: 'Copied',
  },
}
