/*
 * Builds the menu for the whole table: number formats, conditional formatting and layout, followed
 * by the exports. The items change nothing themselves but pass an action to `onAction`, so the
 * caller decides what happens.
 */
import { localize } from '@tovu/i18n';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import type { TableApi } from '../contract/TableApi';
import { createEntry, createExportEntries, type ExportSettings } from '../controls/menuEntries';
import { EXPLORE_ACTION_IDS } from '../rules/exploreConstants';
import './texts';

const { TABLE_EXPORT_TYPES, TABLE_TOOLBAR_ACTIONS } = EXPLORE_ACTION_IDS;

/**
 * The keys of both records. The items pass the records' values to `onAction`, so those values must
 * match key names.
 */
export type TableAction = keyof typeof TABLE_TOOLBAR_ACTIONS | keyof typeof TABLE_EXPORT_TYPES;

interface TableMenu {
  tableApi: TableApi;
  exportSettings: ExportSettings;
  isReadOnly?: boolean;
  onAction: (action: TableAction) => void;
}

/** The menu items for the table as a whole, such as exports, number formats and the layout. */
export function buildTableActions({
  tableApi,
  exportSettings,
  isReadOnly,
  onAction,
}: TableMenu): MenuItem[] {
  // The separator has to stay the first entry, because `slice(1)` below drops whatever stands
  // there.
  const exports = createExportEntries({ exportSettings, types: TABLE_EXPORT_TYPES, onAction });
  // Users who can't edit the table only get the exports, without the separator before them.
  if (isReadOnly) return exports.slice(1);
  const { FORMAT_METRICS, CONDITIONAL_FORMATTING, LAYOUT } = TABLE_TOOLBAR_ACTIONS;
  // Without metrics this item stays visible but disabled. The measures are read when the menu is
  // built, so it has to be built again after they change.
  const formats = createEntry({
    key: 'formatMetrics',
    label: localize('reports.formatMetrics'),
    disabled: !tableApi.getMeasures().length,
    onClick: () => onAction(FORMAT_METRICS),
  });
  const colors = createEntry({
    key: 'conditionalFormatting',
    label: localize('reports.conditionalFormatting'),
    onClick: () => onAction(CONDITIONAL_FORMATTING),
  });
  const layout = createEntry({
    key: 'layout',
    label: localize('insights_explorer.toolbar.layout_options'),
    onClick: () => onAction(LAYOUT),
  });
  return [formats, colors, layout, ...exports];
}
