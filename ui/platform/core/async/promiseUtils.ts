interface QueriedPromise extends Promise<void> {
  isPending(): boolean;
}

function isQueried(promise: Promise<unknown>): promise is QueriedPromise {
  return 'isPending' in promise;
}

/** A promise with `isPending()`, which fulfils even when the given promise rejects. */
export function makeQueriedPromise(promise: Promise<unknown>): QueriedPromise {
  if (isQueried(promise)) return promise;
  let pending = true;
  const settle = () => {
    pending = false;
  };
  return Object.assign(promise.then(settle, settle), { isPending: () => pending });
}

/** For loading states: calls back if the promise is pending after `delay` ms, and then as it settles. */
export function delayPromiseTask({
  promise,
  beforeCallback,
  afterCallback,
  delay = 0,
}: {
  promise: Promise<unknown>;
  beforeCallback: () => void;
  afterCallback: () => void;
  delay?: number;
}) {
  const queried = makeQueriedPromise(promise);
  const timer = setTimeout(() => {
    if (!queried.isPending()) return;
    beforeCallback();
    queried.then(afterCallback);
  }, delay);
  return { clear: () => clearTimeout(timer) };
}
