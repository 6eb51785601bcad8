import Constants from 'expo-constants'

export const app = {
  version: Constants.expoConfig?.version ?? null,
  build: Constants.expoConfig?.android?.versionCode?.toString() ?? null,
}

const build = app.build ?? '0'

/** As crash reports name it. */
export const RELEASE = { environment: 'production', release: `ulvera@${app.version ?? '0.0.0'}+${build}`, dist: build }
