import { useContext, useEffect, useState } from 'react';
import { DirtyScopeContext } from './DirtyScopeContext';
import type { DirtyStatePlugin } from './DirtyStatePlugin';
import { DirtyStateService } from './DirtyStateService';

/**
 * Lets the client ask before entries are lost that stand in no form of the library. `question` says which,
 * where others stay.
 */
export function useDirtyState(isDirty: boolean, question?: string) {
  const [plugin, setPlugin] = useState<DirtyStatePlugin>();
  const scope = useContext(DirtyScopeContext);
  useEffect(() => {
    const registered = DirtyStateService.registerPlugin({ scope, question });
    setPlugin(registered);
    return () => registered.unRegister();
  }, [scope, question]);
  useEffect(() => plugin?.setDirty(isDirty), [plugin, isDirty]);
}
