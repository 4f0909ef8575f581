import { createContext } from 'react';

/** The ids by which an item's check box is named. */
export const FatItemContext = createContext({ titleId: '', bodyId: '' });
