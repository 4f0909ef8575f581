import { useContext, useEffect, useState } from 'react';
import { DirtyScopeContext } from './DirtyScopeContext';
import type { DirtyStatePlugin } from './DirtyStatePlugin';
import { DirtyStateService } from './DirtyStateService';

/**
 * For unsaved changes outside the library's forms: the user is asked before they are lost. `question`
 * replaces the dialog's text if nothing else is unsaved.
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
