export default {
  otpInput: 'Κωδικός επαλήθευσης',
}
