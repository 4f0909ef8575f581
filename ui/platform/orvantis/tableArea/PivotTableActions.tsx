import { localize } from '@tovu/i18n';
import { CardActions } from '../../charts/cards/CardActions';
import { ActionsPopoverSeparator } from '../../components/popovers/menus/ActionsPopoverSeparator';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import { MIN_TABLE_CONTENT_HEIGHT } from '../contract/exploreSettings';
import { createEntry } from '../controls/menuEntries';
import { EXPLORE_ACTION_IDS } from '../rules/exploreConstants';
import './texts';

const { HEIGHT_GROW, HEIGHT_SHRINK } = EXPLORE_ACTION_IDS.CHART_SIZE_ACTIONS;
export type HeightChange = typeof HEIGHT_GROW | typeof HEIGHT_SHRINK;

interface PivotTableActionsProps {
  /** The first items of the table's menu. The items for the table's size follow them. */
  collapsedActions: readonly MenuItem[];
  /** The table's height, in steps of 50 px, which are added to a base height of 100 px. */
  contentHeight: number;
  onChangeSize: (change: HeightChange) => void;
  isDisabled?: boolean;
  isPivotFullScreen?: boolean;
}

/** The menu with further actions for the table, such as changing its height. */
export function PivotTableActions({
  collapsedActions,
  contentHeight,
  onChangeSize,
  isDisabled = false,
  isPivotFullScreen,
}: PivotTableActionsProps) {
  const listSizeItems = (adjustSize: () => void): MenuItem[] => [
    { component: ActionsPopoverSeparator, props: { key: 'size_separator' } },
    createEntry({
      key: 'adjustSize',
      label: localize('core.adjustSize'),
      disabled: isPivotFullScreen,
      onClick: adjustSize,
    }),
  ];
  const buttonsConfig = {
    HEIGHT_GROW: { onClick: () => onChangeSize(HEIGHT_GROW) },
    HEIGHT_SHRINK: {
      onClick: () => onChangeSize(HEIGHT_SHRINK),
      isDisabled: contentHeight <= MIN_TABLE_CONTENT_HEIGHT,
    },
  };
  return (
    <CardActions
      listItems={(adjustSize) =>
        isDisabled ? collapsedActions : [...collapsedActions, ...listSizeItems(adjustSize)]
      }
      ariaLabel={localize('core.actions')}
      isUseAriaLabelForTitle
      isWidthResizeDisabled
      buttonsConfig={isDisabled || isPivotFullScreen ? null : buttonsConfig}
    />
  );
}
