import { createContext } from 'react';
import { type DirtyScope, DirtyStateService } from './DirtyStateService';

/**
 * The scope of a place in the component tree: that of the popup around it, else the page's. Dialogs have
 * none, and so what registers there enters the latest.
 */
export const DirtyScopeContext = createContext<DirtyScope | undefined>(DirtyStateService.pageScope);
