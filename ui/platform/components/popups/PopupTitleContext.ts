import { createContext } from 'react';

/** The id of a popup's title, to which the popup's `aria-labelledby` refers. */
export const PopupTitleContext = createContext<string | undefined>(undefined);
