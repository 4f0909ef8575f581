/*
 * Shows a list of options as boxes or switches and keeps their ticks consistent with the locks
 * between them. The stored parameters are settled at every render, and the settled ones decide
 * what is ticked and what is disabled.
 */
import { useEffect } from 'react';
import { ContextInfoWithTooltip } from '../../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { Toggle2 } from '../../../../components/selection/Toggle2';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { readText, writeFlag } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import {
  type CheckedItem,
  isToggleItemType,
  readCheckedItems,
  settleItems,
} from './checkedOptions';

/** Boxes and switches, some of which lock others. */
export function CheckedOptionsSelector({ options, parameters, onChange }: SelectorProps) {
  const items = readCheckedItems(options);
  const settled = settleItems(items, parameters);
  const report = useEvent(() => onChange(settled.parameters));
  // What would run and what stands here must be the same.
  useEffect(() => {
    // Reports only if settling removed a tick. The reported parameters lose nothing when settled
    // again, so this does not repeat endlessly.
    if (settled.hasLostTick) report();
  }, [settled.hasLostTick, report]);

  // Starts from the settled parameters, so that a removed tick does not return, and settles again
  // because the new value may lock or unlock other items.
  const change = (id: CheckedItem['id'], isOn: boolean) =>
    onChange(settleItems(items, { ...settled.parameters, [id]: writeFlag(isOn) }).parameters);
  return (
    <div className="c-selector-editor__boxes">
      {items.map((item) => {
        const shared = {
          name: String(item.id),
          label: item.label,
          checked: readText(settled.parameters[item.id]) === '1',
          disabled: settled.isLocked(item),
          onChange: (isOn: boolean) => change(item.id, isOn),
        };
        if (isToggleItemType(item.type)) {
          return <Toggle2 key={item.id} {...shared} labelPos="right" />;
        }
        const box = <CheckBox key={item.id} {...shared} />;
        // The tooltip wraps the box and then carries the key, as it is the outer element of the
        // list.
        if (!item.tooltipRequired) return box;
        return (
          <ContextInfoWithTooltip
            key={item.id}
            text={item.tooltipText}
            styleModifications={{ isCenterAlignItems: true }}
          >
            {box}
          </ContextInfoWithTooltip>
        );
      })}
    </div>
  );
}
