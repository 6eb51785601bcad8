import type { ExpoConfig } from 'expo/config'

const face = (name: string) => `node_modules/@expo-google-fonts/inter/${name}/Inter_${name}.ttf`
const faces = { '400Regular': 400, '500Medium': 500, '600SemiBold': 600, '700Bold': 700 }

/** One family "Inter" with four weights, built into the phones' apps. */
const inter = {
  ios: { fonts: Object.keys(faces).map(face) },
  android: { fonts: [{ fontFamily: 'Inter', fontDefinitions: Object.entries(faces).map(([name, weight]) => ({ path: face(name), weight })) }] },
}

/** Where the app's own pages live. Pay links there open the app, and its passkeys belong to them. */
const webHost = process.env.EXPO_PUBLIC_WEB_ORIGIN && new URL(process.env.EXPO_PUBLIC_WEB_ORIGIN).hostname

/** Has releases hand their source maps to the crash service. Without its token they would fail, and the token itself stays in the environment. */
const { SENTRY_AUTH_TOKEN, SENTRY_ORG: organization, SENTRY_PROJECT: project, SENTRY_URL: url } = process.env
const crashMaps: ExpoConfig['plugins'] = SENTRY_AUTH_TOKEN ? [['@sentry/react-native/expo', { organization, project, url }]] : []

/** One for both systems: the app and its crash reports name Android's on iPhones, too. */
const buildNumber = 1

const config: ExpoConfig = {
  name: 'Ulvera',
  slug: 'ulvera',
  scheme: 'ulvera',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: '#000210',
  icon: './assets/images/icon.png',
  ios: {
    bundleIdentifier: 'example.ulvera.app',
    supportsTablet: false,
    buildNumber: String(buildNumber),
    associatedDomains: webHost ? [`applinks:${webHost}`, `webcredentials:${webHost}`] : [],
    // Pages within the app may offer to save a picture, and an iPhone ends an app that gives no reason for it.
    infoPlist: { NSPhotoLibraryAddUsageDescription: 'Save a picture from Ulvera to your photos.' },
  },
  android: {
    package: 'example.ulvera.app',
    versionCode: buildNumber,
    adaptiveIcon: { foregroundImage: './assets/images/icon-foreground.png', backgroundColor: '#071A4A' },
    intentFilters: webHost
      ? [{ action: 'VIEW', autoVerify: true, data: [{ scheme: 'https', host: webHost, pathPrefix: '/pay/' }], category: ['BROWSABLE', 'DEFAULT'] }]
      : [],
    // Browsers within an app hear nothing without it. The microphone itself is asked for below.
    permissions: ['android.permission.MODIFY_AUDIO_SETTINGS'],
    // Libraries and the template ask for these; the app uses neither.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW', 'android.permission.READ_MEDIA_IMAGES'],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/images/favicon.png' },
  plugins: [
    ['expo-router', { sitemap: false }],
    ['expo-font', inter],
    // Keeps the secure items out of backups, where nothing could read them again.
    'expo-secure-store',
    // Without these texts an iPhone ends the app when it asks. They speak for all that the app and the pages in it do with camera and microphone.
    ['expo-local-authentication', { faceIDPermission: 'Unlock Ulvera with your face.' }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose a picture for your profile, or one of a document to prove who you are.',
        cameraPermission: 'Photograph your documents and your face to prove who you are, scan QR codes, and take a picture for your profile.',
        microphonePermission: 'Speak while your identity is checked on video.',
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Fill in where your home is when you prove who you are.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    ['expo-splash-screen', { backgroundColor: '#000210', image: './assets/images/splash.png', imageWidth: 120 }],
    ...crashMaps,
  ],
  // What an iPhone says for the app, in the app's other language.
  locales: {
    el: {
      ios: {
        NSFaceIDUsageDescription: 'Ξεκλειδώστε το Ulvera με το πρόσωπό σας.',
        NSPhotoLibraryUsageDescription: 'Επιλέξτε μια φωτογραφία για το προφίλ σας ή ενός εγγράφου για να επαληθεύσετε την ταυτότητά σας.',
        NSPhotoLibraryAddUsageDescription: 'Αποθηκεύστε μια εικόνα από το Ulvera στις φωτογραφίες σας.',
        NSLocationWhenInUseUsageDescription: 'Συμπληρώστε πού βρίσκεται το σπίτι σας όταν επαληθεύετε την ταυτότητά σας.',
        NSCameraUsageDescription:
          'Φωτογραφίστε τα έγγραφα και το πρόσωπό σας για να επαληθεύσετε την ταυτότητά σας, σαρώστε κωδικούς QR και τραβήξτε μια φωτογραφία για το προφίλ σας.',
        NSMicrophoneUsageDescription: 'Μιλήστε όταν η ταυτότητά σας ελέγχεται με βίντεο.',
      },
    },
  },
  experiments: { typedRoutes: false, reactCompiler: true },
}

export default config
