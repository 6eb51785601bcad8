/**
 * Greek news about an earlier payment, built in two steps: a phrase from names goes into
 * {{payment}} of a sentence. The sentences put the feminine article before it, so each phrase must
 * begin with a feminine noun in lower case, as all four do.
 */
export default {
  wentThrough: 'Η {{payment}} ολοκληρώθηκε. Δεν στάλθηκε τίποτε άλλο.',
  onItsWay: 'Η {{payment}} είναι σε εξέλιξη. Δεν στάλθηκε τίποτε άλλο.',
  unknown: 'Δεν γνωρίζουμε ακόμη αν η {{payment}} ολοκληρώθηκε. Δοκιμάστε ξανά και θα το ελέγξουμε. Δεν θα σταλεί τίποτε δύο φορές.',
  names: {
    payment: 'πληρωμή {{amount}} προς {{name}} ({{time}})',
    exchange: 'ανταλλαγή {{amount}} σε {{name}} ({{time}})',
    topUp: 'φόρτιση κάρτας με {{amount}} ({{time}})',
    withdrawal: 'ανάληψη {{amount}} από την κάρτα ({{time}})',
  },
}
