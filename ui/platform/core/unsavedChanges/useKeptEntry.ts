import { useEffect } from 'react';
import { DirtyStateService } from './DirtyStateService';

/** Lets people be asked before a reload takes along what they have entered beside the pages. */
export function useKeptEntry(hasEntered: boolean) {
  useEffect(() => {
    if (!hasEntered) return undefined;
    const hasAny = () => true;
    DirtyStateService.keptEntries.add(hasAny);
    return () => void DirtyStateService.keptEntries.delete(hasAny);
  }, [hasEntered]);
}
