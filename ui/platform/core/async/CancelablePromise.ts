type Executor<Value> = (
  resolve: (value: Value | PromiseLike<Value>) => void,
  reject: (reason?: unknown) => void,
) => unknown;

/**
 * A promise whose callbacks can be called off. What `then`, `catch` and `finally` return is a plain
 * promise: after a cancel it fulfils with nothing, whatever happened.
 */
export class CancelablePromise<Value> {
  private readonly inner: Promise<Value>;
  private cancelled = false;
  private onCancel: unknown;

  /** A function that the executor returns is called on `cancel`. */
  constructor(executor: Executor<Value>) {
    this.inner = new Promise((resolve, reject) => {
      this.onCancel = executor(resolve, reject);
    });
  }

  static fromPromise<Value>(promise: PromiseLike<Value>) {
    return new CancelablePromise<Value>((resolve, reject) => {
      promise.then(resolve, reject);
    });
  }

  // biome-ignore lint/suspicious/noThenProperty: the class is used like a promise.
  then<Result = Value>(
    onFulfilled?: (value: Value) => Result | PromiseLike<Result>,
    onRejected?: (reason: unknown) => Result | PromiseLike<Result>,
  ): Promise<Result | Value | undefined> {
    return this.inner.then(
      (value) => {
        if (this.cancelled) return undefined;
        return onFulfilled ? onFulfilled(value) : value;
      },
      (reason) => {
        if (this.cancelled) return undefined;
        if (onRejected) return onRejected(reason);
        throw reason;
      },
    );
  }

  catch<Result>(onRejected: (reason: unknown) => Result | PromiseLike<Result>) {
    return this.then<Result>(undefined, onRejected);
  }

  finally(onSettled: () => void) {
    return this.then().finally(() => {
      if (!this.cancelled) onSettled();
    });
  }

  /** Calls the function that the executor has returned, if any. No callback is called from now on. */
  cancel() {
    this.cancelled = true;
    if (typeof this.onCancel === 'function') this.onCancel();
  }

  /** The underlying promise, which settles even after a cancel. */
  toPromise() {
    return this.inner;
  }
}
