/*
 * Renders the bar above the charts, as separate buttons on wide screens and as one menu on narrow
 * ones. Both take their entries from `listActions`, so an action added there appears in both. An
 * action whose callback is missing stays visible but disabled. Printing isn't part of that list,
 * because its place differs between the two forms.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import type { ChartsViewMode } from '../../../charts/cards/ChartsViewMode';
import { ChartsViewModes } from '../../../charts/cards/ChartsViewModes';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { classNames } from '../../../core/dom/domUtils';
import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import { Device } from '../../../core/shell/Device';
import { createSeparator } from '../../header/actions/reportActions';
import './texts';

export interface ChartsActions {
  /** Opens the form for a new chart. Callbacks are missing while their action isn't possible. */
  onCreate?: () => void;
  /**
   * Opens the list of all charts. It doesn't depend on the limit for new charts, so it can be
   * present while onCreate is missing.
   */
  onManage?: () => void;
  onRecommend?: () => void;
  /**
   * Unlike a missing onRecommend, which only disables the action, false removes it from the bar
   * and the menu.
   */
  isRecommendOffered: boolean;
}

interface ReportChartContainerActionsProps extends ChartsActions {
  /**
   * Disables the menu on narrow screens. The buttons on wide screens don't read it and rely on the
   * missing callbacks.
   */
  isViewLocked?: boolean;
  chartsViewMode: ChartsViewMode;
  isChartFullScreen: boolean;
  isFullScreenEnabled: boolean;
  onViewModeChange: (mode: ChartsViewMode) => void;
  onToggleFullScreen: () => void;
  onPrint: () => void;
}

const IDS = {
  FULL_SCREEN: 'fb1924a2-53ff-428a-bd28-868de206b3c0',
  PRINT: 'c83ef745-6333-47c3-9640-34043e8ecd41',
  RECOMMEND_CHARTS: '4b308fb3-a43a-4cc2-a51f-91b21fcfc26d',
  CREATE_CHART: '96620161-dfa3-4b6d-a58e-38bc6be4ef01',
  MANAGE_CHARTS: 'b4332a8c-3fbb-4814-87c4-efa0f594ae10',
};

/** The bar above the charts of a view. */
export function ReportChartContainerActions(props: ReportChartContainerActionsProps) {
  const { isChartFullScreen } = props;
  // Decides on the title as well as on the form of the actions: a narrow bar drops the heading to
  // save room.
  const isNarrow = useIsMobileBreakpoint();
  return (
    <div className="c-report-chart-actions-bar">
      {!isNarrow && (
        <h2 className="c-report-chart-actions-bar__title">{localize('reports.charts')}</h2>
      )}
      {isChartFullScreen && <ChartsViewModes {...props} />}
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

/**
 * `key` is both the React key and the name of the text to show, so it has to be unique within the
 * list and known to localize.
 */
interface Action {
  key: string;
  icon: string;
  trackingId: string;
  modifier?: string;
  onClick?: () => void;
}

/**
 * Builds a new array on each call, in the order of the wide bar: recommend, create, manage.
 */
const listActions = (props: ChartsActions): Action[] => [
  ...(props.isRecommendOffered
    ? [
        {
          key: 'reports.recommendCharts',
          icon: 'icon-idea',
          modifier: 'm-with-tag',
          trackingId: IDS.RECOMMEND_CHARTS,
          onClick: props.onRecommend,
        },
      ]
    : []),
  {
    key: 'reports.createChart',
    icon: 'icon-plus',
    trackingId: IDS.CREATE_CHART,
    onClick: props.onCreate,
  },
  {
    key: 'reports.manageCharts',
    icon: 'icon-edit',
    trackingId: IDS.MANAGE_CHARTS,
    onClick: props.onManage,
  },
];

/**
 * Printing comes first here and is always enabled, while the listed actions are disabled one by
 * one.
 */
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
      {listActions(props).map(({ key, icon, trackingId, modifier, onClick }) => (
        <div key={key} className={classNames('c-report-chart-actions-bar__action', modifier)}>
          <IconButton
            iconName={icon}
            trackingId={trackingId}
            isDisabled={!onClick}
            onClick={onClick}
          >
            {localize(key)}
          </IconButton>
        </div>
      ))}
    </>
  );
}

/**
 * Offers the same actions without their icons. A locked view disables the whole menu, including
 * printing.
 */
function ActionsMenu(props: ReportChartContainerActionsProps) {
  // The icon is left out of the type so that the print entry, which has none, can be converted by
  // the same function.
  const toItem = ({ key, trackingId, onClick }: Omit<Action, 'icon'>): MenuItem => ({
    component: StyledButton,
    props: {
      key,
      label: localize(key),
      trackingId,
      onClick,
      disabled: !onClick,
      noPresetStyles: true,
    },
  });
  // Added after a separator at the end of the menu, and only where Device.mobile is false. A
  // narrow window on a desktop therefore still offers printing.
  const print = { key: 'core.print', trackingId: IDS.PRINT, onClick: props.onPrint };
  // The order is turned round to manage, create, recommend. `reverse` changes its array in place,
  // which affects nothing else because listActions has just created it.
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
