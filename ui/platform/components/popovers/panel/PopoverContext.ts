import { createContext } from 'react';

/** Through it, content whose size has changed asks its popover for a new place. */
export const PopoverContext = createContext({ onContentRerender() {} });
