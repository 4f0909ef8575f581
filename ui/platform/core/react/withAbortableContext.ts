import { useEffect, useRef, useState } from 'react';
import { AbortableCollection } from '../http/AbortableCollection';
import { wrapper } from './wrapper';

/** Gives each mounted component its own collection of requests, which end with it. */
export const withAbortableContext = wrapper('WithAbortableContext', () => ({
  abortableContext: useAbortableContext(),
}));

function useAbortableContext() {
  const [requests] = useState(() => new AbortableCollection());
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      // A development remount comes back at once and keeps its requests.
      queueMicrotask(() => {
        if (!isMounted.current) requests.abortAll();
      });
    };
  }, [requests]);
  return requests;
}
