import { useCallback, useState } from 'react'

/** Every opening shows the whole list. Until then the last search stays, or the list would jump while the drawer leaves. */
export function useDrawerSearch() {
  const [open, setOpen] = useState(false)
  const [search, setSearch] = useState('')
  const changeOpen = useCallback((next: boolean) => {
    if (next) setSearch('')
    setOpen(next)
  }, [])
  return { open, changeOpen, search, setSearch, query: search.trim() }
}
