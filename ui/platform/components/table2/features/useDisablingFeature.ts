/*
 * Adds a column of row toggles and turns each switch into a new list of disabled refs for
 * `onDisable`. The hook holds the caches and the handler between renderings and returns a plain
 * function from table parts to table parts. A toggle calls `turn`, which works out the next list
 * from the newest one. After a rendering the `disabled` prop replaces that list, so a change lasts
 * only if the owner passes it back.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { RowToggle } from '../cells/rowControls';
import type { GridTableProps } from '../gridTableTypes';
import { addControlColumn } from './addControlColumn';
import { choose, type ItemRef, isCovered, listAllRefs, toRefKeys } from './itemRefs';
import type { TableFeature } from './TableFeature';
import { useKeep } from './useKeep';
import { useNewest } from './useNewest';
import '../texts';

const KEY = Symbol('disabling');
const NONE: readonly ItemRef[] = [];

/** Puts a switch in front of each row, which disables and enables the fields in the row. */
export function useDisablingFeature({
  config: { disabling } = {},
  disabled = NONE,
  onDisable,
}: GridTableProps): TableFeature {
  const [keep, keepLists] = [useKeep(), useKeep()];
  const keys = useMemo(() => toRefKeys(disabled), [disabled]);
  const change = useNewest(disabled);
  const isForced = disabling?.isForcedState;
  // A toggle that is on means "not in `disabled`", so `isOn` is negated here, as the state is in
  // `getSwitch`.
  const turn = useEvent((isOn: boolean, refs: readonly ItemRef[]) =>
    change(
      (newest) => choose(newest, refs, !isOn, isForced),
      (next) => onDisable?.([...next]),
    ),
  );

  return (parts) => {
    if (!disabling) return parts;
    const getSwitch = (refs: readonly ItemRef[], label?: string) => ({
      Component: RowToggle,
      componentProps: {
        isOn: !isCovered(refs, keys, isForced),
        isDisabled: refs.every((ref) => isForced?.(ref)),
        refs,
        label,
        onChange: turn,
      },
    });
    const all = listAllRefs(parts.body);
    // The refs are their own cache inputs: the header gets the earlier array again as long as the
    // columns and all refs are the same objects.
    const allRefs = keepLists(parts.columns, all, () => all);
    return addControlColumn(parts, {
      key: KEY,
      keep,
      isFrozen: disabling.isFrozenColumn,
      head: disabling.hasHeaderControl ? getSwitch(allRefs, localize('core.allRows')) : undefined,
      // A row without refs falls back to `NONE`, for which `every` is true, so it gets no toggle
      // either.
      getControl: ({ refs = NONE, isGroup }) =>
        // A row whose state is fixed has no toggle, unless it is a group's row.
        isGroup || !refs.every((ref) => isForced?.(ref)) ? getSwitch(refs) : undefined,
    });
  };
}
