/*
 * Builds the menu on a chart's card from the user's rights to the chart and from who defines it.
 * Without the right to update or delete, a disabled button takes the menu's place. Otherwise
 * `toItem` makes the entries, which `CardActions` shows along with buttons for the size. The
 * component changes nothing itself: each choice goes to a callback of the parent.
 */
import { localize } from '@tovu/i18n';
import { CardActions } from '../../../charts/cards/CardActions';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import type { ReportChartSetting } from '../model/chartRecords';
import { type ChartResizePayload, listSizeButtons } from '../model/layoutChartSettings';
import { mayDeleteChart, mayUpdateChart } from './chartRights';
import './texts';

/**
 * Editing a chart and saving a copy share one id, as they are the same menu entry under two
 * labels.
 */
const REPORT_CHART_CARD_TRACKING_IDS = {
  EDIT_CLONE_CHART: '6b383c96-4eb3-4c31-bdc1-63b257289698',
  RESIZE_CHART: '8dcee59f-c9e8-49f2-83d7-1ba19390b067',
  HIDE_CHART: 'fe6fbd3a-6d89-4759-859e-c692ad420bd3',
  DELETE_CHART: '51ed8ca8-9cdb-4e8e-b20f-66ec6986f12c',
  MORE_ACTIONS: 'a86529b3-e937-4ed8-9c5f-04a66a41d3dc',
};

export interface ChartActionsProps {
  chartSetting: ReportChartSetting;
  isViewLocked?: boolean;
  visibleChartsLength: number;
  /** Whether the service defines the chart, so that only a copy can be changed. */
  isSystemDefined: boolean;
  onEdit: () => void;
  /** `undefined` if the page stores its charts itself: such charts can't be hidden. */
  onHide?: () => void;
  onDelete: () => void;
  onChartResize?: (resize?: ChartResizePayload) => void;
}

/** The menu with the actions for a chart. */
export function ReportChartCardActions({
  chartSetting,
  isViewLocked,
  visibleChartsLength,
  isSystemDefined,
  onEdit,
  onHide,
  onDelete,
  onChartResize,
}: ChartActionsProps) {
  // Has to stay above the early return below, because React needs the same hooks in the same order
  // at each rendering.
  const isNarrow = useIsMobileBreakpoint();
  // Also true for a chart defined by the service, even without an update link, so that it can be
  // copied, resized or hidden.
  const mayUpdate = mayUpdateChart(chartSetting);
  const mayDelete = mayDeleteChart(chartSetting);
  const ids = REPORT_CHART_CARD_TRACKING_IDS;
  const label = localize('charts.actions', [chartSetting.chart_title]);
  if (!mayUpdate && !mayDelete) {
    return (
      <IconButton
        isDisabled
        iconName="icon-more-actions"
        ariaLabel={label}
        trackingId={ids.MORE_ACTIONS}
      />
    );
  }
  // `key` serves twice: as the React key and as the name of the text for the label. An entry that
  // isn't allowed stays visible but disabled.
  const toItem = (
    key: string,
    isAllowed: boolean,
    trackingId: string,
    onClick: () => void,
  ): MenuItem => ({
    component: StyledButton,
    props: {
      key,
      label: localize(key),
      trackingId,
      onClick,
      noPresetStyles: true,
      disabled: !isAllowed,
    },
  });
  // `CardActions` passes in `adjustSize`, which opens its own control for the size. Hiding and
  // deleting are left out entirely where they make no sense, while a missing right only disables
  // an entry.
  const listItems = (adjustSize: () => void) => [
    toItem(
      isSystemDefined ? 'actions.saveACopy' : 'actions.edit',
      ...([mayUpdate, ids.EDIT_CLONE_CHART, onEdit] as const),
    ),
    toItem('core.adjustSize', mayUpdate, ids.RESIZE_CHART, adjustSize),
    ...(onHide ? [toItem('core.hide', mayUpdate, ids.HIDE_CHART, onHide)] : []),
    ...(isSystemDefined ? [] : [toItem('actions.delete', mayDelete, ids.DELETE_CHART, onDelete)]),
  ];
  // A lone chart or a narrow screen leaves no choice of width, so just that part of resizing is
  // switched off.
  return (
    <CardActions
      listItems={listItems}
      ariaLabel={label}
      disabled={isViewLocked}
      trackingId={ids.MORE_ACTIONS}
      isWidthResizeDisabled={isNarrow || visibleChartsLength === 1}
      buttonsConfig={listSizeButtons(chartSetting, (resize) => onChartResize?.(resize))}
    />
  );
}
