import { createContext } from 'react';

/** The ids of the elements that label an item's checkbox. */
export const FatItemContext = createContext({ titleId: '', bodyId: '' });
