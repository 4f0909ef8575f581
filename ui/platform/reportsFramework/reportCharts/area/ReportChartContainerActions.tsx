import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import { Device } from '../../../core/shell/Device';
import { createSeparator } from '../../header/actions/reportActions';
import { ChartsViewMode } from '../../model/ChartsViewMode';
import './texts';

export interface ChartsActions {
  /** Nothing more may be shown or changed where these are missing. */
  onCreate?: () => void;
  onManage?: () => void;
  onRecommend?: () => void;
  isRecommendOffered: boolean;
}

interface ReportChartContainerActionsProps extends ChartsActions {
  isViewLocked?: boolean;
  chartsViewMode: ChartsViewMode;
  isChartFullScreen: boolean;
  isFullScreenEnabled: boolean;
  onViewModeChange: (mode: ChartsViewMode) => void;
  onToggleFullScreen: () => void;
  onPrint: () => void;
}

const IDS = {
  LIST_VIEW: 'c70d05e4-9681-41f2-a426-c89f0d11cfa3',
  GRID_VIEW: 'bc3aa133-5fb7-4d4a-b03f-50a0eef499e9',
  FULL_SCREEN: 'fb1924a2-53ff-428a-bd28-868de206b3c0',
  PRINT: 'c83ef745-6333-47c3-9640-34043e8ecd41',
  RECOMMEND_CHARTS: '4b308fb3-a43a-4cc2-a51f-91b21fcfc26d',
  CREATE_CHART: '96620161-dfa3-4b6d-a58e-38bc6be4ef01',
  MANAGE_CHARTS: 'b4332a8c-3fbb-4814-87c4-efa0f594ae10',
};

/** The bar above the charts of a view. */
export function ReportChartContainerActions(props: ReportChartContainerActionsProps) {
  const { isChartFullScreen } = props;
  const isNarrow = useIsMobileBreakpoint();
  return (
    <div className="c-report-chart-actions-bar">
      {!isNarrow && (
        <h2 className="c-report-chart-actions-bar__title">{localize('reports.charts')}</h2>
      )}
      {isChartFullScreen && <ViewModes {...props} />}
      {props.isFullScreenEnabled && (
        <IconButton
          iconName={isChartFullScreen ? 'icon-minimize' : 'icon-full-screen'}
          ariaLabel={localize('reports.toggleFullScreen')}
          title={localize('reports.toggleFullScreen')}
          aria-pressed={isChartFullScreen}
          trackingId={IDS.FULL_SCREEN}
          onClick={props.onToggleFullScreen}
        />
      )}
      {isNarrow ? <ActionsMenu {...props} /> : <ActionButtons {...props} />}
    </div>
  );
}

function ViewModes({ chartsViewMode, onViewModeChange }: ReportChartContainerActionsProps) {
  const drawMode = (mode: ChartsViewMode, iconName: string, key: string, trackingId: string) => (
    <IconButton
      {...{ iconName, trackingId }}
      ariaLabel={localize(key)}
      title={localize(key)}
      aria-pressed={chartsViewMode === mode}
      modifiers={chartsViewMode === mode ? 'm-active' : undefined}
      onClick={() => onViewModeChange(mode)}
    />
  );
  return (
    <>
      {drawMode(ChartsViewMode.LIST, 'icon-list-view', 'reports.listView', IDS.LIST_VIEW)}
      {drawMode(ChartsViewMode.GRID, 'icon-grid-view', 'reports.gridView', IDS.GRID_VIEW)}
    </>
  );
}

interface Action {
  key: string;
  icon: string;
  trackingId: string;
  onClick?: () => void;
}

const listActions = (props: ChartsActions): Action[] => [
  ...(props.isRecommendOffered
    ? [
        {
          ...{ key: 'reports.recommendCharts', icon: 'icon-idea' },
          ...{ trackingId: IDS.RECOMMEND_CHARTS, onClick: props.onRecommend },
        },
      ]
    : []),
  {
    ...{ key: 'reports.createChart', icon: 'icon-plus' },
    ...{ trackingId: IDS.CREATE_CHART, onClick: props.onCreate },
  },
  {
    ...{ key: 'reports.manageCharts', icon: 'icon-edit' },
    ...{ trackingId: IDS.MANAGE_CHARTS, onClick: props.onManage },
  },
];

function ActionButtons(props: ReportChartContainerActionsProps): ReactNode {
  return (
    <>
      <IconButton
        iconName="icon-print"
        title={localize('core.print')}
        ariaLabel={localize('core.print')}
        trackingId={IDS.PRINT}
        onClick={props.onPrint}
      />
      {listActions(props).map(({ key, icon, trackingId, onClick }) => (
        <IconButton
          key={key}
          iconName={icon}
          trackingId={trackingId}
          isDisabled={!onClick}
          onClick={onClick}
        >
          {localize(key)}
        </IconButton>
      ))}
    </>
  );
}

function ActionsMenu(props: ReportChartContainerActionsProps) {
  const toItem = ({ key, trackingId, onClick }: Omit<Action, 'icon'>): MenuItem => ({
    component: StyledButton,
    props: {
      ...{ key, label: localize(key), trackingId, onClick },
      ...{ disabled: !onClick, noPresetStyles: true },
    },
  });
  const print = { key: 'core.print', trackingId: IDS.PRINT, onClick: props.onPrint };
  return (
    <MenuPopover
      iconClasses="icon-more-actions"
      ariaLabel={localize('core.actions')}
      disabled={props.isViewLocked}
      menuItems={[
        ...listActions(props).reverse().map(toItem),
        ...(Device.mobile ? [] : [createSeparator(), toItem(print)]),
      ]}
    />
  );
}
