import { printToFileAsync } from 'expo-print'

/** Lays an HTML document out as a PDF and gives the address of the file. */
export const printToPdf = async (html: string): Promise<string> => (await printToFileAsync({ html })).uri
