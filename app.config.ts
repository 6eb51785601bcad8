import type { ExpoConfig } from 'expo/config'

const face = (name: string) => `node_modules/@expo-google-fonts/inter/${name}/Inter_${name}.ttf`
const faces = { '400Regular': 400, '500Medium': 500, '600SemiBold': 600, '700Bold': 700 }

/** One family "Inter" with four weights, built into the phones' apps. */
const inter = {
  ios: { fonts: Object.keys(faces).map(face) },
  android: { fonts: [{ fontFamily: 'Inter', fontDefinitions: Object.entries(faces).map(([name, weight]) => ({ path: face(name), weight })) }] },
}

const config: ExpoConfig = {
  name: 'Ulvera',
  slug: 'ulvera',
  scheme: 'ulvera',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: '#000210',
  icon: './assets/images/icon.png',
  ios: { bundleIdentifier: 'example.ulvera.app', supportsTablet: false, buildNumber: '1' },
  android: { package: 'example.ulvera.app', versionCode: 1, adaptiveIcon: { foregroundImage: './assets/images/icon-foreground.png', backgroundColor: '#071A4A' } },
  web: { bundler: 'metro', output: 'single', favicon: './assets/images/favicon.png' },
  plugins: [
    ['expo-router', { sitemap: false }],
    ['expo-font', inter],
    // Without these texts an iPhone ends the app when it asks.
    ['expo-local-authentication', { faceIDPermission: 'Unlock Ulvera with your face.' }],
    [
      'expo-image-picker',
      { photosPermission: 'Choose a picture for your profile.', cameraPermission: 'Take a picture for your profile.', microphonePermission: false },
    ],
    ['expo-splash-screen', { backgroundColor: '#000210', image: './assets/images/splash.png', imageWidth: 120 }],
  ],
  experiments: { typedRoutes: false },
}

export default config
