/*
 * Finds table settings that contradict each other, replaces them in copies, and reports each
 * problem as a key. The two repair functions are pure and only return keys, which
 * `logMisconfigurations` turns into console messages. `useFixedConfig` ties them together: columns
 * are repaired first, then the grouping is checked against the result, and logging follows in
 * effects.
 */
import { useEffect, useMemo } from 'react';
import type { TableColumn, TableGrouping } from './TableColumn';

type LogFunction = 'error' | 'warn';
interface Misconfiguration {
  logFn: LogFunction;
  message: { issue: string; proposal: string; action: string };
}

/** Settings of a table's columns that don't work together, with the messages for the console. */
export const TABLE_MISCONFIGURATIONS = {
  isWidthByContent: {
    logFn: 'error',
    message: {
      issue: '"isWidthByContent" cannot be applied for all the columns in mobile or in desktop.',
      proposal: 'Please, reconfigure the "isWidthByContent" for the table columns.',
      action: 'The "isWidthByContent" has been dropped for all the columns.',
    },
  },
  isGroupCellTotals: {
    logFn: 'error',
    message: {
      issue: '"isGroupCellTotals" should be set if "groupCellRender" property is applied.',
      proposal: 'Please, set "isGroupCellTotals" in columns config.',
      action: 'The "isGroupCellTotals" was set to "true".',
    },
  },
  isGroupCellRenderWithRenderAction: {
    logFn: 'error',
    message: {
      issue:
        'If "groupCellRender" in grouping settings is applied than "renderActions" property will not work.',
      proposal: 'Please, render actions using groupCellRender property.',
      action: 'The "renderActions" has been dropped for all the columns.',
    },
  },
} satisfies Record<string, Misconfiguration>;

/**
 * Only a missing flag counts. An explicit `false` is a boolean and is left alone.
 */
const isMissingTotalsFlag = ({ groupCellRender, isGroupCellTotals }: TableColumn) =>
  typeof groupCellRender === 'function' && typeof isGroupCellTotals !== 'boolean';

/** Repairs columns whose settings don't work together. Also returns keys of `TABLE_MISCONFIGURATIONS`. */
export function fixColumnsConfig<Columns>(given: Columns) {
  const misconfigurations: string[] = [];
  // Anything but an array, such as `undefined`, is returned as it is.
  if (!Array.isArray(given)) return { columns: given, misconfigurations };
  // Stays the given array unless something is repaired, so that memoized components see no change.
  let columns: TableColumn[] = given;
  if (columns.some(isMissingTotalsFlag)) {
    columns = columns.map((column) =>
      isMissingTotalsFlag(column) ? { ...column, isGroupCellTotals: true } : column,
    );
    misconfigurations.push('isGroupCellTotals');
  }
  // The columns that remain in the row on phones. Both layouts are checked, since either can end
  // up with narrow columns only: of a narrow column and one that is folded on phones, just the
  // narrow one remains there.
  const onMobile = columns.filter(({ isTransformOnMobile }) => isTransformOnMobile !== true);
  if (isAllByContent(columns) || isAllByContent(onMobile)) {
    // Drops the setting from all columns, even if only the phone layout is affected.
    columns = columns.map((column) =>
      column.isWidthByContent ? { ...column, isWidthByContent: undefined } : column,
    );
    misconfigurations.push('isWidthByContent');
  }
  return { columns: columns as Columns, misconfigurations };
}

/**
 * `every` is true for an empty list, so the length has to be checked as well.
 */
function isAllByContent(columns: readonly TableColumn[]) {
  return columns.length > 0 && columns.every(({ isWidthByContent }) => isWidthByContent === true);
}

/** Repairs a grouping that the columns don't allow. Also returns keys of `TABLE_MISCONFIGURATIONS`. */
export function fixGroupingConfig<Grouping extends TableGrouping | undefined>(
  columns: readonly TableColumn[] | undefined,
  grouping: Grouping,
) {
  // One column with its own `groupCellRender` is enough. Without columns this is undefined, which
  // counts as no fault.
  const isFaulty =
    typeof grouping?.renderActions === 'function' &&
    columns?.some(({ groupCellRender }) => typeof groupCellRender === 'function');
  if (!isFaulty) return { grouping, misconfigurations: [] };
  return {
    grouping: { ...grouping, renderActions: undefined },
    misconfigurations: ['isGroupCellRenderWithRenderAction'],
  };
}

export function logMisconfigurations(keys: readonly string[]) {
  const known: Readonly<Record<string, Misconfiguration>> = TABLE_MISCONFIGURATIONS;
  for (const key of keys) {
    // `Object.hasOwn` keeps inherited names such as "toString" from being taken for entries.
    // Unknown keys yield an empty object, and so no message.
    const { logFn, message } = (Object.hasOwn(known, key) && known[key]) || {};
    if (!message) continue;
    const { issue, action, proposal } = message;
    console[logFn ?? 'error'](`Invalid columns configuration: ${issue} ${action} ${proposal}`);
  }
}

/** The repaired columns and grouping. Each repair is written to the console. */
export function useFixedConfig(columns: readonly TableColumn[], grouping?: TableGrouping) {
  // Depends on the array's identity: a caller that creates the columns anew at each render repeats
  // the repair and its messages.
  const fixed = useMemo(() => fixColumnsConfig(columns), [columns]);
  const fixedGrouping = useMemo(
    () => fixGroupingConfig(fixed.columns, grouping),
    [fixed, grouping],
  );
  // Logs in effects, since rendering should have no side effects. With one effect for each result,
  // a new grouping doesn't repeat the messages about the columns.
  useEffect(() => logMisconfigurations(fixed.misconfigurations), [fixed]);
  useEffect(() => logMisconfigurations(fixedGrouping.misconfigurations), [fixedGrouping]);
  return { columns: fixed.columns, grouping: fixedGrouping.grouping };
}
