/*
 * Supplies the texts of the profile area, from account details and identity status to security,
 * help and legal pages. Nearly all of it is one nested object of fixed strings, grouped by screen
 * or row. The exception is the long answer on deleting an account, which is built first from the
 * web origin and support email in settings and then placed among the FAQ items. Two kinds of slot
 * therefore coexist: dollar-brace values are filled once when the module loads, while double-brace
 * names such as count, date or link stay in the text for the translation call to fill.
 */
import { settings } from '@/platform/settings'

/**
 * Built as a template literal, so its line breaks, blank lines, numbers and dashes are part of the
 * displayed text; indenting the lines to match the code would put those spaces into the answer.
 * The settings values are read once, at module load, so a later change to them would not reach
 * this string. The steps quote button texts defined below: "Account", "Close Account" and, for the
 * final confirmation, "Close account". If account.closeAccount or account.closeAccountConfirm is
 * reworded, these steps must follow, or users will look for a button that does not exist.
 */
const deleteAccountAnswer = `You can delete your account at any time, in the app or on the web.

Delete your account in the app

1. Open Ulvera and sign in.
2. Open your profile.
3. Tap Account.
4. Tap Close Account.
5. Read the warning and tap Close account.

Delete your account on the web

1. Open ${settings.webOrigin} in a browser.
2. Sign in to the account that you want to delete.
3. Open your profile, tap Account and then Close Account.

If you have lost your device and cannot sign in, write to ${settings.supportEmail} from the email address of your account. We will check that the account is yours before we delete it.

Before you delete your account

- Withdraw or transfer the money in your wallet.
- Remove the money from your card.
- Stop payments into your bank accounts.
- Update subscriptions that charge your card.
- Wait until pending transfers have completed.
- Save the statements and receipts that you may need.
- Claim your referral earnings.

Any money left in the account will be lost. Deletion is permanent and cannot be undone.

What we delete

- Your profile: name, photo, Ulvera tag, phone number and email address.
- Your saved recipients and contacts.
- Your settings and your access to the app.

Your cards and virtual bank accounts are closed.

What we keep

Some records stay with us for as long as the law requires:

- Identity verification records.
- Transaction records.
- Agreements that you accepted.
- Messages between you and our support.

What our service providers may still hold

- Identity verification: the details and documents that you submitted.
- Sign-in and wallet: your sign-in details and your wallet.
- Error diagnostics: technical reports about errors in the app.
- The public blockchain: transactions recorded there are public and cannot be deleted by anyone.`

/**
 * Many keys here are data values, so renaming one breaks its lookup. The kyc status map has seven
 * states but intro has six: approved has a status label and no intro, so callers must not expect
 * one. Keys ending in _one and _other follow the i18next plural form: count 1 gives "1 day left",
 * count 3 gives "3 days left". For passkeyCount the bare key serves as the singular. Three legal
 * documents share the title "Terms of Use" and are told apart only by their section heading. FAQ
 * answers quote row titles such as "Main Currency", so reword both together.
 */
export default {
  referralCard: {
    title: 'Invite your friends',
    subtitle: 'Earn revenue from every referral',
  },
  referralAdmin: {
    rowTitle: 'Payout approvals',
    rowSubtitle: 'Sign the pending referral batch',
  },
  common: {
    save: 'Save',
    continue: 'Continue',
    done: 'Done',
    cancel: 'Cancel',
    success: 'Success',
    error: 'Something went wrong',
    comingSoon: 'Coming soon',
    notSet: 'Not set',
  },
  sections: {
    administration: 'ADMINISTRATION',
    paymentsAssets: 'PAYMENTS & ASSETS',
    securityPrivacy: 'SECURITY & PRIVACY',
    userSettings: 'USER SETTINGS',
    support: 'SUPPORT',
    information: 'INFORMATION',
    legal: 'INFORMATION & LEGAL',
  },
  dynamicSession: {
    summaryTitle: 'Session',
    wallet: 'Wallet',
    solBalance: 'SOL balance',
    rawTitle: 'Session data',
    jwtTitle: 'Session token',
    jwtCopy: 'Copy token',
    copy: 'Copy',
  },
  plan: {
    free: {
      title: 'Free Plan',
      subtitle: 'Enjoy financial freedom',
    },
  },
  accountCard: {
    title: 'Account',
    subtitle: 'Identity info',
  },
  account: {
    title: 'Account',
    preferredName: 'Preferred Name',
    ulveraTag: 'Ulvera Tag',
    phone: 'Phone Number',
    email: 'Email',
    kycLabel: 'Identity verification',
    kycTitle: 'Cards Verification',
    kycDueTitle: 'Bank Transfers Verification',
    logOut: 'Log Out',
    logOutErrorBody: 'Could not sign out. Please try again.',
    closeAccount: 'Close Account',
    closeAccountSubtitle: 'Permanently delete the account',
    closeAccountConfirmTitle: 'Close account?',
    closeAccountConfirmBody: 'This action is permanent. Your account and all associated data will be deleted.',
    closeAccountFundsWarning: 'Any money left in your wallet, on your card or in your bank account will be lost — withdraw or transfer it out before closing.',
    closeAccountConfirm: 'Close account',
    closeAccountErrorBody: 'Could not close the account. Please try again.',
  },
  preferredName: {
    title: 'Preferred Name',
    subtitle: 'Visible to other Ulvera users',
    label: 'Preferred name',
    placeholder: 'John Smith',
    successBody: 'Your preferred name has been updated',
    saveError: 'Could not update your name. Please try again.',
  },
  ulveraTag: {
    title: 'Ulvera Tag',
    subtitle: 'Can be changed once every 30 days',
    available: 'Ulvera tag available',
    unavailable: 'Ulvera tag unavailable',
    successBody: 'Your Ulvera tag has been changed',
  },
  phone: {
    title: 'Phone number',
    subtitle: 'Used for account security and recovery',
    addTitle: 'Add phone number',
    addSubtitle: 'Add a phone number for account security and recovery',
    changeTitle: 'Change phone number',
    changeSubtitle: 'Enter your new phone number',
    currentLabel: 'Phone number',
    unchangedError: 'This is already your phone number',
    successBody: 'Your phone number has been updated',
  },
  email: {
    title: 'Email',
    subtitle: 'Used for account security and recovery',
    addTitle: 'Add email',
    addSubtitle: 'Add an email address for account security and recovery',
    changeTitle: 'Change email',
    changeSubtitle: 'Enter your new email address',
    label: 'Email address',
    currentLabel: 'Current email',
    placeholder: 'name@example.com',
    unchangedError: 'This is already your email address',
    successBody: 'Your email has been updated',
  },
  kyc: {
    title: 'Identity verification',
    headerTitle: 'Your identity',
    headerSubtitle: 'Verified by KYC',
    status: {
      not_started: 'Begin verification',
      open: 'In progress',
      pending: 'Pending',
      approved: 'Verified',
      rejected: 'Action needed',
      resubmission_required: 'Action needed',
      sharing_not_possible: 'Unavailable',
    },
    tier: {
      none: 'Not verified',
      basic: 'Basic',
      standard: 'Standard',
      enhanced: 'Enhanced',
    },
    intro: {
      not_started: {
        title: 'Verify your identity',
        body: 'A quick check lets you use cards and bank transfers.',
      },
      open: {
        title: 'Verification in progress',
        body: 'Complete the remaining steps to verify your identity.',
      },
      pending: {
        title: 'Verification under review',
        body: 'We’re checking your documents. This usually takes a few minutes, sometimes longer.',
      },
      rejected: {
        title: 'Verification unsuccessful',
        body: 'We couldn’t verify your identity. Contact support for more information.',
      },
      resubmission_required: {
        title: 'More information needed',
        body: 'Some details need another look. Please resubmit your verification.',
      },
      sharing_not_possible: {
        title: 'Verification unavailable',
        body: 'Identity verification isn’t available for your account right now.',
      },
    },
    contactSupportCta: 'Contact support',
    startCta: 'Verify now',
    retryCta: 'Try again',
    refreshCta: 'Refresh status',
    openCta: 'Continue verification',
    hostedCta: 'Verify via web',
    dueDiligence: {
      preset: {
        video_id: {
          title: 'Video verification required',
          body: 'A quick video check to confirm it’s you.',
        },
        high_risk_edd_v1: {
          title: 'Additional check required',
          body: 'A few more details about you and your funds.',
        },
        counterparty: {
          title: 'Information request',
          body: 'A few more details about your transfers.',
        },
        other: {
          title: 'Additional verification required',
          body: 'One more check from our banking partner.',
        },
      },
      daysLeft_one: '{{count}} day left',
      daysLeft_other: '{{count}} days left',
      expired: 'Deadline passed',
      supportHint: 'Completed via support.',
      alreadyPassed: 'This check is already complete.',
      unavailable: {
        title: 'Couldn’t check for pending requests',
        body: 'Our banking partner didn’t respond.',
      },
    },
    hostedError: 'Couldn’t load the verification page. Please try again.',
    sharingNotPossibleHint: 'Contact support if you think this is a mistake.',
    fields: {
      fullName: 'Full name',
      dateOfBirth: 'Date of birth',
      nationality: 'Nationality',
      phone: 'Phone number',
      residenceCountry: 'Country of residence',
      taxResidenceCountry: 'Tax residence',
      taxId: 'Tax ID',
      address: 'Home address',
      apartment: 'Apartment',
      city: 'City',
      zipCode: 'Postal code',
      country: 'Address country',
      updatedAt: 'Last updated',
    },
    terminalHint: 'This decision is final. Contact support for more information.',
    action: {
      needsVerification: 'Verify your identity',
      tosNotAccepted: 'Accept the terms',
      needsInformation: 'Add the missing details',
    },
  },
  mainCurrency: {
    title: 'Main Currency',
    subtitle: 'Your default display currency',
    rowTitle: 'Main Currency',
    rowSubtitle: 'Primary display currency',
    searchPlaceholder: 'Search currency...',
    noResultsTitle: 'No results',
    noResultsSubtitle: 'Check your spelling and try again',
    options: {
      EUR: 'Euro',
      USD: 'United States Dollar',
    },
  },
  language: {
    title: 'Language',
    subtitle: 'App display language',
    rowTitle: 'Language',
    rowSubtitle: 'App display language',
    searchPlaceholder: 'Search language...',
    noResultsTitle: 'No results',
    noResultsSubtitle: 'Check your spelling and try again',
  },
  backupAccess: {
    title: 'Backup Access',
    subtitle: 'Passkey protection',
    rowTitle: 'Backup Access',
    rowSubtitle: 'Passkey protection',
    passkeyCount: '{{count}} passkey',
    passkeyCount_other: '{{count}} passkeys',
    addPasskey: 'Add Passkey',
    addedOn: 'Added {{date}}',
    missing: "Your passkeys can't be shown right now.",
    emptyTitle: 'No passkeys yet',
    emptyDescription: 'With a passkey you sign in without a code and keep access if you lose your device.',
    addSuccessBody: 'Passkey has been added',
    addBlockedThisDevice: 'This device already has a passkey for your account. Add another one from a different device or password manager.',
    addBlockedUnsupported: 'This device does not support passkeys.',
    removeTitle: 'Remove passkey?',
    removeBody: "You'll no longer be able to sign in with this passkey. Also remove it from your password manager to avoid sign-in issues.",
    removeConfirm: 'Remove passkey',
    removeBlockedTitle: 'Cannot remove passkey',
    removeBlockedBody: 'This is your only way to sign in. Add a phone number, email, or another passkey before removing this one.',
    removeSuccessBody: 'Passkey has been deleted',
    passkeyAddedJustNow: 'Added just now',
    defaultPasskeyTitle: 'Passkey',
  },
  findByPhone: {
    title: 'Find me by phone',
    subtitle: 'Searchable by phone number',
  },
  searchable: {
    title: 'Discoverable in search',
    subtitle: 'Others can find you by your exact username',
  },
  biometric: {
    rowTitleFace: 'Face ID',
    rowTitleFingerprint: 'Fingerprint',
    rowSubtitle: 'Protect your passcode with your biometrics',
    permissionTitle: 'Biometrics unavailable',
    permissionMessage: 'Biometric unlock is disabled for this app or not set up. Enable it in system settings.',
    openSettings: 'Open settings',
  },
  autoLock: {
    title: 'Auto-lock',
    subtitle: 'Locks after inactivity',
    rowTitle: 'Auto-lock',
    rowSubtitle: 'Inactivity lock timer',
    options: {
      '1min': '1 min',
      '5min': '5 min',
      '10min': '10 min',
      '30min': '30 min',
    },
  },
  faq: {
    title: 'FAQ',
    subtitle: 'Answers to common questions',
    rowTitle: 'FAQ',
    rowSubtitle: 'Answers to common questions',
    items: {
      passkey: {
        question: 'What is a passkey?',
        answer:
          'A passkey lets you sign in with your face, your fingerprint or your device’s screen lock instead of a code. It is kept on your device or in your password manager.',
      },
      fees: {
        question: 'What are the fees?',
        answer: 'Fees depend on the kind of transaction. You find them in the Customer Fees Schedule, under Legal in your profile.',
      },
      currency: {
        question: 'How do I change my main currency?',
        answer: 'Open your profile, tap Main Currency and choose a currency.',
      },
      backup: {
        question: 'What is backup access?',
        answer: 'Backup access is a passkey for your account. Kept in a password manager or on a second device, it lets you sign in even if you lose your phone.',
      },
      tag: {
        question: 'Can I change my Ulvera tag?',
        answer: 'Where changes are available, you can change it once every 30 days. You find Ulvera Tag under Account in your profile.',
      },
      privacy: {
        question: 'Who can find me by phone?',
        answer: 'Other Ulvera users may find you in search if they know your number. If you don’t want that, turn off Discoverable in search in your profile.',
      },
      statements: {
        question: 'How do I get statements?',
        answer: 'Open your card, tap Settings and then Card Statement. Choose a month to generate the statement as a PDF.',
      },
      deleteAccount: {
        question: 'How do I delete my account?',
        answer: deleteAccountAnswer,
      },
    },
  },
  legal: {
    title: 'Legal',
    subtitle: 'Terms, privacy & policies',
    rowTitle: 'Legal',
    rowSubtitle: 'Terms, privacy & policies',
    sections: {
      app: 'APP',
      card: 'CARD',
      virtualAccount: 'VIRTUAL ACCOUNT',
      exchange: 'EXCHANGE / INVEST / EARN',
    },
    docs: {
      appTerms: 'Terms of Use',
      appPrivacy: 'Privacy Policy',
      feesSchedule: 'Customer Fees Schedule',
      countryAvailability: 'Country Availability & Restrictions',
      cardTermsUs: 'Terms for U.S. Consumer Program',
      cardTermsInternational: 'Terms for International Consumer Program',
      accountOpeningPrivacy: 'Account Opening Privacy Notice - GLBA (U.S.)',
      esign: 'E-Sign & Electronic Communications Notice',
      virtualAccountTerms: 'Terms of Use',
      exchangeTerms: 'Terms of Use',
    },
  },
  learningCenter: {
    title: 'Learning Center',
    body: 'Explore guides and tutorials to get the most out of Ulvera.',
    rowTitle: 'Learning Center',
    rowSubtitle: 'Learn for free',
  },
  contact: {
    title: 'Contact Us',
    subtitle: 'Have questions? Let us know',
    rowTitle: 'Contact Us',
    rowSubtitle: 'Have questions? Let us know',
    methods: {
      discord: {
        title: 'Discord',
        subtitle: 'Community support & questions',
      },
      ceo: {
        title: 'Talk to the CEO',
        subtitle: 'Schedule a call with the CEO',
      },
      email: {
        title: 'Email',
      },
    },
  },
  statements: {
    title: 'Statements',
    subtitle: 'Obtain account documents',
    rowTitle: 'Statements',
    rowSubtitle: 'Obtain account documents',
    items: {
      monthly: {
        title: 'Monthly statement',
        subtitle: 'Download PDF for selected month',
      },
      annual: {
        title: 'Annual summary',
        subtitle: 'Tax-ready annual report',
      },
    },
  },
  version: {
    label: 'Version {{version}} ({{build}})',
  },
  changeAvatar: {
    title: 'Change avatar',
    takePhoto: 'Take a photo',
    selectGallery: 'Select from gallery',
    delete: 'Delete',
    changeAvatarA11y: 'Change avatar',
    errorUnsupported: 'Use a JPEG, PNG, or WebP image.',
    errorTooLarge: 'Image must be under 5 MB.',
    errorUpload: 'Couldn’t upload avatar. Try again.',
  },
  qr: {
    title: 'QR Code',
    subtitle: 'Let others scan to pay you',
    share: 'Share',
    shareMessage: 'Pay me on Ulvera: {{link}}',
    requestNfc: 'Request via NFC',
    send: 'Send',
    receive: 'Receive',
    scanTitle: 'Scan code to pay',
    payNfc: 'Pay via NFC',
    flash: 'Flash',
    noCameraTitle: "We can't access your camera",
    noCameraSubtitle: 'Enable camera permission in Settings to scan QR codes.',
    goToSettings: 'Go to settings',
  },
}
