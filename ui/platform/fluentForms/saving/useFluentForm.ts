import { useContext, useEffect, useMemo, useState } from 'react';
import { useEvent, useLazyRef } from '../../core/react/hooks/commonHooks';
import { DirtyScopeContext } from '../../core/unsavedChanges/DirtyScopeContext';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import type { FormNode } from '../../forms/pageModel';
import { createFormOperations } from './createFormOperations';

interface FluentFormOptions {
  /** Whether the user is asked before unsaved changes of the form are lost. */
  isCheckDirtyState?: boolean;
  close?: () => void;
  /** Creates the form's first tree. Pass the same function each time: a new one creates a new form. */
  fluentFormModelBuilderFn?: () => FormNode;
}

/**
 * Stores the tree of a form for the component that renders it, and returns operations for the form. Until the
 * first tree is created, `fluentFormModel` is `undefined`.
 */
export function useFluentForm({
  isCheckDirtyState = false,
  close,
  fluentFormModelBuilderFn,
}: FluentFormOptions = {}) {
  const [fluentFormModel, render] = useState<FormNode>();
  const getOptions = useEvent(() => ({ isCheckDirtyState, close }));
  const { operations, setPlugin } = useLazyRef(() =>
    createFormOperations({ render, getOptions }),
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
