/**
 * Words code entry for both phone and email, with the destination filled into identifier. The
 * resend countdown is split around its number: "Resend code in", then 30, then "seconds".
 */
export default {
  title: 'Enter code',
  phone: {
    subtitle: 'We already sent you a 6-digit code to {{identifier}}',
  },
  email: {
    subtitle: 'We already sent you a 6-digit code to {{identifier}}',
  },
  resendIn: 'Resend code in',
  seconds: 'seconds',
  resend: 'Resend code',
  errorTitle: 'Incorrect code',
  resendErrorTitle: "Couldn't resend the code",
  errorBody: 'The code you entered is not valid. You can try again or resend a new one.',
  okay: 'Okay',
  resentToast: 'Code successfully resent',
}
