import { localize } from '@tovu/i18n';
import type { LookupTableSettings } from '../../../components/lookups/lookupTable';
import type { LookupSelector } from '../../../components/lookups/selectionPopup/SelectionPopup';
import type { TableColumn } from '../../../components/table/TableColumn';
import type { FieldOptions } from '../../frame/fieldContract';
import './texts';

/** What the field says to its kind: a list often depends on a state, an employer or a person. */
export type LookupFieldSettings = Readonly<Record<string, unknown>>;

/**
 * All that tells one field over a list of the service from another. `Item` is a record of the answer,
 * `Row` what is made of it for the table.
 */
export interface LookupFieldKind<Item extends object = object, Row extends object = Item>
  extends Pick<FieldOptions<unknown, object>, 'additions' | 'isReadOnlyLabelPlain'> {
  /** The display name. */
  name: string;
  /** Which list; while the field can't name one, nothing is asked for. */
  list: string | ((settings: LookupFieldSettings, fieldName?: string) => string | undefined);
  /** What else narrows the list. */
  getFilter?(settings: LookupFieldSettings): object;
  /** What suggestions are searched by, where that isn't `q`. */
  getSuggestionFilter?(text: string, settings: LookupFieldSettings): object;
  /** Under which name the answer has its rows, where that isn't "items". */
  rowsField?: string;
  toRow?(item: Item): Row;
  /** The answer is the whole list, whatever page was asked for. */
  isUnpaged?: boolean;

  /** The popup's title: the key of a text, or what makes it. */
  title: string | ((settings: LookupFieldSettings) => string | undefined);
  columns: readonly TableColumn[] | ((settings: LookupFieldSettings) => readonly TableColumn[]);
  /** Where the searched text is marked: in all columns, unless it says which. */
  highlighted?: readonly string[];
  /** The first order of the table: by the name, unless it says otherwise; null is the service's own. */
  sortedBy?: string | null;
  /** For fields that bring a table of their own. */
  changeTable?(own: LookupTableSettings, settings: LookupFieldSettings): LookupTableSettings;
  /** Made anew only with other `riskFactorOptions`, so that it keeps what it holds. */
  createSelector?(settings: LookupFieldSettings): LookupSelector;

  /** The fields of a row that identify and name it: "id" and "display_name", unless it says which. */
  valueField?: string;
  labelField?: string | ((settings: LookupFieldSettings) => string);
  /** The fields of the chosen row that the form keeps; all of them, unless it says which. */
  keeps?: readonly string[];
  /** What the form keeps, where that isn't fields of the row. */
  toValue?(row: Row): object;
  /** What the form keeps when nothing is chosen any more. */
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

/* What many kinds have in common. */

export const SORTED = { isSortable: true };
/** On phones it stands under its row. */
export const SORTED_BELOW = { isSortable: true, isTransformOnMobile: true };

/** Nothing explains these fields, and while they can't be changed, their label is no link. */
export const BARE = { additions: [], isReadOnlyLabelPlain: true } as const;
/** Nothing explains these fields. */
export const UNEXPLAINED = { additions: [] } as const;
