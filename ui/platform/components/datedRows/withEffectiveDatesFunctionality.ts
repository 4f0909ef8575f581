import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { getTodayDate } from '../../core/dates/calendarUtils';
import { getActiveElement } from '../../core/dom/domUtils';
import { findFocusableItems } from '../../core/dom/focusableItems';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useRowChanges } from '../../core/react/hooks/useRowChanges';
import { wrapper } from '../../core/react/wrapper';
import {
  EFFECTIVE_DATED_TYPE,
  type EffectiveDatedRow,
  type EffectiveDatedType,
} from './EffectiveDatedRow';
import './texts';

interface NewRowOptions {
  effectiveDatedType?: EffectiveDatedType;
  /** Whether the latest rows come first. */
  isDescending?: boolean;
  /** Fields of each new row. They replace those that are copied from the row beside it. */
  initialValues?: object;
}

export interface EffectiveDatesProps extends NewRowOptions {
  /** The rows. Some pages pass them as `items`. */
  value?: readonly EffectiveDatedRow[] | null;
  items?: readonly EffectiveDatedRow[] | null;
  /** Receives a new list, in which unchanged rows are the same objects. */
  onChange: (rows: readonly EffectiveDatedRow[]) => void;
}

const NONE: readonly EffectiveDatedRow[] = [];

/** A new row is a copy of the row beside it. */
export function buildNewRow(
  rows: readonly EffectiveDatedRow[],
  { effectiveDatedType, isDescending, initialValues }: NewRowOptions,
): EffectiveDatedRow {
  const beside = isDescending ? rows[0] : rows.at(-1);
  const today = getTodayDate();
  const isRange = effectiveDatedType === EFFECTIVE_DATED_TYPE.DATE_RANGE;
  return {
    ...beside,
    date_from: beside?.date_from || today,
    ...(isRange && { date_to: beside?.date_to || today, isDeleteDisabled: false }),
    isDisabled: false,
    ...initialValues,
  };
}

function useEffectiveDates({ value, items = value, onChange, ...options }: EffectiveDatesProps) {
  const rows = items ?? NONE;
  const { rowKeys, getNewest, splice, update } = useRowChanges(rows, onChange);
  const [screenReaderAlert, setAlert] = useState('');
  // Screen readers ignore an unchanged text, so a repeated one gets an additional space.
  const announce = (text: string) => setAlert((old) => (old === text ? `${text}\u00a0` : text));
  const { moveFocus, ...refs } = useFocusedRow(rowKeys);

  const onAddItem = useEvent(() => {
    const newest = getNewest();
    const index = options.isDescending ? 0 : newest.length;
    moveFocus(index);
    splice(index, 0, buildNewRow(newest, options));
    announce(localize('core.rowAdded'));
  });
  const onDateChange = useEvent(
    (date: string, index: number, field: 'date_from' | 'date_to' = 'date_from') =>
      update(index, (row) => ({ ...row, [field]: date })),
  );
  return {
    rows,
    rowKeys,
    /** Props for the layout around the rows, such as `EffectiveDatedGroupLayout`. */
    frame: { ...refs, onAddClick: onAddItem, alert: screenReaderAlert },
    onDateChange,
    onComponentChange: useEvent((id: unknown, index: number) =>
      update(index, (row) => ({ ...row, id })),
    ),
    onDeleteItem: useEvent((index: number) => {
      moveFocus(index);
      splice(index, 1);
      announce(localize('core.rowDeleted', { ROW_NUMBER: index + 1 }));
    }),
  };
}

/** Props that `withEffectiveDatesFunctionality` passes to an editor of dated rows. */
export type EffectiveDatesHandlers = ReturnType<typeof useEffectiveDates>;

/** Passes functions to an editor of dated rows that add, change and delete rows. */
export const withEffectiveDatesFunctionality = () =>
  wrapper('withEffectiveDatesFunctionality', useEffectiveDates);

/** A new row takes the focus, and so does the one that follows a deleted row; after the last, the add button. */
function useFocusedRow(rowKeys: readonly string[]) {
  const groupRef = useRef<HTMLDivElement>(null);
  const addButtonRef = useRef<HTMLButtonElement>(null);
  const place = useRef<number>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: new keys mean that rows were added or deleted.
  useEffect(() => {
    const { current: index } = place;
    place.current = undefined;
    const focused = getActiveElement();
    // Moves the focus only if it hasn't left this group, since the rows may change late.
    const isHere = focused === document.body || groupRef.current?.contains(focused);
    if (index === undefined || !isHere) return;
    const row = groupRef.current?.querySelectorAll('[data-row]')[index];
    (findFocusableItems(row)[0] ?? addButtonRef.current)?.focus();
  }, [rowKeys]);
  const moveFocus = (index: number) => {
    place.current = index;
  };
  return { groupRef, addButtonRef, moveFocus };
}
