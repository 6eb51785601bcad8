/*
 * Holds the answers of modules that describe the device: its system, screen, insets, settings and
 * accessibility. The table of played modules takes them in by name. Where the systems differ,
 * `isAndroid` chooses the form, and sizes and insets come from the view tree, so that they agree
 * with the frames reported for views.
 */
import { isAndroid, offers } from '../host'
import { later } from '../timers'
import { INSETS, SCREEN } from '../view-tree'

type Done = (answer: unknown) => void

/**
 * Expects plain numbers: `1.2.3` gives 1, 2 and 3, while a third part such as `3-rc` would give
 * NaN.
 */
const [major, minor, patch] = offers.versions.reactNative.split('.').map(Number)
const reactNativeVersion = { major, minor, patch, prerelease: null }
const measures = { scale: 3, fontScale: 1 }
/**
 * An iPhone tells its size in points, here 390 by 844, with the scale beside it.
 */
const points = { ...SCREEN, ...measures }
/**
 * Android tells physical pixels: 390 × 3 = 1170 wide and 844 × 3 = 2532 high. The density belongs
 * to the same scale, 3 × 160 = 480, so whoever changes the scale has to change all three places.
 */
const pixels = { width: SCREEN.width * 3, height: SCREEN.height * 3, densityDpi: 480, ...measures }
/**
 * For questions that are answered through a callback. It is called at once, before the question
 * itself returns.
 */
const no = (done: Done) => done(false)

/** What the system tells about itself, its screen and its settings. */
export const surroundings = {
  PlatformConstants: {
    // React Native has a half of its own for each system and reads different names there: the
    // system's version is the number `Version` on Android and the string `osVersion` on an iPhone.
    getConstants: () =>
      isAndroid
        ? {
            Version: 36,
            Release: '16',
            Serial: 'unknown',
            Fingerprint: 'played',
            Model: 'Played',
            Manufacturer: 'Played',
            Brand: 'Played',
            isTesting: false,
            reactNativeVersion,
            uiMode: 'normal',
          }
        : { forceTouchAvailable: false, osVersion: '26.0', systemName: 'iOS', interfaceIdiom: 'phone', isTesting: false, isDisableAnimations: false, reactNativeVersion },
  },
  DeviceInfo: {
    // React Native divides physical pixels by the scale, so the app sees 390 by 844 on both
    // systems.
    getConstants: () =>
      isAndroid ? { Dimensions: { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels }, isEdgeToEdge: true } : { Dimensions: { window: points, screen: points } },
  },
  SourceCode: { getConstants: () => ({ scriptURL: isAndroid ? 'assets://index.android.bundle' : 'file:///private/var/containers/main.jsbundle' }) },
  I18nManager: { getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }) },
  StatusBarManager: { getConstants: () => ({ HEIGHT: INSETS.top, DEFAULT_BACKGROUND_COLOR: 0 }), getHeight: (done: Done) => done({ height: INSETS.top }) },
  RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: { insets: { ...INSETS }, frame: { x: 0, y: 0, ...SCREEN } } }) },
  Appearance: { getColorScheme: () => 'dark' },
  AppState: { getConstants: () => ({ initialAppState: 'active' }), getCurrentAppState: (done: Done) => void later(0, () => done({ app_state: 'active' })) },
  AccessibilityManager: {
    getCurrentVoiceOverState: no,
    getCurrentReduceMotionState: no,
    getCurrentReduceTransparencyState: no,
    getCurrentBoldTextState: no,
    getCurrentGrayscaleState: no,
    getCurrentInvertColorsState: no,
    getCurrentPrefersCrossFadeTransitionsState: no,
    getCurrentDarkerSystemColorsState: no,
    announceForAccessibility() {},
  },
  AccessibilityInfo: {
    isReduceMotionEnabled: no,
    isTouchExplorationEnabled: no,
    isAccessibilityServiceEnabled: no,
    isInvertColorsEnabled: no,
    isGrayscaleEnabled: no,
    isHighTextContrastEnabled: no,
  },
  SettingsManager: { getConstants: () => ({ settings: {} }) },
  ToastAndroid: { getConstants: () => ({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 }) },
  DialogManagerAndroid: { getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 }) },
  /** Nobody came by a link. */
  IntentAndroid: { getInitialURL: async () => null },
  LinkingManager: { getInitialURL: async () => null },
}
