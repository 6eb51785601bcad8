import type { ExpoConfig } from 'expo/config'

const config: ExpoConfig = {
  name: 'Ulvera',
  slug: 'ulvera',
  scheme: 'ulvera',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: '#000000',
  ios: { bundleIdentifier: 'example.ulvera.app', supportsTablet: false, buildNumber: '1' },
  android: { package: 'example.ulvera.app', versionCode: 1 },
  web: { bundler: 'metro', output: 'single' },
  plugins: [['expo-router', { asyncRoutes: { web: true } }]],
  experiments: { typedRoutes: false },
}

export default config
