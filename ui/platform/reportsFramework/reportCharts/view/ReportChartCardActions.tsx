import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { ResizePanel } from '../../../components/sections/ResizePanel';
import type { ResizeButtonsConfig } from '../../../components/sections/sectionSizes';
import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import type { ReportChartSetting } from '../model/chartRecords';
import { type ChartResizePayload, getChartHeight } from '../model/layoutChartSettings';
import { mayDeleteChart, mayUpdateChart } from './chartRights';
import './ReportChartCardActions.css';
import './texts';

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
  /** Only a copy of it can be changed. */
  isSystemDefined: boolean;
  onEdit: () => void;
  /** Where the host keeps its charts itself, none is hidden. */
  onHide?: () => void;
  onDelete: () => void;
  onChartResize?: (resize?: ChartResizePayload) => void;
}

/** What can be done with a chart. */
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
  const opener = useRef<HTMLButtonElement>(null);
  const [isResizing, setIsResizing] = useState(false);
  const isNarrow = useIsMobileBreakpoint();
  const root = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // The charts may scroll by themselves, and end below its button.
    if (isResizing) root.current?.lastElementChild?.scrollIntoView({ block: 'nearest' });
  }, [isResizing]);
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
  const toItem = (
    key: string,
    isAllowed: boolean,
    trackingId: string,
    onClick: () => void,
  ): MenuItem => ({
    component: StyledButton,
    props: {
      ...{ key, label: localize(key), trackingId, onClick, noPresetStyles: true },
      disabled: !isAllowed,
    },
  });
  const menuItems = [
    toItem(
      isSystemDefined ? 'actions.saveACopy' : 'actions.edit',
      ...([mayUpdate, ids.EDIT_CLONE_CHART, onEdit] as const),
    ),
    toItem('core.adjustSize', mayUpdate, ids.RESIZE_CHART, () => setIsResizing(true)),
    ...(onHide ? [toItem('core.hide', mayUpdate, ids.HIDE_CHART, onHide)] : []),
    ...(isSystemDefined ? [] : [toItem('actions.delete', mayDelete, ids.DELETE_CHART, onDelete)]),
  ];
  return (
    <div ref={root} className="c-report-chart-actions">
      <MenuPopover
        buttonRef={opener}
        iconClasses="icon-more-actions"
        ariaLabel={label}
        disabled={isViewLocked}
        menuItems={menuItems}
        trackingId={ids.MORE_ACTIONS}
      />
      <ResizePanel
        isOpened={isResizing}
        openerRef={opener}
        isWidthResizeDisabled={isNarrow || visibleChartsLength === 1}
        buttonsConfig={buildResizeButtons(chartSetting, onChartResize)}
        onClose={() => setIsResizing(false)}
      />
    </div>
  );
}

function buildResizeButtons(
  chart: ReportChartSetting,
  onChartResize: ChartActionsProps['onChartResize'],
): ResizeButtonsConfig {
  const { id, report_chart_width: width = 1, sizeOptions } = chart;
  const height = getChartHeight(chart);
  const toButton = (
    field: ChartResizePayload['field'],
    value: number,
    isDisabled: boolean = false,
  ) => ({ isDisabled, onClick: () => onChartResize?.({ id, field, value }) });
  return {
    WIDTH_GROW: toButton('report_chart_width', width + 1, sizeOptions?.widthGrow === 0),
    WIDTH_SHRINK: toButton('report_chart_width', width - 1, sizeOptions?.widthShrink === 0),
    HEIGHT_GROW: toButton('report_chart_height', height + 1),
    HEIGHT_SHRINK: toButton('report_chart_height', height - 1, sizeOptions?.heightShrink === 0),
  };
}
