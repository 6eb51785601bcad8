import { create } from 'zustand'

type ReferralState = {
  /** The access code with which the person joined just now. */
  attributedCode: string | null
  setAttributedCode: (code: string | null) => void
}

export const useReferralStore = create<ReferralState>()((set) => ({
  attributedCode: null,
  setAttributedCode: (attributedCode) => set({ attributedCode }),
}))
