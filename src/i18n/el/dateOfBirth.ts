/**
 * Greek texts for the date of birth; the placeholder shows day, month and year parted by dots.
 */
export default {
  title: 'Ημερομηνία γέννησης',
  subtitle: 'Απαιτείται για την επαλήθευση της ηλικίας σας.',
  placeholder: 'ηη.μμ.εεεε',
  invalid: 'Εισαγάγετε έγκυρη ημερομηνία',
  continue: 'Συνέχεια',
  tooYoungTitle: 'Ωχ...',
  tooYoungBody: 'Δεν έχετε ακόμη την ηλικία για την Ulvera',
  okay: 'Εντάξει',
}
