/**
 * Greek texts for giving an email address, or skipping that for now.
 */
export default {
  title: 'Διεύθυνση email',
  subtitle: 'Εισαγάγετε το email σας. Θα σας στείλουμε έναν κωδικό επαλήθευσης.',
  placeholder: 'name@example.com',
  continue: 'Συνέχεια',
  skip: 'Παράλειψη προς το παρόν',
}
