/**
 * Labels the two name inputs; each label has a required and an optional form, while the
 * placeholder serves both.
 */
export default {
  firstNameLabel: 'First name',
  firstNameLabelOptional: 'First name (optional)',
  firstNamePlaceholder: 'e.g. John',
  lastNameLabel: 'Last name',
  lastNameLabelOptional: 'Last name (optional)',
  lastNamePlaceholder: 'e.g. Doe',
}
