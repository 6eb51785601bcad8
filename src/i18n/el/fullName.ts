/**
 * Greek name fields, with a second label for each where the name is optional.
 */
export default {
  firstNameLabel: 'Όνομα',
  firstNameLabelOptional: 'Όνομα (προαιρετικό)',
  firstNamePlaceholder: 'π.χ. Μαρία',
  lastNameLabel: 'Επώνυμο',
  lastNameLabelOptional: 'Επώνυμο (προαιρετικό)',
  lastNamePlaceholder: 'π.χ. Παπαδοπούλου',
}
