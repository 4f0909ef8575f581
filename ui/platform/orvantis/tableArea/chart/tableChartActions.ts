/*
 * Builds the menu items for a chart of the table: saving it, adding it to the page, editing it and
 * exporting it. Each item only reports its action through `onAction`, and the caller carries it
 * out.
 */
import { localize } from '@tovu/i18n';
import { ActionsPopoverSeparator } from '../../../components/popovers/menus/ActionsPopoverSeparator';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { MAX_CHARTS_PER_REPORT } from '../../contract/exploreSettings';
import { createEntry, createExportEntries, type ExportSettings } from '../../controls/menuEntries';
import { EXPLORE_ACTION_IDS } from '../../rules/exploreConstants';
import '../texts';

const { CHART_EXPORT_TYPES, TABLE_CHART_ACTIONS } = EXPLORE_ACTION_IDS;

/**
 * Made of the keys, while the items below pass the values, so a value has to be one of these key
 * names to compile.
 */
export type TableChartAction = keyof typeof TABLE_CHART_ACTIONS | keyof typeof CHART_EXPORT_TYPES;

interface TableChartMenu {
  /** Whether the card shows a message instead of a chart. */
  isShowMessage: boolean;
  /**
   * Compared with the maximum per report. Once that is reached, a chart can still be saved, but
   * not added to the page.
   */
  visibleChartsCount: number;
  exportSettings: ExportSettings;
  onAction: (action: TableChartAction) => void;
}

/** The menu items for the chart that the user sees in place of the table. */
export function buildTableChartActions({
  isShowMessage,
  visibleChartsCount,
  exportSettings,
  onAction,
}: TableChartMenu): MenuItem[] {
  const { SAVE_CHART, ADD_CHART_TO_THE_PAGE, EDIT_CHART } = TABLE_CHART_ACTIONS;
  // Editing is the one entry here that stays enabled while a message is shown, so the user can
  // still change the settings that led to it.
  return [
    { component: ActionsPopoverSeparator, props: { key: 'first_separator' } },
    createEntry({
      key: 'save_charts',
      label: localize('reports.saveChart'),
      disabled: isShowMessage,
      onClick: () => onAction(SAVE_CHART),
    }),
    createEntry({
      key: 'add_chart_to_the_page',
      label: localize('reports.addChartToThePage'),
      disabled: isShowMessage || visibleChartsCount >= MAX_CHARTS_PER_REPORT,
      onClick: () => onAction(ADD_CHART_TO_THE_PAGE),
    }),
    createEntry({
      key: 'edit_chart',
      label: localize('reports.editChartSettings'),
      onClick: () => onAction(EDIT_CHART),
    }),
    ...createExportEntries({
      exportSettings,
      types: CHART_EXPORT_TYPES,
      isDisabled: isShowMessage,
      onAction,
    }),
  ];
}
