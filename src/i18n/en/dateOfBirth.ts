/**
 * English texts for the date of birth, including the refusal of someone too young.
 */
export default {
  title: 'Date of birth',
  subtitle: 'This is required to verify your age.',
  placeholder: 'dd.mm.yyyy',
  invalid: 'Please enter a valid date',
  continue: 'Continue',
  tooYoungTitle: 'Whoops...',
  tooYoungBody: 'You are a bit too young for Ulvera',
  okay: 'Okay',
}
