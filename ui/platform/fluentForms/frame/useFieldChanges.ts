import { useEffect, useLayoutEffect, useMemo, useReducer, useRef } from 'react';
import { useEvent, useLazyRef } from '../../core/react/hooks/commonHooks';
import { FieldChangeQueue, type FieldUpdate } from '../../forms/FieldChangeQueue';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import { readFieldValue } from '../../forms/readFieldValue';

/** What a form needs to put a change into a newer tree than the one that the field was drawn from. */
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
 * Holds the changes of a field until its host has drawn them. One report at a time is on its way; what
 * comes meanwhile follows together. The field shows all of it at once, however late the host is.
 */
export function useFieldChanges(fieldModel: FieldNode, onChangeFieldModel?: ChangeFieldModel) {
  const queue = useLazyRef(() => new FieldChangeQueue()).current;
  /** The report on its way. It has arrived when another node is drawn. */
  const reported = useRef<FieldChange>(undefined);
  const [changeCount, redraw] = useReducer((count: number) => count + 1, 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: with the count, the queue is another one.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: another node is what it waits for.
  useLayoutEffect(sendInTurn, [fieldModel]);
  // The form knows by then without which fields it was drawn.
  useEffect(() => sendRest, [sendRest]);

  /** Changes the field as it will be by then, and not as it was drawn. */
  const updateField = useEvent(
    (update: (field: FieldModel) => FieldModel, config?: OnChangeConfig) => {
      queue.enqueue((node) => update(new FieldModel(node)).toPlainObject(), config);
      sendInTurn();
      redraw();
    },
  );
  return { shownModel, updateField };
}
