export default {
  otpInput: 'One-time code',
}
