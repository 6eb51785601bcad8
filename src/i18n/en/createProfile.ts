/**
 * English texts for the profile step, where the photo is optional and the tag has its own
 * messages.
 */
export default {
  title: 'Profile',
  subtitle: "This is how you'll appear to other Ulvera users",
  uploadPhoto: 'Upload photo (optional)',
  changePhoto: 'Change photo',
  tagLabel: 'Ulvera tag',
  available: 'Ulvera tag available',
  unavailable: 'Ulvera tag not available',
  tagLetters: 'Use Latin letters, numbers and _',
  continue: 'Continue',
}
