/*
 * Shows the icon buttons and links in their variants, one row per exported component. Most rows
 * are static and differ in props alone, while `Everyday` holds state, because its expanding and
 * masking buttons leave that to their parent.
 */
import { useState } from 'react';
import { LinkButton } from '../links/LinkButton';
import { AddButton } from './AddButton';
import { ArrowButton } from './ArrowButton';
import { CloseIconButton } from './CloseIconButton';
import { ExpandButton } from './ExpandButton';
import { EyeIconButton } from './EyeIconButton';
import { Row } from './exampleLayout';
import { FullScreenButton } from './FullScreenButton';
import { IconButton } from './IconButton';
import { IconButtonCollapsible } from './IconButtonCollapsible';
import { SideArrowButton } from './SideArrowButton';

/**
 * These buttons have no children and so no visible text, which is why each one needs an
 * `ariaLabel`. The two disabled buttons differ in "m-box" alone.
 */
export const IconsAlone = () => (
  <Row>
    <IconButton iconName="icon-edit" ariaLabel="Edit" />
    <IconButton iconName="icon-print" ariaLabel="Print" modifiers="m-border" />
    <IconButton
      iconName="icon-filter"
      ariaLabel="Filter"
      modifiers="m-border m-squircle m-monochrome"
    />
    <IconButton iconName="icon-chat" ariaLabel="Messages" modifiers="m-unread" />
    <IconButton iconName="icon-settings" ariaLabel="Settings" modifiers="m-big-icon" />
    <IconButton iconName="icon-delete" ariaLabel="Delete" isDisabled />
    <IconButton iconName="icon-delete" ariaLabel="Delete" isDisabled modifiers="m-box" />
  </Row>
);

/**
 * The active and the wrong state are plain modifiers here. Without `onClick`, a press changes
 * neither of them.
 */
export const States = () => (
  <Row>
    <IconButton iconName="icon-list-view" ariaLabel="List" modifiers="m-active" />
    <IconButton iconName="icon-grid-view" ariaLabel="Tiles" />
    <IconButton
      iconName="icon-error-message-filled"
      ariaLabel="Two entries are wrong"
      modifiers="m-status-error"
    />
    <ul>
      <li style={{ display: 'flex', alignItems: 'center', gap: 8 }}>
        Bram Ødegård
        <IconButton iconName="icon-edit" ariaLabel="Edit" modifiers="m-visible-on-select" />
      </li>
    </ul>
  </Row>
);

/**
 * A single icon on either side, as in "Download" and "View all", gives the button "m-one-icon".
 * The date range has an icon on both sides and goes without that class.
 */
export const WithLabels = () => (
  <Row>
    <IconButton iconName="icon-download">Download</IconButton>
    <IconButton rightIcon="icon-link-arrow">View all</IconButton>
    <IconButton iconName="icon-filter" modifiers="m-monochrome">
      Filter
    </IconButton>
    <IconButton
      iconName="icon-calendar"
      rightIcon="icon-field-dpd"
      modifiers="m-border m-monochrome"
    >
      Mar 15 – Mar 28
    </IconButton>
    <IconButton iconName="icon-email" isDisabled>
      Send reminder
    </IconButton>
  </Row>
);

/**
 * The label "Add break" is the same throughout, so the differences between those buttons come from
 * their modifiers. The one without modifiers shows the default size.
 */
export const Sizes = () => (
  <Row>
    <IconButton iconName="icon-copy" ariaLabel="Copy" modifiers="m-compact m-small-icon" />
    <IconButton iconName="icon-plus" modifiers="m-small-items">
      Add break
    </IconButton>
    <IconButton iconName="icon-plus" modifiers="m-compact m-small-icon">
      Add break
    </IconButton>
    <IconButton iconName="icon-plus">Add break</IconButton>
    <IconButton iconName="icon-plus" modifiers="m-large m-large-font">
      Add break
    </IconButton>
  </Row>
);

export function Everyday() {
  // Shared by both expanding buttons, so a click on either one switches both. The first then
  // changes from "Show 12 more" to "Show less", and the second, which has no labels, changes its
  // title.
  const [isExpanded, setIsExpanded] = useState(false);
  // Unlike `onToggle`, the `onClick` of `EyeIconButton` doesn't receive the next state, so the
  // handler below negates this value itself. The button also needs `isCanMask`, as it is disabled
  // without it.
  const [isMasked, setIsMasked] = useState(true);
  return (
    <Row>
      <AddButton />
      <ExpandButton
        isExpanded={isExpanded}
        onToggle={setIsExpanded}
        collapsedLabel="Show 12 more"
        expandedLabel="Show less"
      />
      <ExpandButton isExpanded={isExpanded} onToggle={setIsExpanded} />
      <EyeIconButton isCanMask isMaskIconToggle={isMasked} onClick={() => setIsMasked(!isMasked)} />
      <ArrowButton direction="UP" />
      <ArrowButton direction="DOWN" />
      <SideArrowButton direction="LEFT" mode="SQUARE" isDisabled />
      <SideArrowButton direction="RIGHT" mode="SQUARE" />
      <FullScreenButton />
      <CloseIconButton />
    </Row>
  );
}

/**
 * A count of 3 gives "Comments (3)". A count of 0 is left out, so the second entry reads just
 * "Attachments".
 */
export const InMenus = () => (
  <Row>
    <IconButtonCollapsible title="Comments" count={3} unread icon="icon-chat" />
    <IconButtonCollapsible title="Attachments" count={0} icon="icon-clip" />
  </Row>
);

export const Links = () => (
  <Row>
    <LinkButton to="timesheets" label="All timesheets" />
    <LinkButton to="reports" icon="icon-reports" label="Reports" />
    <LinkButton to="profile" label="José’s profile" isSmall />
  </Row>
);
