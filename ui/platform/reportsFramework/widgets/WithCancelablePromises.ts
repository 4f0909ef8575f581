/*
 * Wraps promises so that their outcome depends on whether the component is still mounted when they
 * settle, not when they were registered.
 */
import { useEffect, useState } from 'react';
import { wrapper } from '../../core/react/wrapper';

/** Gives a component promises that reject with `{ isCanceled: true }` after it has unmounted. */
export const WithCancelablePromises = wrapper('WithCancelablePromises', () => {
  const [owner] = useState(createOwner);
  useEffect(() => {
    // Strict Mode runs the cleanup and then the effect again; without this line the owner would
    // stay gone.
    owner.isGone = false;
    return () => {
      owner.isGone = true;
    };
  }, [owner]);
  return { registerCancelablePromise: owner.registerCancelablePromise };
});

function createOwner() {
  const owner = {
    isGone: false,
    registerCancelablePromise<Value>(promise: PromiseLike<Value>) {
      const checkOwner = () => {
        if (owner.isGone) throw { isCanceled: true };
      };
      return Promise.resolve(promise).then(
        (value) => {
          checkOwner();
          return value;
        },
        (error) => {
          checkOwner();
          throw error;
        },
      );
    },
  };
  return owner;
}
