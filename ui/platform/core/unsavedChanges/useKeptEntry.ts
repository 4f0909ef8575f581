import { useEffect } from 'react';
import { DirtyStateService } from './DirtyStateService';

/** Makes the browser ask before a reload loses input outside of pages and popups, such as in the chat. */
export function useKeptEntry(hasEntered: boolean) {
  useEffect(() => {
    if (!hasEntered) return undefined;
    const hasAny = () => true;
    DirtyStateService.keptEntries.add(hasAny);
    return () => void DirtyStateService.keptEntries.delete(hasAny);
  }, [hasEntered]);
}
