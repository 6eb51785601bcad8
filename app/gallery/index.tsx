/*
 * Keeps the open gallery page in the address: opening one sets the parameter, which comes back as
 * the prop.
 */
import { useLocalSearchParams, useRouter } from 'expo-router'
import { Gallery } from '@/features/gallery'

export default function GalleryRoute() {
  const router = useRouter()
  const { page } = useLocalSearchParams<{ page?: string }>()
  return <Gallery page={page} onOpen={(next) => router.setParams({ page: next })} />
}
