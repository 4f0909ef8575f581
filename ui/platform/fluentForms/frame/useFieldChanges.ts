import { useEffect, useLayoutEffect, useMemo, useReducer, useRef } from 'react';
import { useEvent, useLazyRef } from '../../core/react/hooks/commonHooks';
import { FieldChangeQueue, type FieldUpdate } from '../../forms/FieldChangeQueue';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import { readFieldValue } from '../../forms/readFieldValue';

/** Lets a form apply a field's change to its latest data, even if the field shows older data. */
export interface FieldChange {
  from: FieldNode;
  update: FieldUpdate;
}

export type ChangeFieldModel = (
  newFieldModel: FieldNode,
  config?: OnChangeConfig,
  change?: FieldChange,
) => void;

/**
 * Stores a field's changes until its parent component has rendered them. Only one change at a time is
 * reported to the parent; those made meanwhile follow together. The field shows all changes at once, however
 * late the parent renders.
 */
export function useFieldChanges(fieldModel: FieldNode, onChangeFieldModel?: ChangeFieldModel) {
  const queue = useLazyRef(() => new FieldChangeQueue()).current;
  /** The last reported change, which is pending until the form passes the changed field back. */
  const reported = useRef<FieldChange>(undefined);
  const [changeCount, rerender] = useReducer((count: number) => count + 1, 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `changeCount` changes with the queue's content.
  const shownModel = useMemo(() => {
    const { from, update } = reported.current ?? {};
    const newest = queue.apply(update && from === fieldModel ? update(fieldModel) : fieldModel);
    const value = readFieldValue(newest);
    return value === newest.value ? newest : { ...newest, value };
  }, [fieldModel, queue, changeCount]);

  const send = () => {
    if (queue.getIsQueueEmpty()) return;
    const { update, config } = queue.takeAll();
    const next = update(fieldModel);
    if (next === fieldModel) return;
    reported.current = { from: fieldModel, update };
    onChangeFieldModel?.(next, config, reported.current);
  };
  const sendInTurn = useEvent(() => {
    if (reported.current?.from !== fieldModel) send();
  });
  const sendRest = useEvent(send);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new node means that the host has rendered the pending report.
  useLayoutEffect(sendInTurn, [fieldModel]);
  // Reports the remaining changes when the field unmounts, once the form has rendered its latest data.
  useEffect(() => sendRest, [sendRest]);

  /** Applies a change to the latest state of the field, and not to the rendered one. */
  const updateField = useEvent(
    (update: (field: FieldModel) => FieldModel, config?: OnChangeConfig) => {
      queue.enqueue((node) => update(new FieldModel(node)).toPlainObject(), config);
      sendInTurn();
      rerender();
    },
  );
  return { shownModel, updateField };
}
