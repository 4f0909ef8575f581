/*
 * Checks how cancelling separates the callbacks from the underlying promise, and how
 * `asyncWrapper` turns a result or a thrown error into a promise.
 */
import { expect, test, vi } from 'vitest';
import { asyncWrapper } from './asyncWrapper';
import { CancelablePromise } from './CancelablePromise';

test('after a cancel no callback runs, but the promise itself settles', async () => {
  const callback = vi.fn();
  const { promise, resolve } = Promise.withResolvers<number>();
  const cancelable = CancelablePromise.fromPromise(promise);
  // These are attached before the cancel and the next one after it. The flag is read only when the
  // promise settles, so all three stay silent.
  const attached = [cancelable.then(callback), cancelable.finally(callback)];
  cancelable.cancel();
  attached.push(cancelable.then(callback, callback));
  resolve(5);
  await Promise.all(attached);
  expect(callback).not.toHaveBeenCalled();
  expect(await cancelable.toPromise()).toBe(5);
});

test('a cancelled failure reaches nobody, another reaches its handlers', async () => {
  const onCancel = vi.fn();
  const failing = () =>
    new CancelablePromise<number>((_resolve, reject) => {
      // The rejection happens at once, yet its handlers run only after the current code has
      // finished, so the `cancel` below still comes in time.
      reject(new Error('no'));
      return onCancel;
    });
  const cancelled = failing();
  const callback = vi.fn();
  const attached = cancelled.then(callback).catch(callback);
  cancelled.cancel();
  // Fulfils with `undefined` instead of throwing, because the cancelled `then` swallows the
  // reason.
  await attached;
  expect(callback).not.toHaveBeenCalled();
  expect(onCancel).toHaveBeenCalledTimes(1);
  cancelled.toPromise().catch(() => {});

  expect(await failing().catch((error) => String(error))).toBe('Error: no');
  await expect(failing().finally(callback)).rejects.toThrow('no');
  // `finally` has called back once and still passed the error on; the cancelled promise added no
  // call.
  expect(callback).toHaveBeenCalledTimes(1);
});

test('a plain call becomes a promise', async () => {
  const store = {
    value: 4,
    add(amount: number) {
      if (!amount) throw new Error('nothing to add');
      return this.value + amount;
    },
  };
  // Reaches 4 + 3 = 7 only if `store` is passed on as `this`.
  expect(await asyncWrapper(store, store.add, 3)).toBe(7);
  await expect(asyncWrapper(store, store.add, 0)).rejects.toThrow('nothing to add');

  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // @ts-expect-error: untyped callers get a warning.
  expect(asyncWrapper(store, undefined)).toBeUndefined();
  expect(warn).toHaveBeenCalledWith('asyncWrapper -> input variable "func" must be a function!');
});
