/*
 * Draws a hand holding a card towards four radio waves, inside a white pill on a dark square.
 */
import { markFrom } from './documents'

/**
 * Order matters: dark strokes 7 wide go under white fingers 4 wide, which leaves 1.5 of dark on
 * either side.
 */
export const ContactlessIcon = markFrom(
  '<svg width="78" height="78" viewBox="0 0 78 78" fill="none"><path fill="#000210" d="M0 0h78v78H0z"/><g stroke="#fff" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"><rect x="5" y="17" width="68" height="44" rx="22"/><path d="M17.14 34.93A10 10 0 0 1 17.14 43.07M23.01 31.02A17 17 0 0 1 23.01 46.98M28.35 26.28A24 24 0 0 1 28.35 51.72M33.08 20.78A31 31 0 0 1 33.08 57.22"/><rect x="45" y="26" width="13" height="26" rx="2.5"/><path stroke="#000210" stroke-width="7" d="M55 32.5h8M53.5 37.5h8M54 42.5h8M56 47.5h8"/><path stroke-width="4" d="M55 32.5h14M53.5 37.5h17M54 42.5h16M56 47.5h12"/></g><path fill="#fff" d="M63 31h7l2 8-2.5 10H63z"/></svg>',
  78,
)
