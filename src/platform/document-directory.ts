import { File, Paths } from 'expo-file-system'

/** Files here go with the app; items of the secure storage may outlive it. */
export const fileExists = async (name: string): Promise<boolean> => new File(Paths.document, name).exists

export const createEmptyFile = async (name: string): Promise<void> => new File(Paths.document, name).create()
