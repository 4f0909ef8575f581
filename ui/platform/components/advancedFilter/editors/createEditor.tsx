/*
 * Wraps a condition's controls so that they can reach it through useLeaf, and completes the
 * condition first if option lists are missing. The missing lists are requested, and an effect then
 * writes them into the condition through onChange, which renders the controls again with their
 * options.
 */
import { type ComponentType, useEffect } from 'react';
import type { ConditionEditorProps } from '../conditions/ConditionDescriptor';
import { fillLeaf, lacksLists, useConditionData } from '../conditions/conditionData';
import { findConditionKind } from '../conditions/conditionKinds';
import { DataFailure } from './DataFailure';
import { LeafContext } from './LeafContext';

/**
 * Creates a condition's editor from its controls, which access the condition through `useLeaf`. The editor
 * requests lists of options that the condition lacks.
 */
export function createEditor<Fields = object>(
  name: string,
  Controls: ComponentType<ConditionEditorProps & Fields & { hasFailed: boolean }>,
) {
  function Editor(props: ConditionEditorProps & Fields) {
    const { type, filterParamType, onChange } = props;
    const needs = findConditionKind(type)?.needs;
    const isAsking = needs && lacksLists(props, needs);
    // A hook has to be called at every render, so an undefined type is passed when there is
    // nothing to ask for.
    const { data, hasFailed, retry } = useConditionData(isAsking ? type : undefined, {
      code: needs?.isOfHost ? filterParamType : undefined,
      lists: needs?.lists ?? [],
    });
    useEffect(() => {
      if (!data || !needs) return;
      // The answer may arrive after the user has chosen another type; lists of the old type must
      // not get into the new condition.
      const fill = (leaf: Parameters<typeof fillLeaf>[0]) =>
        leaf.type === type ? fillLeaf(leaf, data, needs) : leaf;
      onChange(fill, { isAutomatic: true });
    }, [data, needs, type, onChange]);
    return (
      <LeafContext value={props}>
        <Controls {...props} hasFailed={hasFailed} />
        {hasFailed && <DataFailure onRetry={retry} />}
      </LeafContext>
    );
  }
  Editor.displayName = name;
  return Editor;
}
