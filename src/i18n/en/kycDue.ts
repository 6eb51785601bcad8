export default {
  address: {
    chooseTitle: 'Confirm your home address',
    chooseSubtitle: 'Manually enter address or upload a proof of address',
    optionManual: 'Enter address manually',
    optionUpload: 'Upload proof of address',
    latitudeLabel: 'Latitude',
    latitudePlaceholder: 'e.g. 34.052235',
    longitudeLabel: 'Longitude',
    longitudePlaceholder: 'e.g. -118.243683',
    placeUnknown: "This check also needs your location, but your phone didn't share it. You can upload a proof of address instead.",
    poaTitle: 'Add your proof of address',
    poaHint: 'Use a utility bill, bank statement or official letter from the last 3 months. Your name, address and the issue date must be readable.',
    poaProcessingTitle: 'Processing document',
    poaProcessingSubtitle: 'Please wait as we process your upload. This may take a few seconds.',
    poaSuccessTitle: 'Document uploaded',
    poaSuccessSubtitle: 'Your proof of address has been successfully uploaded',
    errorTitle: "We couldn't upload your proof of address",
    hints: {
      recent: {
        title: 'Issued in the last 3 months',
        subtitle: 'The issue date must be visible',
      },
      name: {
        title: 'Your name and address',
        subtitle: 'Both must match your details',
      },
      full: {
        title: 'Whole page visible',
        subtitle: 'No cropped edges or glare',
      },
    },
  },
  taxId: {
    title: 'Tax identification number',
    subtitle: 'Your country of residence requires this to verify you',
  },
  nationalId: {
    labels: {
      ssn: 'SSN',
      tin: 'TIN',
      cpf: 'CPF',
      bvn: 'BVN',
    },
    placeholders: {
      ssn: 'e.g. 123-45-6789',
      tin: 'e.g. 12-3456789',
      cpf: 'e.g. 123.456.789-09',
      bvn: 'e.g. 12345678901',
    },
  },
  complete: {
    title: 'Verifying your identity',
    subtitle: 'Please wait as we check your details. This may take a few seconds.',
    errorTitle: "We couldn't verify your identity",
    successTitle: 'Identity submitted',
    successSubtitle: 'Your details are on their way to review',
    errorFallback: 'Verification failed. Please check your details and try again.',
  },
  agreements: {
    items: {
      dueTos: {
        before: 'I have read and accept the ',
        link: 'Terms of Service',
      },
      duePrivacy: {
        before: 'I have read and accept the ',
        link: 'Privacy Policy',
      },
    },
  },
}
