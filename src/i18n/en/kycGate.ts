/**
 * Words the prompt that stops an operation until identity verification is done.
 */
export default {
  title: 'KYC required for this operation',
  description: 'You need to complete identity verification before you can continue.',
  cta: 'Go to KYC',
  close: 'Close',
}
