/*
 * Holds the played answers of Expo's modules, keyed by module name, which `moduleOf` merges with
 * what the installed modules declare. A function listed here reaches the app only if its module
 * offers it, and an offered one missing here throws when called. Stored secrets live in a map that
 * starts from `kept`, while random bytes and digests come from the host. The remaining answers are
 * mostly fixed, so that a run does not depend on a real device.
 */
import { host, isAndroid, kept, offers } from '../host'
import { INSETS } from '../view-tree'
import { SharedObject } from './emitters'
import { FileSystem } from './files'
import { ExpoFetchModule } from './requests'

/** What the device keeps for the app under lock and key. */
export const secure = new Map(kept.secure)

/**
 * A view may cover only part of its buffer, so its offset and length are carried over. The result
 * shares the caller's memory, and writing to it fills the caller's array.
 */
const bytesOf = (content: ArrayBuffer | ArrayBufferView) =>
  ArrayBuffer.isView(content) ? new Uint8Array(content.buffer, content.byteOffset, content.byteLength) : new Uint8Array(content)
/**
 * Padding keeps two digits for small bytes: 10 becomes `0a`, not `a`. Without it, the fixed
 * positions in `uuid` would shift.
 */
const hex = (bytes: Iterable<number>) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')
const digestString = (algorithm: string, text: string) => hex(host.digest(algorithm, new TextEncoder().encode(text)))

/**
 * Sixteen bytes give 32 hex digits, cut into groups of 8, 4, 4, 4 and 12. The digits at positions
 * 12 and 16 are skipped and replaced by `4` and `a`, the marks of a random UUID's version and
 * variant.
 */
export function uuid(): string {
  const signs = hex(host.random(16))
  return `${signs.slice(0, 8)}-${signs.slice(8, 12)}-4${signs.slice(13, 16)}-a${signs.slice(17, 20)}-${signs.slice(20)}`
}

/** A clip that nobody watches. */
class VideoPlayer extends SharedObject {
  /**
   * Playing and pausing only flip this flag; no event is emitted and no time passes.
   */
  playing = false
  play() {
    this.playing = true
  }
  pause() {
    this.playing = false
  }
}

/**
 * Reading a permission and requesting it give the same answer, so the app meets no state in which
 * it still has to ask.
 */
const granted = () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' })
/**
 * Stands for abilities whose effect nobody can see here. Leaving their entries out instead would
 * make calls to them end in `unanswered`.
 */
const nothing = () => {}

/** The abilities of this phone: its owner allows everything, and is always recognized. */
export const abilities: Record<string, object> = {
  FileSystem,
  ExpoFetchModule,
  ExponentConstants: {
    sessionId: 'played',
    executionEnvironment: 'bare',
    statusBarHeight: INSETS.top,
    deviceName: 'Played',
    systemFonts: [],
    systemVersion: isAndroid ? '16' : '26.0',
    // Android hands it over as text.
    manifest: isAndroid ? JSON.stringify(offers.manifest) : offers.manifest,
    platform: { [offers.system]: {} },
  },
  ExpoCrypto: {
    // Fills the given array in place; `void` drops the result, so the caller gets `undefined`.
    getRandomValues: (array: Uint8Array) => void bytesOf(array).set(host.random(array.byteLength)),
    randomUUID: uuid,
    digestString,
    digestStringAsync: digestString,
    // The digest is written into `output`, which must be at least as long as the digest, or `set`
    // throws a `RangeError`.
    digest: (algorithm: string, output: ArrayBuffer | ArrayBufferView, input: ArrayBuffer | ArrayBufferView) =>
      void bytesOf(output).set(host.digest(algorithm, bytesOf(input))),
  },
  ExpoSecureStore: {
    getValueWithKeySync: (key: string) => secure.get(key) ?? null,
    // A plain value is enough even for asynchronous functions, because `functionsOf` wraps those
    // that the module declares as such in a promise. A missing key gives `null`, while a stored
    // empty string comes back as it is.
    getValueWithKeyAsync: (key: string) => secure.get(key) ?? null,
    // The value comes before the key in this call, the reverse of the map's own order.
    setValueWithKeySync: (value: string, key: string) => void secure.set(key, value),
    setValueWithKeyAsync: (value: string, key: string) => void secure.set(key, value),
    deleteValueWithKeyAsync: (key: string) => void secure.delete(key),
    canUseBiometricAuthentication: () => true,
  },
  ExpoLocalization: {
    getLocales: () => [
      {
        ...{ languageTag: 'en-US', languageCode: 'en', languageScriptCode: null, regionCode: 'US', languageRegionCode: 'US', textDirection: 'ltr' },
        ...{ currencyCode: 'USD', currencySymbol: '$', languageCurrencyCode: 'USD', languageCurrencySymbol: '$' },
        ...{ decimalSeparator: '.', digitGroupingSeparator: ',', measurementSystem: 'us', temperatureUnit: 'fahrenheit' },
      },
    ],
    getCalendars: () => [{ calendar: 'gregory', timeZone: 'UTC', uses24hourClock: true, firstWeekday: 1 }],
  },
  ExpoLinking: { getLinkingURL: () => null },
  ExpoFontLoader: { getLoadedFonts: () => ['Inter'], loadAsync: nothing },
  ExpoAsset: { downloadAsync: (url: string) => url },
  ExpoLocalAuthentication: {
    hasHardwareAsync: () => true,
    isEnrolledAsync: () => true,
    supportedAuthenticationTypesAsync: () => [2],
    getEnrolledLevelAsync: () => 3,
    authenticateAsync: () => ({ success: true }),
  },
  ExpoDevice: {
    ...{ isDevice: true, brand: 'Played', manufacturer: 'Played', modelName: 'Played', deviceType: 1 },
    ...(isAndroid ? { osName: 'Android', osVersion: '16', platformApiLevel: 36 } : { osName: 'iOS', osVersion: '26.0' }),
  },
  ExpoSplashScreen: {
    setOptions: nothing,
    hide: nothing,
    hideAsync: nothing,
    preventAutoHideAsync: () => true,
    internalPreventAutoHideAsync: () => true,
    internalMaybeHideAsync: () => true,
  },
  ExpoHaptics: { impactAsync: nothing, selectionAsync: nothing, notificationAsync: nothing, performHapticsAsync: nothing },
  ExpoVideo: { VideoPlayer },
  ExpoSystemUI: { setBackgroundColorAsync: nothing },
  ExpoNavigationBar: { setStyle: nothing, setHidden: nothing },
  ExpoScreenCapture: { preventScreenCapture: nothing, allowScreenCapture: nothing, enableAppSwitcherProtection: nothing, disableAppSwitcherProtection: nothing },
  ExpoLocation: {
    getForegroundPermissionsAsync: granted,
    requestForegroundPermissionsAsync: granted,
    // The place and the time are constant, so repeated calls agree.
    getCurrentPositionAsync: () => ({ coords: { latitude: 37.98, longitude: 23.73 }, timestamp: 0 }),
  },
  ExponentImagePicker: { getCameraPermissionsAsync: granted, requestCameraPermissionsAsync: granted },
}
