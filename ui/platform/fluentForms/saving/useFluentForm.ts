import { useContext, useEffect, useMemo, useState } from 'react';
import { useEvent, useLazyRef } from '../../core/react/hooks/commonHooks';
import { DirtyScopeContext } from '../../core/unsavedChanges/DirtyScopeContext';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import type { FormNode } from '../../forms/pageModel';
import { createFormOperations } from './createFormOperations';

interface FluentFormOptions {
  /** The client asks before the form's changes are lost. */
  isCheckDirtyState?: boolean;
  /** Closes what the form stands in. */
  close?: () => void;
  /** Makes the first tree. Another function makes the form anew, so give it one that stays the same. */
  fluentFormModelBuilderFn?: () => FormNode;
}

/**
 * Keeps the tree of a form for the component that owns it, and what can be done with it. Until the first
 * tree is there, `fluentFormModel` is absent.
 */
export function useFluentForm({
  isCheckDirtyState = false,
  close,
  fluentFormModelBuilderFn,
}: FluentFormOptions = {}) {
  const [fluentFormModel, draw] = useState<FormNode>();
  const getOptions = useEvent(() => ({ isCheckDirtyState, close }));
  const { operations, setPlugin } = useLazyRef(() =>
    createFormOperations({ draw, getOptions }),
  ).current;

  const scope = useContext(DirtyScopeContext);
  useEffect(() => {
    if (!isCheckDirtyState) return undefined;
    const plugin = DirtyStateService.registerPlugin({ scope });
    setPlugin(plugin);
    return () => {
      setPlugin();
      plugin.unRegister();
    };
  }, [isCheckDirtyState, scope, setPlugin]);

  useEffect(() => {
    if (fluentFormModelBuilderFn) operations.initFluentFormModel(fluentFormModelBuilderFn());
  }, [fluentFormModelBuilderFn, operations]);

  return useMemo(() => ({ fluentFormModel, ...operations }), [fluentFormModel, operations]);
}
