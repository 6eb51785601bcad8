/**
 * Words the email step, which can be skipped and announces a verification code.
 */
export default {
  title: 'Email address',
  subtitle: 'Please enter your email. We will send you a verification code.',
  placeholder: 'name@example.com',
  continue: 'Continue',
  skip: 'Skip for now',
}
