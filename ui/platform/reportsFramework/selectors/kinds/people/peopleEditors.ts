/*
 * Builds the editors for selectors about people and collects them under the names that
 * `peopleRows` refers to. Three of them are tables made by `createEntitiesEditor`, which differ in
 * their texts, columns and source of rows. Genders and statuses come from the data passed to
 * `loadRows`, while employee types come from a lookup list. The two account selectors are
 * components of their own.
 */
import { localize } from '@tovu/i18n';
import { readField } from '../../../../components/table/TableColumn';
import { getLookupListLoader } from '../../../../services/lookups/getLookupListLoader';
import type { Editors } from '../../editors/editorChunks';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { readFlag, readRecords } from '../../parameterValues';
import { AccountsListSelector } from './AccountsListSelector';
import { ChartAccountsListSelector } from './ChartAccountsListSelector';
import './texts';

const GenderSelector = createEntitiesEditor('GenderSelector', {
  parameter: 'genders',
  // Texts and tables are given as functions, so this module calls no `localize` of its own while
  // loading.
  getTexts: () => ({
    allEntities: localize('reports.allGenders'),
    nEntitiesSelected: (count) => localize('reports.nGendersSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchGender'),
    searchEntity: localize('reports.searchGender'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['display_name'],
    columns: [{ name: 'display_name', label: localize('core.gender'), isSortable: true }],
  }),
  // Here `genders` is the list of possible rows, whereas `parameter` above names the place of the
  // chosen ones.
  loadRows: async ({ genders }) => readRecords(genders),
});

interface EmployeeStatus {
  id: number;
  label?: string;
  /**
   * Read with `readFlag`, so its form is left open.
   */
  deleted?: unknown;
}

const AccountStatusesSelector = createEntitiesEditor('AccountStatusesSelector', {
  parameter: 'status',
  getTexts: () => ({
    allEntities: localize('reports.allEmployeeStatuses'),
    nEntitiesSelected: (count) => localize('reports.nEmployeeStatusesSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchEmployeeStatus'),
    searchEntity: localize('reports.searchEmployeeStatus'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['label'],
    columns: [{ name: 'label', label: localize('reports.employeeStatusName'), isSortable: true }],
  }),
  // Deleted statuses stay in the list, marked after their name. The mark is part of `label`, the
  // column that is also sorted and highlighted. A status without a label gets empty text, so the
  // mark never follows the word "undefined".
  loadRows: async ({ account_statuses }) =>
    readRecords<EmployeeStatus>(account_statuses).map(({ label = '', ...status }) => ({
      ...status,
      label: readFlag(status.deleted) ? `${label} (${localize('core.DELETED')})` : label,
    })),
});

const showEnabled = (row: object) =>
  localize(readFlag(readField(row, 'enabled')) ? 'core.yes' : 'core.no');

const EmployeeTypesSelector = createEntitiesEditor('EmployeeTypesSelector', {
  parameter: 'EmployeeTypes',
  getTexts: () => ({
    allEntities: localize('reports.allEmployeeTypes'),
    nEntitiesSelected: (count) => localize('reports.nEmployeeTypesSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchEmployeeType'),
    searchEntity: localize('reports.searchEmployeeType'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['name'],
    columns: [
      { name: 'name', label: localize('reports.employeeType'), isSortable: true },
      {
        name: 'enabled',
        label: localize('reports.enabled'),
        isSortable: true,
        notSearchable: true,
        // The row holds a flag, and only the cell turns it into a word. That word isn't in the
        // row's data, and the column is excluded from searching.
        cellRender: ({ data }) => showEnabled(data),
      },
    ],
  }),
  // Ignores the data it is passed. The loader is fetched on each call, not on import.
  loadRows: () => getLookupListLoader('employee-types')(),
});

/**
 * The keys must equal the `editor` texts in `peopleRows`, as plain strings are the only link
 * between the two.
 */
export const peopleEditors: Editors = {
  AccountsListSelector,
  ChartAccountsListSelector,
  AccountStatusesSelector,
  EmployeeTypesSelector,
  GenderSelector,
};
