/*
 * Renders a card's main actions in a group of buttons that can collapse. An optional split button
 * comes first, followed by one labelled button per action. State and collapsing are left to
 * CollapsibleButtonsGroup, which gets a label and a weight for each action.
 */
import type { MouseEvent } from 'react';
import { CollapsibleButtonsGroup } from '../buttonRows/CollapsibleButtonsGroup';
import { SplitButton } from '../buttonRows/SplitButton';
import { IconButton } from '../buttons/IconButton';
import { StyledButton } from '../buttons/StyledButton';

export interface SplitAction {
  label: string;
  onClick?: (event: MouseEvent<HTMLButtonElement>) => void;
  trackingId?: string;
}

/**
 * `label` is also the React key, so it has to be unique among the actions.
 */
export interface MainAction extends SplitAction {
  disabled?: boolean;
}

interface MainActionsProps {
  actions: readonly MainAction[];
  /** The first action is a button, and the others are in its menu. */
  splitActions?: readonly SplitAction[];
  alignment?: (typeof ALIGNMENT)[keyof typeof ALIGNMENT];
}

/**
 * Taken from the group so that the values offered here match those it accepts.
 */
const { ALIGNMENT, GroupIcons } = CollapsibleButtonsGroup;

/** The main actions of a card, as buttons with labels. */
export function MainActions({
  actions,
  splitActions: [splitAction, ...furtherActions] = [],
  alignment = ALIGNMENT.CENTER,
}: MainActionsProps) {
  // An empty or omitted `splitActions` leaves `splitAction` undefined, so no split button appears.
  // Weights fall from left to right: three actions get 3, 2 and 1.
  return (
    <CollapsibleButtonsGroup alignment={alignment} isItemsStylesReset>
      {splitAction && (
        <GroupIcons key="split-button">
          <SplitButton {...splitAction}>
            {furtherActions.map((action) => (
              <StyledButton key={action.label} {...action} noPresetStyles />
            ))}
          </SplitButton>
        </GroupIcons>
      )}
      {actions.map(({ label, disabled, onClick, trackingId }, index) => (
        <GroupIcons key={label}>
          <GroupIcons.Icon
            key={label}
            titleCollapsed={label}
            weight={actions.length - index}
            disabled={disabled}
          >
            <IconButton isDisabled={disabled} onClick={onClick} trackingId={trackingId}>
              {label}
            </IconButton>
          </GroupIcons.Icon>
        </GroupIcons>
      ))}
    </CollapsibleButtonsGroup>
  );
}
// Lets callers choose an alignment without importing CollapsibleButtonsGroup.
MainActions.ALIGNMENT = ALIGNMENT;
