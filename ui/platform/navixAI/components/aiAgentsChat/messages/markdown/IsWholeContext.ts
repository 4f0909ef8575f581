import { createContext } from 'react';

/** Whether a text is complete. If so, a code block that can't be read shows an error, not a skeleton. */
export const IsWholeContext = createContext(false);
