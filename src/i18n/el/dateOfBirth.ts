export default {
  title: 'Ημερομηνία γέννησης',
  subtitle: 'Απαιτείται για την επαλήθευση της ηλικίας σας.',
  placeholder: 'ηη.μμ.εεεε',
  invalid: 'Εισαγάγετε έγκυρη ημερομηνία',
  continue: 'Συνέχεια',
  tooYoungTitle: 'Ωχ...',
  tooYoungBody: 'Είστε λίγο μικροί ακόμη για την Ulvera',
  okay: 'Εντάξει',
}
