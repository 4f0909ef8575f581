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
  /** What the owner offers; the size follows. */
  collapsedActions: readonly MenuItem[];
  /** In steps. */
  contentHeight: number;
  onChangeSize: (change: HeightChange) => void;
  isDisabled?: boolean;
  isPivotFullScreen?: boolean;
}

/** What else can be done with the table, among it making it higher or lower. */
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
