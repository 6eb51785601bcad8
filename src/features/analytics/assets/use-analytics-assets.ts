/*
 * Gives the supported tokens as analytics assets, converted again only when the data changes.
 */
import { useMemo } from 'react'
import { useSupportedTokens } from '@/api'
import { supportedTokenToAnalyticsAsset, type AnalyticsAsset } from './analytics-assets'

/**
 * One shared list, so that the result keeps its identity until data arrives.
 */
const NONE: AnalyticsAsset[] = []

export function useAnalyticsAssets(): AnalyticsAsset[] {
  const { data } = useSupportedTokens()
  return useMemo(() => data?.map(supportedTokenToAnalyticsAsset) ?? NONE, [data])
}
