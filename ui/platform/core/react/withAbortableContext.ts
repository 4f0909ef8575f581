import { useEffect, useRef, useState } from 'react';
import { AbortableCollection } from '../http/AbortableCollection';
import { wrapper } from './wrapper';

/** Gives each component its own collection of requests, which are aborted when it unmounts. */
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
      // Aborts later, since a component that is mounted again at once must keep its requests.
      queueMicrotask(() => {
        if (!isMounted.current) requests.abortAll();
      });
    };
  }, [requests]);
  return requests;
}
