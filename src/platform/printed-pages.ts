import { printToFileAsync } from 'expo-print'

/** An iPhone takes the margins from here alone, Android from the document's page rule alone. */
const margins = { top: 24, right: 24, bottom: 24, left: 24 }

/** Lays an HTML document out as a PDF and gives the address of the file. */
export const printToPdf = async (html: string): Promise<string> => (await printToFileAsync({ html, margins })).uri
