/**
 * Supplies the messages for bank transfers that cannot proceed. The identity and terms messages
 * send the user to the profile, while the amount, currency and set-up messages suggest another
 * choice or a later try, so each wording has to match its cause.
 */
export default {
  errors: {
    kycRequired: 'Identity verification is required for bank transfers. Complete it in your profile.',
    tosRequired: 'Please accept the Terms of Service in your profile before using bank transfers.',
    insufficientBalance: 'Not enough balance to cover this transfer.',
    withdrawUnavailable: 'This transfer amount is not available. Try a different amount.',
    noPrice: "We can't get a price right now.",
    endorsementRequired: 'This account type needs an additional verification first.',
    settlementUnavailable: 'This currency is not available for this corridor. Pick another one.',
    retryLater: "The account is being set up on the provider's side. Try again in a minute.",
  },
}
