import { createContext } from 'react';

/** The id of the element that names the popup: the frame refers to it, and its header bears it. */
export const PopupTitleContext = createContext<string | undefined>(undefined);
