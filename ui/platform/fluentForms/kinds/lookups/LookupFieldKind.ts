import { localize } from '@tovu/i18n';
import type { LookupTableSettings } from '../../../components/lookups/lookupTable';
import type { LookupSelector } from '../../../components/lookups/selectionPopup/SelectionPopup';
import type { TableColumn } from '../../../components/table/TableColumn';
import type { FieldOptions } from '../../frame/fieldContract';
import './texts';

/** The settings of a field. A list often depends on a state, an employer or an employee in them. */
export type LookupFieldSettings = Readonly<Record<string, unknown>>;

/**
 * Defines a field for a list of the service. `Item` is a record of the response, and `Row` is the row that
 * the table shows for it.
 */
export interface LookupFieldKind<Item extends object = object, Row extends object = Item>
  extends Pick<FieldOptions<unknown, object>, 'additions' | 'isReadOnlyLabelPlain'> {
  /** The display name of the field's component. */
  name: string;
  /** The service's path for the field's list. If the settings define no path, nothing is requested. */
  list: string | ((settings: LookupFieldSettings, fieldName?: string) => string | undefined);
  getFilter?(settings: LookupFieldSettings): object;
  /** Returns the filter for suggestions. By default, this is `q` with the typed text. */
  getSuggestionFilter?(text: string, settings: LookupFieldSettings): object;
  /** The name under which the response contains the rows, by default "items". */
  rowsField?: string;
  toRow?(item: Item): Row;
  /** Whether the response always contains the whole list, whatever page was requested. */
  isUnpaged?: boolean;

  /** The popup's title: the key of a text, or a function that returns the title. */
  title: string | ((settings: LookupFieldSettings) => string | undefined);
  columns: readonly TableColumn[] | ((settings: LookupFieldSettings) => readonly TableColumn[]);
  /** The columns in which the searched text is highlighted, by default all. */
  highlighted?: readonly string[];
  /** The column by which the table is first sorted, by default the name. `null` keeps the service's order. */
  sortedBy?: string | null;
  /** Changes the table, for fields whose settings define a table of their own. */
  changeTable?(own: LookupTableSettings, settings: LookupFieldSettings): LookupTableSettings;
  /**
   * Creates a control that filters the table, such as by a date. `settings` only contains
   * `riskFactorOptions`, the risk factors of money laundering, as no other control needs settings.
   */
  createSelector?(settings: LookupFieldSettings): LookupSelector;

  /** The fields with a row's id and name, by default "id" and "display_name". */
  valueField?: string;
  labelField?: string | ((settings: LookupFieldSettings) => string);
  /** The fields of the selected row that the form stores, by default all. */
  keeps?: readonly string[];
  /** Returns the value that the form stores, if it doesn't consist of the row's fields. */
  toValue?(row: Row): object;
  /** The value that the form stores after the user has cleared the selection. */
  emptyValue?: object;
}

export const getValueField = ({ valueField = 'id' }: LookupFieldKind) => valueField;

export const getLabelField = (
  { labelField = 'display_name' }: LookupFieldKind,
  settings: LookupFieldSettings,
) => (typeof labelField === 'function' ? labelField(settings) : labelField);

export const getTitle = ({ title }: LookupFieldKind, settings: LookupFieldSettings) =>
  typeof title === 'function' ? title(settings) : localize(title);

export function buildTable(
  kind: LookupFieldKind,
  settings: LookupFieldSettings,
): LookupTableSettings {
  const columns = typeof kind.columns === 'function' ? kind.columns(settings) : kind.columns;
  const { sortedBy = getLabelField(kind, settings) } = kind;
  const own: LookupTableSettings = {
    columns,
    rowKey: getValueField(kind),
    highlightColumns: kind.highlighted ?? columns.map(({ name }) => name),
    sorting: sortedBy ? [{ name: sortedBy, isDescending: false }] : undefined,
  };
  return kind.changeTable?.(own, settings) ?? own;
}

/* Settings that many lookup fields share, for the whole field or for its table's columns. */

export const SORTED = { isSortable: true };
/** For columns that can be sorted. On phones, their values stand below their rows. */
export const SORTED_BELOW = { isSortable: true, isTransformOnMobile: true };

/** For lookup fields without a tooltip or the like, whose label isn't a link while they are read-only. */
export const BARE = { additions: [], isReadOnlyLabelPlain: true } as const;
/** For lookup fields around which nothing can be added, such as a tooltip or a colour bar. */
export const UNEXPLAINED = { additions: [] } as const;
