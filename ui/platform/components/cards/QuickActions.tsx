/*
 * Spreads the secondary actions of a card over a row of icon buttons and a menu. `QuickActions`
 * cuts `iconActions` at `MOST_ICONS`: the first part becomes the row, and the rest goes into the
 * menu ahead of all `labelActions`. Both parts are handed to `CollapsibleButtonsGroup`, and two
 * helpers derive the props that an action needs when collapsed and the attributes of its button in
 * the row.
 */
import type { MouseEvent } from 'react';
import { CollapsibleButtonsGroup } from '../buttonRows/CollapsibleButtonsGroup';
import { Button } from '../buttons/Button';
import { IconButton } from '../buttons/IconButton';
import { StateIconButton } from '../display/StateIconButton';

export interface QuickAction {
  /**
   * Also the React key, so labels must differ within the row and within the menu.
   */
  label: string;
  /** Required for icon buttons. In the card's menu, an action without an icon is shown as text. */
  iconClass?: string;
  /**
   * Shown for actions with an icon. An action that is text in the menu gets neither this nor
   * `unread`.
   */
  counter?: number;
  unread?: boolean;
  onClick?: (event: MouseEvent<HTMLButtonElement>) => void;
  /**
   * Replaces the name built from counter and label, so a caller who sets it has to include the
   * count if it should be read out.
   */
  ariaLabel?: string;
}

export interface QuickActionsProps {
  iconActions?: readonly QuickAction[];
  /** Actions that are always in the card's menu, and not shown as icon buttons. */
  labelActions?: readonly QuickAction[];
}

const { ALIGNMENT, CollapsibleIcon } = CollapsibleButtonsGroup;
const MOST_ICONS = 4;

/** Icon buttons for secondary actions of a card. From the fifth on, they are in a menu. */
export function QuickActions({ iconActions = [], labelActions = [] }: QuickActionsProps) {
  // Six icon actions and one label action give four buttons in the row and three entries in the
  // menu. The weights in the row count down from the number of buttons, here 4, 3, 2 and 1, so the
  // first action has the highest.
  const shown = iconActions.slice(0, MOST_ICONS);
  const collapsed = [...iconActions.slice(MOST_ICONS), ...labelActions];
  return (
    <CollapsibleButtonsGroup
      alignment={ALIGNMENT.RIGHT}
      collapsedChildren={collapsed.map((action) =>
        action.iconClass ? (
          <CollapsibleIcon key={action.label} {...getCollapsedLook(action)}>
            <IconButton
              iconName={action.iconClass}
              ariaLabel={action.ariaLabel}
              onClick={action.onClick}
            />
          </CollapsibleIcon>
        ) : (
          <Button
            key={action.label}
            noPresetStyles
            ariaLabel={action.ariaLabel}
            onClick={action.onClick}
          >
            {action.label}
          </Button>
        ),
      )}
    >
      {shown.map((action, index) => (
        <CollapsibleIcon
          key={action.label}
          weight={shown.length - index}
          {...getCollapsedLook(action)}
        >
          <StateIconButton
            title={action.label}
            iconName={action.iconClass}
            counter={action.counter}
            unread={action.unread}
            onClick={action.onClick}
            attrs={getAttributes(action)}
          />
        </CollapsibleIcon>
      ))}
    </CollapsibleButtonsGroup>
  );
}

/**
 * Defined after the component that uses it, which works because the component calls it only when
 * rendering, after the module has been evaluated.
 */
const getCollapsedLook = ({ label, counter, unread }: QuickAction) => ({
  titleCollapsed: label,
  countCollapsed: counter,
  unreadCollapsed: unread,
});

/**
 * A counter of 3 with the label "Notes" gives "3 Notes". A counter of 0 gives the label alone,
 * though `data-counter` is still 0.
 */
const getAttributes = ({ label, counter, ariaLabel }: QuickAction) => ({
  'data-counter': counter,
  'aria-label': ariaLabel ?? (counter ? `${counter} ${label}` : label),
});
