import { deleteItemAsync, getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY, type SecureStoreOptions } from 'expo-secure-store'

export type ItemOptions = SecureStoreOptions

/** For items that are readable only while the device is unlocked and never leave it. */
export const ONLY_WHILE_UNLOCKED: ItemOptions = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY }

export const readItem = (key: string, options?: ItemOptions): Promise<string | null> => getItemAsync(key, options)

export const writeItem = (key: string, value: string, options?: ItemOptions): Promise<void> => setItemAsync(key, value, options)

export const deleteItem = (key: string, options?: ItemOptions): Promise<void> => deleteItemAsync(key, options)
