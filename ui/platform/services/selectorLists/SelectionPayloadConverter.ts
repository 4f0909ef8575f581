import type { Id, SelectorRowType } from './selectorTypes';

/** A selected row. The values of groups and profiles contain their type: "type:id". */
export interface SelectedRow {
  value: Id;
  name: string;
}

/** A row in the list of what a selection contains. */
export interface IncludedRow {
  account_id?: Id;
  id?: Id;
  type?: string;
}

const splitValue = ({ value }: SelectedRow) => String(value).split(':');
const toAccount = ({ value }: SelectedRow) => ({ account_id: value });

const ADDED_ITEMS: Record<SelectorRowType, (row: SelectedRow) => object> = {
  employees: toAccount,
  serviceaccounts: toAccount,
  oauthapplications: toAccount,
  lists: ({ value }) => ({ id: value }),
  groups: (row) => {
    const [type_name, id] = splitValue(row);
    return { type_name, id };
  },
  profiles: (row) => {
    const [type, id] = splitValue(row);
    return { type, id };
  },
};

const keepAccount = ({ account_id }: IncludedRow) => ({ account_id });

const REMOVAL_ITEMS: Record<SelectorRowType, (row: IncludedRow) => object> = {
  employees: keepAccount,
  serviceaccounts: keepAccount,
  oauthapplications: keepAccount,
  lists: ({ id }) => ({ id }),
  groups: ({ id, type }) => ({ id, type_name: type }),
  profiles: ({ id, type }) => ({ id, type }),
};

/** Creates the payloads that add rows to a selection or remove them. */
export const SelectionPayloadConverter = {
  convertSelectedRowsToPayload: (type: SelectorRowType, rows: readonly SelectedRow[]) => ({
    [type]: rows.map(ADDED_ITEMS[type]),
  }),
  convertRowsToRemovalPayload: (type: SelectorRowType, rows: readonly IncludedRow[]) => ({
    [type]: rows.map(REMOVAL_ITEMS[type]),
  }),
};
