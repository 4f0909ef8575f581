/*
 * Builds the menu of a chart as plain data, without drawing anything. The caller describes the
 * chart's state and gets back a list of items, which report a choice through onAction, apart from
 * the size item, which has a callback of its own. Exports are worked out separately, since they
 * depend on the settings and on whether the chart or its grid is shown.
 */
import { localize } from '@tovu/i18n';
import { ActionsPopoverSeparator } from '../../components/popovers/menus/ActionsPopoverSeparator';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import { createEntry, type ExportSettings } from '../controls/menuEntries';
import { EXPLORE_ACTION_IDS } from '../rules/exploreConstants';
import '../controls/texts';
import './texts';

const { CHART_EXPORT_TYPES, TABLE_EXPORT_TYPES } = EXPLORE_ACTION_IDS;

type ExportType = keyof typeof TABLE_EXPORT_TYPES;

export type ChartMenuAction = 'EDIT' | 'FORMAT_METRICS' | 'REMOVE' | 'SPOTLIGHT' | ExportType;

/**
 * The Record type makes the compiler demand a label for each export type, so a new type can't be
 * added without one.
 */
const EXPORT_LABELS: Readonly<Record<ExportType, string>> = {
  HTML: 'reports.export.toHtml',
  IMAGE: 'reports.export.toImage',
  EXCEL: 'reports.export.toExcel',
  CSV: 'reports.export.toCsv',
};

interface ChartMenuState {
  isReadOnly: boolean;
  /**
   * Decides whether the export types for tables or those for charts are offered.
   */
  isGrid: boolean;
  isSpotlighted: boolean;
  /** Whether the chart's card shows a message instead of the chart. */
  isShowMessage: boolean;
  canFormatMetrics: boolean;
  exportSettings: ExportSettings;
  onAction: (action: ChartMenuAction) => void;
  onAdjustSize: () => void;
}

/** The items of a chart's menu. Without the right to edit, users can only export the chart. */
export function listChartMenuItems(menu: ChartMenuState): MenuItem[] {
  // Comes first because both kinds of menu need it. Without any export type, a read-only menu is
  // empty.
  const exports = listExports(menu);
  if (menu.isReadOnly) return exports;
  const { isSpotlighted, onAction } = menu;
  const toEntry = (action: ChartMenuAction, key: string, props?: object) =>
    createEntry({
      key: action,
      label: localize(key),
      onClick: () => onAction(action),
      ...props,
    });
  return [
    toEntry('EDIT', 'reports.editChartSettings'),
    ...(menu.canFormatMetrics ? [toEntry('FORMAT_METRICS', 'reports.formatMetrics')] : []),
    toEntry('REMOVE', 'core.remove'),
    toEntry('SPOTLIGHT', 'core.spotlight', { buttonClasses: isSpotlighted ? 'selected' : '' }),
    createSeparator('size_separator'),
    createEntry({
      key: 'adjustSize',
      label: localize('core.adjustSize'),
      onClick: menu.onAdjustSize,
    }),
    ...(exports.length ? [createSeparator('export_separator'), ...exports] : []),
  ];
}

const createSeparator = (key: string): MenuItem => ({
  component: ActionsPopoverSeparator,
  props: { key },
});

/** The file types that the service allows, in its order. Only tables can be exported as spreadsheets. */
function listExports({ exportSettings, isGrid, isShowMessage, onAction }: ChartMenuState) {
  const { exportable, exportTypes } = exportSettings;
  const offered = Object.values<ExportType>(isGrid ? TABLE_EXPORT_TYPES : CHART_EXPORT_TYPES);
  // Walks through the types of the settings, so their order wins, and drops those that aren't
  // offered here. If the settings list A, B, C and the offer is C, A, the result is A, C.
  const types = exportable
    ? exportTypes.flatMap(({ type }) => offered.find((known) => known === type) ?? [])
    : [];
  // Returning no item instead of an empty submenu also lets the caller leave out the separator.
  if (!types.length) return [];
  const children = types.map((type) =>
    createEntry({
      key: type,
      label: localize(EXPORT_LABELS[type]),
      disabled: isShowMessage,
      onClick: () => onAction(type),
    }),
  );
  return [{ props: { key: 'export', label: localize('core.export') }, children }];
}
