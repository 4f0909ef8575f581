/*
 * Shows the collapsible button row in several settings: resizable by hand, narrow from the start,
 * on a touch screen, and with icons, links and a fixed popover entry. The first two share one set
 * of actions, so they differ only in their starting width.
 */
import { IconButton } from '../buttons/IconButton';
import { InlineButton } from '../buttons/InlineButton';
import { StyledButton } from '../buttons/StyledButton';
import { TouchScreenView } from '../touchScreen/TouchScreenView';
import { CollapsibleButtonsGroup } from './CollapsibleButtonsGroup';
import { SplitButton } from './SplitButton';

const { Group, GroupIcons, GroupLinks, CollapsibleIcon } = CollapsibleButtonsGroup;
/**
 * CSS `resize` has no effect while `overflow` is `visible`, so `hidden` is what makes the corner
 * draggable.
 */
const resizable = {
  overflow: 'hidden',
  padding: 4,
  maxWidth: '100%',
  resize: 'horizontal',
} as const;

/**
 * Eight items in two titled groups of four; the split button counts as one item. The elements sit
 * in an array, so each group needs a key.
 */
const timesheetActions = [
  <Group key="approval" title="Approval">
    <SplitButton key="approve" label="Approve" isPrimary>
      <StyledButton label="Approve and lock" />
      <StyledButton label="Approve whole team" />
    </SplitButton>
    <StyledButton key="send-back" label="Send back" />
    <StyledButton key="forward" label="Forward" />
    <CollapsibleIcon key="comments" titleCollapsed="Comments" countCollapsed={3} unreadCollapsed>
      <IconButton iconName="icon-chat" ariaLabel="Comments (3)" modifiers="m-unread" />
    </CollapsibleIcon>
  </Group>,
  <Group key="timesheet" title="Timesheet">
    <StyledButton key="copy" label="Copy last week" />
    <StyledButton key="print" label="Print" iconClasses="icon-print" />
    <StyledButton key="export" label="Export" iconClasses="icon-download" />
    <StyledButton key="history" label="History" />
  </Group>,
];

export const DragTheCorner = () => (
  <div style={resizable}>
    <CollapsibleButtonsGroup isHideFromRight>{timesheetActions}</CollapsibleButtonsGroup>
  </div>
);

/**
 * 340 px is just the initial width; the corner can still be dragged, up to the full width of the
 * parent.
 */
export const Narrow = () => (
  <div style={{ ...resizable, width: 340 }}>
    <CollapsibleButtonsGroup isHideFromRight>{timesheetActions}</CollapsibleButtonsGroup>
  </div>
);

/**
 * The buttons are direct children here, without any group around them.
 */
export const UnderThumbs = () => (
  <TouchScreenView>
    <CollapsibleButtonsGroup isHideFromRight isFullWidthOnMobile>
      <StyledButton label="Clock in" primary />
      <StyledButton label="Change cost center" />
      <StyledButton label="Request time off" />
    </CollapsibleButtonsGroup>
  </TouchScreenView>
);

/**
 * Because of `collapsedChildren`, the popover button stays at the end of the row even when all
 * other items fit.
 */
export const IconsAndLinks = () => (
  <div style={resizable}>
    <CollapsibleButtonsGroup
      alignment="right"
      collapsedChildren={<StyledButton label="Delete report" iconClasses="icon-delete" />}
    >
      <StyledButton label="Run report" primary />
      <GroupIcons>
        <CollapsibleIcon titleCollapsed="Filter" countCollapsed={2}>
          <IconButton iconName="icon-filter" ariaLabel="Filter" />
        </CollapsibleIcon>
        <CollapsibleIcon titleCollapsed="Columns">
          <IconButton iconName="icon-add-remove-columns" ariaLabel="Columns" />
        </CollapsibleIcon>
      </GroupIcons>
      <GroupLinks>
        <InlineButton>Learn about reports</InlineButton>
      </GroupLinks>
    </CollapsibleButtonsGroup>
  </div>
);
