/*
 * Builds the editor that stores any chosen payrolls in the report parameter `Payrolls`, by giving
 * the shared entities editor its texts, a table with one sortable column, and its rows.
 */
import { localize } from '@tovu/i18n';
import { getLookupListLoader } from '../../../../services/lookups/getLookupListLoader';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import './texts';

const loadPayrolls = getLookupListLoader('payrolls');

/** Any number of payrolls. */
export const PayrollFilterSelector = createEntitiesEditor('PayrollFilterSelector', {
  parameter: 'Payrolls',
  // A function, so the texts are localized when the editor asks for them, not while the module
  // loads.
  getTexts: () => ({
    allEntities: localize('reports.notSelected'),
    nEntitiesSelected: (count) => localize('reports.nPayrollsSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchPayrolls'),
    searchEntity: localize('reports.searchPayroll'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['display_name'],
    columns: [{ name: 'display_name', label: localize('reports.name'), isSortable: true }],
  }),
  loadRows: () => loadPayrolls(),
});
