/*
 * Shows the link components side by side in their states, sizes and surroundings. Most addresses
 * are fragments such as "#timesheet", so a click stays on the example page. The classic links need
 * a setting of their own, which `Classic` makes before it returns them.
 */
import { Config } from '@tovu/runtime';
import { FlexGrid } from '../layout/FlexGrid';
import { ClassicLink } from './ClassicLink';
import { ExternalLink } from './ExternalLink';
import { IconLink } from './IconLink';
import { Link } from './Link';
import { LINK_MODIFIERS } from './linkModifiers';
import { SimpleLink } from './SimpleLink';

/**
 * Shared by the examples that line up several links. Wrapping keeps them readable in a narrow
 * window, with 20 between neighbours and 10 between lines.
 */
const row = {
  crossAxisAlign: FlexGrid.ALIGN.MIDDLE,
  canWrapChildren: true,
  spaceBetweenChildren: { mainAxis: 20, crossAxis: 10 },
} as const;

/**
 * The disabled link gets the class `m-disabled`, but it can still be clicked unless the company's
 * toggle puts it out of reach.
 */
export const States = () => (
  <FlexGrid {...row}>
    <SimpleLink href="#timesheet">Timesheet</SimpleLink>
    <SimpleLink href="#timesheet" isSelected>
      Selected
    </SimpleLink>
    <SimpleLink href="#timesheet" isDisabled>
      Disabled
    </SimpleLink>
    <SimpleLink href="#timesheet" modifiers={LINK_MODIFIERS.UNDERLINE}>
      Underlined
    </SimpleLink>
    <SimpleLink href="#timesheet" modifiers={LINK_MODIFIERS.MONOCHROME}>
      In the text’s colour
    </SimpleLink>
    <SimpleLink href="#timesheet" modifiers={LINK_MODIFIERS.BOX}>
      As a button
    </SimpleLink>
  </FlexGrid>
);

/**
 * The space in the route is encoded for the `href`, as "#timesheet/week%2027", while the navigator
 * gets the route as written. The outside address has no scheme, so `ExternalLink` adds one.
 */
export const InText = () => (
  <p>
    Two punches are missing. Add them in <Link to="timesheet/week 27">your timesheet</Link>, or read{' '}
    <ExternalLink link="help.halden-voss.example/punches" label="how punches are counted" /> first.
  </p>
);

/**
 * The last link has no text, so its name comes from `ariaLabel`, which turns the icon into a
 * labelled image.
 */
export const WithIcons = () => (
  <FlexGrid {...row}>
    <ExternalLink
      link="https://halden-voss.example"
      label="Company site"
      iconClass="icon-external-link"
      isIconRightAlignment
    />
    <IconLink
      href="#documents"
      iconClasses="icon-document"
      badgeProps={{ counter: 4, modifiers: 'm-medium' }}
    >
      Documents
    </IconLink>
    <IconLink href="#pay" iconClasses="icon-download" mode={IconLink.MODES.BTN_META}>
      Pay slip
    </IconLink>
    <IconLink href="#calendar" iconClasses="icon-calendar" ariaLabel="Calendar" />
  </FlexGrid>
);

/**
 * Without an `href` these links point to "#". The second has no modifier, for comparison with the
 * others.
 */
export const Sizes = () => (
  <FlexGrid {...row}>
    <SimpleLink modifiers={LINK_MODIFIERS.COPY_SM}>Small</SimpleLink>
    <SimpleLink>As the text</SimpleLink>
    <SimpleLink modifiers={LINK_MODIFIERS.FONT_16}>Larger</SimpleLink>
    <SimpleLink modifiers={LINK_MODIFIERS.HEADING_XS}>Heading</SimpleLink>
    <SimpleLink modifiers={LINK_MODIFIERS.LARGE}>Large</SimpleLink>
  </FlexGrid>
);

/**
 * The narrow box makes the long label wrap, and `lineClamp` hands the limit of two lines to the
 * stylesheet as `--line-clamp`.
 */
export const Truncated = () => (
  <div style={{ maxWidth: 260 }}>
    <SimpleLink isTruncated lineClamp={2}>
      Overtime of the whole logistics team in Gdańsk and Trondheim by cost center, first half of
      2027
    </SimpleLink>
  </div>
);

/** Links as they look on a page of the classic site. */
export function Classic() {
  // Has to be set before the children render, because outside a classic page `ClassicLink` renders
  // its children without a link.
  Config.set({ isBlendedUX: true });
  return (
    <FlexGrid {...row}>
      <ClassicLink uri="/ta/payroll">Payroll</ClassicLink>
      <ClassicLink uri="/ta/payroll" type="box">
        Payroll settings
      </ClassicLink>
      <ClassicLink onclick="openTaxForms()">Tax forms</ClassicLink>
      <ClassicLink uri="/ta/print" iconClass="icon-print" tooltip="Print" />
    </FlexGrid>
  );
}
