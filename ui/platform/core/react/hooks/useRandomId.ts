import { useState } from 'react';
import { randomString } from '../../text/stringUtils';

/** An id for the component's life. */
export function useRandomId() {
  const [id] = useState(() => randomString(20));
  return id;
}
