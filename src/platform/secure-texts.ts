import { deleteItem, readItem, writeItem } from './secure-storage'

/** Texts by key on the device; the persisted stores keep their records here. */
export const secureStorage = {
  getItem: (key: string): Promise<string | null> => readItem(key),
  setItem: (key: string, value: string): Promise<void> => writeItem(key, value),
  removeItem: (key: string): Promise<void> => deleteItem(key),
}
