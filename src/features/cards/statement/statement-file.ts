import { queryOptions } from '@tanstack/react-query'
import { downloadCardStatement } from '@/api'
import { queryClient } from '@/api/query-client'
import { currentSession } from '@/api/session-counter'
import { isCached } from '@/platform/cached-files'
import { canShareFiles, shareFile } from '@/platform/shared-files'
import { deletePersonalFiles, personalFile } from '@/session'
import { calendarMonthOf, periodCalendarMonth, type CalendarMonth, type StatementPeriod } from './statement-period'

async function saveStatement({ year, month }: CalendarMonth): Promise<string> {
  const session = currentSession()
  const file = personalFile('statement', `${year}_${String(month).padStart(2, '0')}`)
  await downloadCardStatement(year, month, file).finally(() => {
    // Some phones keep the part that has come when a download is cut off.
    if (session !== currentSession()) deletePersonalFiles()
  })
  return file
}

/** The address of the file of that month, or of the month in which another period begins. */
export function statementQueryOptions(period: StatementPeriod) {
  const month = periodCalendarMonth(period) ?? calendarMonthOf(period.from)
  return queryOptions({
    queryKey: ['cards', 'statement', month.year, month.month],
    queryFn: () => saveStatement(month),
    staleTime: Infinity,
    gcTime: Infinity,
    retry: false,
    retryOnMount: true,
    refetchInterval: false,
  })
}

/** Done once the system's sheet has gone. The system may have deleted the file since it was saved. */
export async function shareStatement(period: StatementPeriod, saved: string, dialogTitle: string): Promise<void> {
  if (!(await canShareFiles())) throw new Error('This device cannot share files')
  const file = isCached(saved) ? saved : await queryClient.fetchQuery({ ...statementQueryOptions(period), staleTime: 0 })
  await shareFile(file, { mimeType: 'application/pdf', UTI: 'com.adobe.pdf', dialogTitle })
}
