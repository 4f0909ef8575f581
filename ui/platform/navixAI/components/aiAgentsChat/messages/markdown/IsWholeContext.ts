import { createContext } from 'react';

/** Whether an agent's text is complete. An unreadable code block then shows an error, no skeleton. */
export const IsWholeContext = createContext(false);
