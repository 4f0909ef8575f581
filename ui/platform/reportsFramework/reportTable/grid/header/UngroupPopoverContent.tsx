/*
 * Collects which group levels the user wants to drop and hands their names over in one go.
 * Clearing a checkbox changes just the local choice; the report hears of it when "Apply" calls
 * onUngroup and then closes the popover. The keyboard handler keeps the focus circling through the
 * enabled fields and buttons.
 */
import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { CheckBoxGroup } from '../../../../components/selection/CheckBoxGroup';
import type { ReportGroup } from '../../../../services/reports/reportViewRecords';
import { getGroupLabel } from '../../../model/columns/reportColumnUtils';
import type { ReportColumn } from '../../../model/reportRecords';
import '../texts';

interface UngroupPopoverContentProps {
  columns: readonly ReportColumn[];
  groups: readonly ReportGroup[];
  isGroupingAllowed?: boolean;
  /**
   * Receives the names of the levels to remove, not of those that remain.
   */
  onUngroup: (groupNames: readonly string[]) => void;
  /** Closes the popover, which passes this function in. */
  close?: (isFocusRestored?: boolean) => void;
  ref?: Ref<{ setInitialFocus: () => void }>;
}

const FOCUSABLE = 'input:not(:disabled), button:not(:disabled)';

/** A checkbox for each group level. "Apply" removes the levels whose checkboxes the user has cleared. */
export function UngroupPopoverContent({
  columns,
  groups,
  isGroupingAllowed = true,
  onUngroup,
  close,
  ref,
}: UngroupPopoverContentProps) {
  const root = useRef<HTMLDivElement>(null);
  // Stores the groups array along with the cleared names, and the two are compared by identity. A
  // choice made for an earlier array thus lapses during rendering, without an effect.
  const [choice, setChoice] = useState({ groups, removed: new Set<string>() });
  // When the groups change, all checkboxes are selected again.
  const removed = choice.groups === groups ? choice.removed : new Set<string>();
  // Queried anew at each use, because "Apply" is disabled until something is cleared and so joins
  // or leaves the stops.
  const listStops = () => [...(root.current?.querySelectorAll<HTMLElement>(FOCUSABLE) ?? [])];
  useImperativeHandle(ref, () => ({ setInitialFocus: () => listStops()[0]?.focus() }));

  const moveFocus = (event: KeyboardEvent) => {
    const stops = listStops();
    const place = stops.indexOf(event.target as HTMLElement);
    // With four stops, Tab on the last gives 4, and 4 % 4 is 0, the first. Shift+Tab on the first
    // gives -1, which at() reads as the last, as it does for End.
    const next = {
      Tab: place + (event.shiftKey ? -1 : 1),
      ArrowDown: place + 1,
      ArrowUp: place - 1,
      Home: 0,
      End: -1,
    }[event.key];
    // Other keys, such as the space bar, keep their usual effect.
    if (next === undefined) return;
    event.preventDefault();
    event.stopPropagation();
    stops.at(next % stops.length)?.focus();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: moves the focus between the checkboxes in it.
    <div ref={root} className="c-ungroup" onKeyDown={moveFocus}>
      {groups.map((group) => (
        <CheckBoxGroup
          key={group.name}
          groupName={group.name}
          groupLabel={localize('reports.groupOfLevel', [group.level + 1])}
          isHorizontalAlignment={false}
          options={[
            {
              name: group.name,
              label: getGroupLabel({ group, columns }),
              isVisible: true,
              isEnabled: isGroupingAllowed,
            },
          ]}
          groupValue={{ [group.name]: !removed.has(group.name) }}
          onChange={(value) => {
            // Works on a copy, so the set held in state isn't altered.
            const changed = new Set(removed);
            if (value[group.name]) changed.delete(group.name);
            else changed.add(group.name);
            setChoice({ groups, removed: changed });
          }}
        />
      ))}
      <div className="btns-container">
        <StyledButton
          label={localize('core.apply')}
          primary
          isFullWidth
          disabled={removed.size === 0 || !isGroupingAllowed}
          trackingId="594aafd5-8c88-4ed3-8ae4-34ee3cf4dc03"
          onClick={() => {
            // Names go out in the order they were cleared, not by level.
            onUngroup([...removed]);
            close?.(true);
          }}
        />
      </div>
    </div>
  );
}
