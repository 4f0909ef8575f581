interface QueriedPromise extends Promise<void> {
  isPending(): boolean;
}

function isQueried(promise: Promise<unknown>): promise is QueriedPromise {
  return 'isPending' in promise;
}

/** A promise that can be asked whether it is done. It fulfils even when the given one rejects. */
export function makeQueriedPromise(promise: Promise<unknown>): QueriedPromise {
  if (isQueried(promise)) return promise;
  let pending = true;
  const settle = () => {
    pending = false;
  };
  return Object.assign(promise.then(settle, settle), { isPending: () => pending });
}

/** Calls back around the rest of a promise that takes longer than `delay` ms, for loading states. */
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
