import { createContext } from 'react';
import { type DirtyScope, DirtyStateService } from './DirtyStateService';

/**
 * Where the components below report unsaved changes: to the popup around them, or else to the page. It is
 * `undefined` in dialogs, whose components report to the popup that opened last, or else to the page.
 */
export const DirtyScopeContext = createContext<DirtyScope | undefined>(DirtyStateService.pageScope);
