/*
 * Passes events of views to the handler that React registers through the renderer, by the instance
 * handle of the view's family. Events sent before that are dropped.
 */
import { enter } from './faults'
import { later } from './timers'
import type { ViewNode } from './view-tree'

type Handler = (instanceHandle: unknown, type: string, payload: object) => void

let handler: Handler = () => {}
export const handleViewEvents = (given: Handler) => void (handler = given)

/** What native code tells the app about one view. */
export const sendTo = ({ family }: ViewNode, type: string, payload: object = {}): void => void enter(() => handler(family.instanceHandle, type, payload))

/**
 * Waits for a later turn, so an event that arises during a commit does not break into it.
 */
export const sendSoon = (node: ViewNode, type: string, payload?: object) => void later(0, () => sendTo(node, type, payload))
