import { createContext } from 'react';

/** Whether a text is complete, so that what can't be read in it won't be read later either. */
export const IsWholeContext = createContext(false);
