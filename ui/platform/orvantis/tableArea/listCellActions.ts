/*
 * Builds the menu items for one table cell from the fields and the metric that the menu passes in.
 * Filters come first, then the format items if there is a metric, then the formula item if that
 * metric is a calculated one. The filter items click a button that is already on the page, while
 * the others open popups through the table's popup service.
 */
import { localize } from '@tovu/i18n';
import type { CellMenuEntries } from '../grid/CellMenu';
import { findByUniqueName } from '../rules/exploreUtils';
import { isCalculated } from '../rules/measureUtils';
import type { ExplorerTable } from '../table/ExplorerTable';
import '../grid/texts';
import './texts';

/** The pivot explorer's items in the menu of a table cell: filters, formats, colours and formulas. */
export function listCellActions(
  tableApi: ExplorerTable,
  { fields, metric }: Parameters<CellMenuEntries>[0],
): ReturnType<CellMenuEntries> {
  // Undefined if the table's measures don't include the metric. The format items still appear
  // then, but the formula item doesn't.
  const measure = metric && findByUniqueName(tableApi.getMeasures(), metric.uniqueName);
  const filters = fields.flatMap(({ uniqueName, caption }) => {
    // Unique names can contain quotes or other characters that would break the selector.
    const name = CSS.escape(uniqueName);
    // Looked up while the menu is built: a field without such a button gets no filter item.
    const button = document.querySelector<HTMLElement>(`button[data-unique-name="${name}"]`);
    return button
      ? {
          label: localize('insights_explorer.contextMenu.filter', [caption]),
          icon: 'icon-filter',
          onClick: () => button.click(),
        }
      : [];
  });
  return [
    ...filters,
    ...(metric
      ? [
          {
            label: localize('reports.formatMetrics'),
            icon: 'icon-settings',
            onClick: () =>
              void tableApi.popupsService.openFormatMetricsPopup({
                measureUniqueName: metric.uniqueName,
              }),
          },
          {
            label: localize('reports.conditionalFormatting'),
            icon: 'icon-palette',
            onClick: () => void tableApi.popupsService.openConditionalFormattingPopup(),
          },
        ]
      : []),
    ...(measure && isCalculated(measure)
      ? [
          {
            label: localize('insights_explorer.contextMenu.editFormula', [measure.caption]),
            icon: 'icon-edit',
            onClick: () => void tableApi.popupsService.openCalculatedMetricsPopup({ measure }),
          },
        ]
      : []),
  ];
}
