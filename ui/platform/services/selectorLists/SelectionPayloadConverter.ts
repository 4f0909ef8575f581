import type { Id, SelectorRowType } from './selectorTypes';

/** A row that was ticked. Groups and profiles have their type in front of their id: "type:id". */
export interface TickedRow {
  value: Id;
  name: string;
}

/** A row of what a selection holds. */
export interface IncludedRow {
  account_id?: Id;
  id?: Id;
  type?: string;
}

const splitValue = ({ value }: TickedRow) => String(value).split(':');
const toAccount = ({ value }: TickedRow) => ({ account_id: value });

const TICKED_ITEMS: Record<SelectorRowType, (row: TickedRow) => object> = {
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

/** What is sent to put rows into a selection, or to take them out. */
export const SelectionPayloadConverter = {
  convertSelectedRowsToPayload: (type: SelectorRowType, rows: readonly TickedRow[]) => ({
    [type]: rows.map(TICKED_ITEMS[type]),
  }),
  convertRowsToRemovalPayload: (type: SelectorRowType, rows: readonly IncludedRow[]) => ({
    [type]: rows.map(REMOVAL_ITEMS[type]),
  }),
};
