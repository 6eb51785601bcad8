/**
 * Greek texts for comparing three plans. The row titles are shared, and each plan's values use the
 * same keys as rows, so a key renamed in one place must be renamed in the others. The free plan
 * has no value for automations or referralRevenueShare. Some figures are written more than once
 * and must change together: the pro USD yield of 2.50% stands in both stats and values, and its 1%
 * referral share also in a highlight. The agreement text ends in an article that leads into
 * userAgreement. Names in double braces are filled in at run time.
 */
export default {
  tabs: {
    free: 'Δωρεάν',
    pro: 'Pro',
    elite: 'Elite',
  },
  comingSoon: 'Σύντομα',
  cta: {
    free: 'Ξεκινήστε δωρεάν',
    paid: 'Ξεκινήστε με {{price}}',
  },
  note: {
    free: 'Πάντα δωρεάν, δεν απαιτείται κάρτα.',
    paid: 'Μηνιαία χρέωση, ακύρωση όποτε θέλετε.',
  },
  agreement: 'Συνεχίζοντας, αποδέχεστε τη',
  userAgreement: 'Συμφωνία Χρήστη',
  billing: {
    monthly: 'Μηνιαία',
    annual: 'Ετήσια',
    perMonth: '/μήνα',
    perYear: '{{total}}/έτος',
    monthsFree: '2 μήνες δωρεάν',
  },
  stats: {
    usdYield: 'Απόδοση USD',
    eurYield: 'Απόδοση EUR',
    referralShare: 'Συστάσεις',
  },
  sections: {
    cards: 'Κάρτες και πληρωμές',
    atm: 'Αναλήψεις από ΑΤΜ',
    wealth: 'Περιουσία',
    ai: 'AI Banker',
    membership: 'Προνόμια μέλους',
    addons: 'Πρόσθετα',
  },
  rows: {
    virtualCards: {
      title: 'Εικονικές κάρτες',
    },
    support: {
      title: 'Υποστήριξη',
    },
    withdrawalFee: {
      title: 'Χρέωση ανάληψης',
    },
    monthlyLimit: {
      title: 'Μηνιαίο όριο',
    },
    portfolioAnalytics: {
      title: 'Αναλύσεις',
    },
    spendingInsights: {
      title: 'Εικόνα δαπανών',
    },
    partnerPerks: {
      title: 'Προνόμια συνεργατών',
    },
    premiumEarlyAccess: {
      title: 'Προνομιακή πρώιμη πρόσβαση',
    },
    localAccounts: {
      title: 'Τοπικοί λογαριασμοί',
      subtitle: 'ΗΠΑ, ΕΕ και αλλού',
    },
    inAppTransfers: {
      title: 'Εσωτερικές μεταφορές',
      subtitle: '24/7, πάντα δωρεάν',
    },
    cardFxFee: {
      title: 'Χρέωση συναλλάγματος',
      subtitle: 'Δαπάνες στο εξωτερικό',
    },
    usdYield: {
      title: 'Απόδοση USD',
      subtitle: 'Καταβάλλεται καθημερινά',
    },
    eurYield: {
      title: 'Απόδοση EUR',
      subtitle: 'Καταβάλλεται καθημερινά',
    },
    invest: {
      title: 'Μετοχές, μέταλλα και κρύπτο',
      subtitle: 'Επένδυση με ένα πάτημα',
    },
    exchangeFee: {
      title: 'Χρέωση ανταλλαγής',
      subtitle: 'Μετατροπή νομισμάτων',
    },
    aiAssistant: {
      title: 'Οικονομικός βοηθός AI',
      subtitle: 'Συνομιλία και φωνητικές εντολές',
    },
    automations: {
      title: 'Αυτοματισμοί',
      subtitle: 'Κανόνες που εκτελεί το AI',
    },
    autonomousActions: {
      title: 'Αυτόνομες ενέργειες',
      subtitle: 'Πληρωμές, ανακατανομή, ρευστότητα',
    },
    referralRevenueShare: {
      title: 'Μερίδιο εσόδων συστάσεων',
      subtitle: 'Για κάθε φίλο που αναβαθμίζει',
    },
    extraCard: {
      title: 'Επιπλέον κάρτα',
      subtitle: 'Ανά έκδοση κάρτας',
    },
    extraAccount: {
      title: 'Επιπλέον λογαριασμός',
      subtitle: 'Εφάπαξ ενεργοποίηση',
    },
  },
  free: {
    title: 'Financial Freedom',
    subtitle: 'Τα βασικά, πάντα δωρεάν',
    stats: {
      usdYield: '1%',
      eurYield: '1%',
      referralShare: '0%',
    },
    highlights: {
      card: {
        title: 'Δωρεάν εικονική κάρτα VISA',
        subtitle: 'Άμεση έκδοση, χωρίς χρεώσεις',
      },
      localReceive: {
        title: 'Τοπική λήψη χρημάτων',
        subtitle: '1 λογαριασμός - ΗΠΑ, ΕΕ και αλλού',
      },
      transfers: {
        title: 'Δωρεάν μεταφορές 24/7',
        subtitle: 'Χωρίς χρεώσεις μεταξύ χρηστών Ulvera',
      },
      aiBanker: {
        title: 'AI Banker',
        subtitle: 'Βασική εικόνα δαπανών με AI',
      },
    },
    values: {
      virtualCards: '1',
      localAccounts: '1',
      inAppTransfers: 'Χωρίς όριο',
      cardFxFee: '2%',
      support: 'Με αίτημα',
      withdrawalFee: '$1 + 1.5%',
      monthlyLimit: '5K/μήνα',
      usdYield: '1%',
      eurYield: '1%',
      exchangeFee: '1%',
      portfolioAnalytics: 'Βασικές',
      spendingInsights: 'Βασική',
      extraCard: '$20/κάρτα',
      extraAccount: '$20/λογ.',
    },
  },
  pro: {
    title: 'Empower Pro',
    subtitle: 'Μεγαλύτερη απόδοση, μικρότερες χρεώσεις, πιο έξυπνες συναλλαγές',
    stats: {
      usdYield: '2.50%',
      eurYield: '1.50%',
      referralShare: '1%',
    },
    highlights: {
      yield: {
        title: 'Αυξημένη απόδοση στο υπόλοιπο',
        subtitle: 'Υψηλότερη από το δωρεάν πλάνο',
      },
      accounts: {
        title: '2 δωρεάν τραπεζικοί λογαριασμοί',
        subtitle: 'ΗΠΑ, ΕΕ και αλλού - όλοι μαζί',
      },
      aiBanker: {
        title: 'AI Banker',
        subtitle: 'Ρωτήστε τον AI Banker σας ό,τι θέλετε',
      },
      referral: {
        title: 'Μερίδιο συστάσεων 1%',
        subtitle: 'Στο δωρεάν πλάνο είναι 0%',
      },
    },
    values: {
      virtualCards: '2',
      localAccounts: 'Έως 2',
      inAppTransfers: 'Χωρίς όριο',
      cardFxFee: '1.5%',
      support: 'Στην εφαρμογή',
      withdrawalFee: '$1 + 1%',
      monthlyLimit: '10K/μήνα',
      usdYield: '2.50%',
      eurYield: '1.50%',
      exchangeFee: '0.8%',
      portfolioAnalytics: 'Προηγμένες',
      spendingInsights: 'Προηγμένη',
      automations: 'Έως 5',
      referralRevenueShare: '1%',
      extraCard: '$10/κάρτα',
      extraAccount: '$10/λογ.',
    },
  },
  elite: {
    title: 'Sovereign Elite',
    subtitle: 'Μέγιστη απόδοση, πλήρης αυτονομία AI',
    stats: {
      usdYield: '3%',
      eurYield: '2%',
      referralShare: '2%',
    },
    highlights: {
      yield: {
        title: 'Μέγιστη απόδοση στο υπόλοιπο',
        subtitle: 'Η βαθμίδα με τη μεγαλύτερη απόδοση',
      },
      accounts: {
        title: '3 δωρεάν τραπεζικοί λογαριασμοί',
        subtitle: 'ΗΠΑ, ΕΕ και αλλού - όλοι μαζί',
      },
      aiBanker: {
        title: 'AI Banker χωρίς όρια',
        subtitle: 'Επεξεργασία κατά προτεραιότητα',
      },
      referral: {
        title: 'Μερίδιο συστάσεων 2%',
        subtitle: 'Το μεγαλύτερο από όλα τα πλάνα',
      },
    },
    values: {
      virtualCards: '3',
      localAccounts: 'Έως 3',
      inAppTransfers: 'Χωρίς όριο',
      cardFxFee: '1%',
      support: 'Προτεραιότητα',
      withdrawalFee: '$1 + 1%',
      monthlyLimit: 'Απεριόριστο',
      usdYield: '3%',
      eurYield: '2%',
      exchangeFee: '0.5%',
      portfolioAnalytics: 'Πλήρεις',
      spendingInsights: 'Premium',
      automations: 'Χωρίς όριο',
      referralRevenueShare: '2%',
      extraCard: '$10/κάρτα',
      extraAccount: '$10/λογ.',
    },
  },
}
