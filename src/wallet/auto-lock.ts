type Run = <T>(run: () => Promise<T>) => Promise<T>

let hold: Run = (run) => run()

/** Start-up hands over what keeps the app from locking itself behind a prompt of the system. */
export function connectAutoLock(withoutAutoLock: Run): void {
  hold = withoutAutoLock
}

export const withoutAutoLock: Run = (run) => hold(run)
