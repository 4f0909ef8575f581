import { createContext } from 'react';

/** Whether the fields of a report's parameters share one line, as they do in the report's header. */
export const OneLineContext = createContext(false);
