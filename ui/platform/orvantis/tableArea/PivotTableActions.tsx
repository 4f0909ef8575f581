import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ActionsPopoverSeparator } from '../../components/popovers/menus/ActionsPopoverSeparator';
import { MenuPopover } from '../../components/popovers/menus/MenuPopover';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import { ResizePanel } from '../../components/sections/ResizePanel';
import { MIN_TABLE_CONTENT_HEIGHT } from '../contract/exploreSettings';
import { EXPLORE_ACTION_IDS } from '../rules/exploreConstants';
import './PivotTableActions.css';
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
  const opener = useRef<HTMLButtonElement>(null);
  const [isResizing, setIsResizing] = useState(false);
  const sizeItems: MenuItem[] = [
    { component: ActionsPopoverSeparator, props: { key: 'size_separator' } },
    {
      component: StyledButton,
      props: {
        key: 'adjustSize',
        label: localize('core.adjustSize'),
        noPresetStyles: true,
        disabled: isPivotFullScreen,
        onClick: () => setIsResizing(true),
      },
    },
  ];
  const menuItems = isDisabled ? collapsedActions : [...collapsedActions, ...sizeItems];
  return (
    <div className="c-pivot-table-actions">
      <MenuPopover
        buttonRef={opener}
        iconClasses="icon-more-actions"
        ariaLabel={localize('core.actions')}
        isUseAriaLabelForTitle
        disabled={!menuItems.length}
        menuItems={menuItems}
      />
      {!isDisabled && (
        <ResizePanel
          isOpened={isResizing && !isPivotFullScreen}
          openerRef={opener}
          isWidthResizeDisabled
          buttonsConfig={{
            HEIGHT_GROW: { onClick: () => onChangeSize(HEIGHT_GROW) },
            HEIGHT_SHRINK: {
              onClick: () => onChangeSize(HEIGHT_SHRINK),
              isDisabled: contentHeight <= MIN_TABLE_CONTENT_HEIGHT,
            },
          }}
          onClose={() => setIsResizing(false)}
        />
      )}
    </div>
  );
}
