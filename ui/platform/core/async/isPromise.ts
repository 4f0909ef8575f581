/**
 * Goes by the `then` method alone, so a `CancelablePromise` passes too.
 */
export function isPromise(value: unknown): value is PromiseLike<unknown> {
  return typeof (value as PromiseLike<unknown> | undefined)?.then === 'function';
}
