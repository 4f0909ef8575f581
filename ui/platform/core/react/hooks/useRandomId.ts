import { useState } from 'react';
import { randomString } from '../../text/stringUtils';

/** An id that stays the same while the component is mounted. */
export function useRandomId() {
  const [id] = useState(() => randomString(20));
  return id;
}
