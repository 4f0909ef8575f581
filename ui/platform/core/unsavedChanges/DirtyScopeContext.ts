import { createContext } from 'react';
import { type DirtyScope, DirtyStateService } from './DirtyStateService';

/**
 * The scope for unsaved changes of the components below: that of the popup around them, else the page's. It
 * is `undefined` in dialogs, whose components join the latest scope.
 */
export const DirtyScopeContext = createContext<DirtyScope | undefined>(DirtyStateService.pageScope);
