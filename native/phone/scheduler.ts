/*
 * Plays the native scheduler from which React gets its turns. A scheduled callback becomes a task
 * with a due time; `workOn` asks the host for a turn, runs the most urgent task and asks again
 * while tasks are left. With one task per turn, timers can run in between.
 */
import { enter } from './faults'
import { offerGlobal } from './global-names'
import { host } from './host'

type Callback = (isLate: boolean) => unknown
type Task = { callback: Callback | null; due: number }

/** How long a task of each of React's priorities may wait. */
const PATIENCE_MS: Record<number, number> = { 1: -1, 2: 250, 3: 5000, 4: 10_000, 5: 1_073_741_823 }

const tasks: Task[] = []
/**
 * Keeps a single turn pending at the host, however many tasks come in.
 */
let isAwaited = false

function workOn(): void {
  if (isAwaited || !tasks.length) return
  isAwaited = true
  host.later(() => {
    isAwaited = false
    // At time 1000, priority 3 is due at 6000 and priority 2 at 1250, which therefore runs first.
    // Equal ones keep their order, as the sort is stable.
    tasks.sort((one, other) => one.due - other.due)
    const task = tasks.shift()
    const callback = task?.callback
    // A cancelled task is still in the list, without a callback, and is dropped here.
    if (task && callback) {
      task.callback = null
      const rest = enter(() => callback(host.now() >= task.due))
      // A returned function is the rest of the work: the task goes back with its old due time.
      if (typeof rest === 'function') {
        task.callback = rest as Callback
        tasks.unshift(task)
      }
    }
    workOn()
  }, 0)
}

/** React's scheduler lies in native code: one task after the other, by priority. */
export function installScheduler(): void {
  offerGlobal('nativeRuntimeScheduler', {
    unstable_scheduleCallback(priority: number, callback: Callback): Task {
      const task = { callback, due: host.now() + PATIENCE_MS[priority]! }
      tasks.push(task)
      workOn()
      return task
    },
    unstable_cancelCallback: (task: Task) => void (task.callback = null),
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: () => host.now(),
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  })
}
