import { createContext } from 'react';

/** Lets content notify its popover of a new size, so that the popover is placed again. */
export const PopoverContext = createContext({ onContentRerender() {} });
