/*
 * Gathers into one record what the neighbouring readers find in the installed packages for one
 * system. The linked libraries have to be known first, because both the views and the native
 * modules are searched for in their folders. The hybrid objects need no such list. Nothing is kept
 * between calls.
 */
import { bundleEnvironment, type System } from '../../scripts/phone-bundles'
import { expoModulesOf, type ExpoModule } from './expo-modules'
import { hybridsOf, type HybridObject } from './hybrid-objects'
import { nativeModulesOf, type NativeModule } from './native-modules'
import { linkedLibraries, told, versionOf } from './sources'
import { viewsOf } from './views'

/** What the installed libraries offer on a phone, read from their own sources at each start: whatever is missing there is missing here. */
export type Offers = {
  system: System
  nativeModules: Record<string, NativeModule>
  expoModules: Record<string, ExpoModule>
  hybridObjects: Record<string, HybridObject>
  views: string[]
  /**
   * These names are in `views` as well; the separate list only marks which of them are old.
   */
  oldViews: string[]
  versions: { reactNative: string; expoModules: string; worklets: string; hybridObjects: string }
  /** The app's own description, which a build carries along. */
  manifest: Record<string, unknown>
}

export async function offersOf(system: System): Promise<Offers> {
  // The three run side by side, and a failure of one rejects the whole call.
  const [libraries, expoModules, manifest] = await Promise.all([
    linkedLibraries(system),
    expoModulesOf(system),
    told<Offers['manifest']>('expo', ['config', '--type', 'public'], bundleEnvironment()),
  ])
  const { current, old } = viewsOf(system, libraries)
  const { hybridObjects, hybridViews } = hybridsOf()
  // A module `Clip` with a view `Player` gives `ViewManagerAdapter_Clip` and
  // `ViewManagerAdapter_Clip_Player`. A module without views gives no name, not even the short
  // one.
  const adapters = Object.entries(expoModules).flatMap(([name, { views }]) => {
    const own = Object.keys(views).map((view) => `ViewManagerAdapter_${name}_${view}`)
    return own.length ? [`ViewManagerAdapter_${name}`, ...own] : []
  })
  return {
    system,
    nativeModules: nativeModulesOf(system, libraries),
    expoModules,
    hybridObjects,
    views: [...current, ...old, ...adapters, ...hybridViews],
    oldViews: old,
    versions: {
      reactNative: versionOf('react-native'),
      expoModules: versionOf('expo-modules-core'),
      worklets: versionOf('react-native-worklets'),
      hybridObjects: versionOf('react-native-nitro-modules'),
    },
    manifest,
  }
}
