import { useEffect, useState } from 'react';
import type { DirtyStatePlugin } from '../../../ui/platform/core/unsavedChanges/DirtyStatePlugin';
import { DirtyStateService } from '../../../ui/platform/core/unsavedChanges/DirtyStateService';

/** Lets the client ask before entries are lost that stand in no form of the library. */
export function useDirtyState(isDirty: boolean) {
  const [plugin, setPlugin] = useState<DirtyStatePlugin>();
  useEffect(() => {
    const registered = DirtyStateService.registerPlugin();
    setPlugin(registered);
    return () => registered.unRegister();
  }, []);
  useEffect(() => plugin?.setDirty(isDirty), [plugin, isDirty]);
}
