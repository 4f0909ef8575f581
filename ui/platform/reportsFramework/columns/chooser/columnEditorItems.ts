import { localize } from '@tovu/i18n';
import { joinLabel } from '../../../core/text/punctuation';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import { FreezeSide } from '../../../services/reports/reportTypes';
import type { ReportColumnFormat, ServerColumn } from '../../../services/reports/reportViewRecords';
import { isFrozenLeft } from '../../model/columns/columnFreeze';
import { extractCustomColumnLabelFromName } from '../../model/columns/customColumnNaming';
import { reportToggles } from '../../model/reportToggles';
import './texts';

/** A column as the columns editor lists it. */
export interface ColumnEditorItem {
  name: string;
  label: string;
  /** The column's format, which is stored when the user saves the view. */
  format?: ReportColumnFormat;
  /** Whether the column can be removed from the report. */
  hideable: boolean;
  /** Whether the column's checkbox is enabled. It is disabled for columns that must stay in the report. */
  selectable: boolean;
  /** Whether the column's checkbox is selected, so that buttons add, remove or move the column. */
  selected?: boolean;
  isCustomColumn: boolean;
  isRepeatable: boolean;
  /** The labels of the columns that a repeatable column becomes, such as "Week 1" and "Week 2". */
  repeatedLabels?: readonly string[];
  /** The side at which the service has pinned the column, where users can't pin columns themselves. */
  frozen_side?: unknown;
  frozen_order?: unknown;
}

export type Items = readonly ColumnEditorItem[];

/** Creates a column of the columns editor. `field` is missing for custom columns and unknown ones. */
export function createItem(
  name: string,
  field?: ServerColumn,
  format?: ReportColumnFormat,
): ColumnEditorItem {
  const described: Partial<ServerColumn> = field ?? {};
  const { label, repeatable, frozen_side, frozen_order } = described;
  const hideable = described.hideable ?? true;
  const isCustomColumn = Boolean(format?.custom_column);
  return {
    name,
    label: isCustomColumn ? getCustomLabel(name, format) : (label ?? '').replace(/\s+/g, ' '),
    format,
    hideable,
    selectable: hideable,
    isCustomColumn,
    isRepeatable: Boolean(repeatable),
    frozen_side,
    frozen_order,
  };
}

export const getCustomLabel = (name: string, format?: ReportColumnFormat) =>
  format?.label || extractCustomColumnLabelFromName(name);

/** Whether the column stays visible while the table scrolls sideways. */
export const isPinned = (item: ColumnEditorItem) =>
  reportToggles.hasFrozenFormats() ? isFrozenLeft(item) : item.frozen_side === FreezeSide.LEFT;

/** The column's label or, for a column that the report shows several times, "Week (2 columns)". */
export function getShownLabel({ isCustomColumn, label, repeatedLabels = [] }: ColumnEditorItem) {
  if (isCustomColumn) return joinLabel(localize('reports.customColumn'), label);
  if (repeatedLabels.length < 2) return label;
  const start = findCommonStart(repeatedLabels) || label;
  return localize('reports.severalColumns', [start, repeatedLabels.length]);
}

/** The words with which all the given texts begin. */
function findCommonStart([first = '', ...others]: readonly string[]) {
  const words = first.split(/\s+/);
  const isShared = (word: string, index: number) =>
    others.every((other) => other.split(/\s+/)[index] === word);
  const end = words.findIndex((word, index) => !isShared(word, index));
  return words.slice(0, end < 0 ? words.length : end).join(' ');
}

export function findByLabel(items: Items, text: string) {
  const searched = text.trim();
  if (!searched) return items;
  return items.filter((item) => containsIgnoreCase(getShownLabel(item), searched));
}
