/*
 * Marks the selected rows and lets the user change the selection, either by clicking rows or
 * through an added column of checkboxes or radio buttons. Row clicks, row controls and the header
 * checkbox all end in `select`, which derives the new list from the newest one and reports it to
 * `onSelect`. The `selected` prop then supplies the state from which the rows are marked again.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { RowCheckBox, RowRadioButton } from '../cells/rowControls';
import type { GridTableProps } from '../gridTableTypes';
import { addControlColumn } from './addControlColumn';
import { choose, type ItemRef, isCovered, listAllRefs, toRefKeys } from './itemRefs';
import type { TableFeature } from './TableFeature';
import { useKeep } from './useKeep';
import { useNewest } from './useNewest';
import '../../table/texts';

const KEY = Symbol('selection');
const NONE: readonly ItemRef[] = [];

/** Lets the user select one or several rows, by a control in front of each row or by a click on it. */
export function useSelectionFeature({
  config: { selection } = {},
  selected = NONE,
  onSelect,
}: GridTableProps): TableFeature {
  // A cache holds one result for each source object, so the control column gets a cache apart from
  // the one for rows and header refs.
  const [keep, keepControls] = [useKeep(), useKeep()];
  const keys = useMemo(() => toRefKeys(selected), [selected]);
  const change = useNewest(selected);
  const { mode, control, isForcedState: isForced } = selection ?? {};
  // A missing `mode` counts as single.
  const isSingle = mode !== 'multiple';

  const select = useEvent((isOn: boolean, refs: readonly ItemRef[]) =>
    change(
      (newest) => {
        // In single mode the new refs replace the old selection, and switching off empties it.
        // Forced states aren't consulted here: `getState` disables the controls instead.
        if (isSingle) return isOn ? refs : NONE;
        return choose(newest, refs, isOn, isForced);
      },
      (next) => onSelect?.([...next]),
    ),
  );

  return (parts) => {
    if (!selection) return parts;
    // If the one selected row is forced, all rows are disabled, since choosing another would
    // unselect it.
    const isChoiceFixed = isSingle && selected[0] && isForced?.(selected[0]);
    const getState = (refs: readonly ItemRef[]) => ({
      isOn: isCovered(refs, keys, isForced),
      isDisabled: Boolean(isChoiceFixed || refs.every((ref) => isForced?.(ref))),
    });

    const body = parts.body.map((row) => {
      const { refs } = row;
      // Skips a group if only one row can be selected, since a group selects all its rows at once.
      if (!refs || (isSingle && row.isGroup)) return row;
      const { isOn: isSelected, isDisabled } = getState(refs);
      // The inputs are the state that the new row is made from. `onClick` holds `isSelected`, so a
      // cached handler must not outlive a change of it.
      return keep(row, [isSelected, isDisabled, Boolean(control)], () => ({
        ...row,
        isSelected,
        isStop: !isDisabled && (isSingle || !control),
        onClick: isDisabled || control ? undefined : () => select(!isSelected, refs),
      }));
    });
    if (!control) return { ...parts, body };

    const all = listAllRefs(parts.body);
    const hasHead = control.hasHeaderControl && !isSingle;
    // With three rows and none forced, one selected row gives `isOn` false and `isPartial` true;
    // three give `isOn` true and `isPartial` false.
    const head = {
      ...getState(all),
      isPartial:
        !isCovered(all, keys, isForced) && all.some((ref) => isCovered([ref], keys, isForced)),
      refs: keep(parts.columns, all, () => all),
      onChange: select,
      label: localize('core.selectAllRows'),
    };
    return addControlColumn(
      { ...parts, body },
      {
        key: KEY,
        keep: keepControls,
        isFrozen: control.isFrozenColumn,
        head: hasHead ? { Component: RowCheckBox, componentProps: head } : undefined,
        getControl({ refs = NONE, isGroup }) {
          if (isSingle && isGroup) return undefined;
          const componentProps = { ...getState(refs), refs, onChange: select };
          return { Component: isSingle ? RowRadioButton : RowCheckBox, componentProps };
        },
      },
    );
  };
}
