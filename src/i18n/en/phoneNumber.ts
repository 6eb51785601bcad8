/**
 * Words the phone number step, which can be skipped and announces a verification code.
 */
export default {
  title: 'Phone number',
  subtitle: 'Please enter your phone number. We will send you a verification code.',
  continue: 'Continue',
  skip: 'Skip for now',
}
