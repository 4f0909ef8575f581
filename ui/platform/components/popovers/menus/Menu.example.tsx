/*
 * Shows the menus in their main variants: plain actions, titled groups, long lists, nested levels
 * and a filter. The menus are given fixed data, and their actions do nothing when chosen, except
 * in the filter, which keeps its selection in state.
 */
import { useState } from 'react';
import { BUTTON_VARIANT } from '../../buttons/buttonConstants';
import { Row } from '../../buttons/exampleLayout';
import { StyledButton } from '../../buttons/StyledButton';
import { ActionsPopover } from './ActionsPopover';
import { ActionsPopoverSeparator } from './ActionsPopoverSeparator';
import { FilterActionsPopover, type FilterOption } from './FilterActionsPopover';
import { MenuPopover } from './MenuPopover';

/**
 * Shared by the three menus of `Actions`. The elements need keys because they are passed as an
 * array. Besides usual actions, they cover a disabled one, a separator and a destructive one.
 */
const employeeActions = [
  <StyledButton key="edit" label="Edit" iconClasses="icon-edit" />,
  <StyledButton key="copy" label="Duplicate" iconClasses="icon-copy" />,
  <StyledButton key="send" label="Send to manager" iconClasses="icon-send" disabled />,
  <ActionsPopoverSeparator key="line" />,
  <StyledButton
    key="delete"
    label="Delete"
    iconClasses="icon-delete"
    variant={BUTTON_VARIANT.DESTRUCTIVE}
  />,
];

/**
 * The first button has just an icon, so `ariaLabel` is its only name. The second has a visible
 * label and a more specific accessible name. The third can't be opened.
 */
export const Actions = () => (
  <Row>
    <ActionsPopover ariaLabel="Actions for Zoë Brüning" iconClasses="icon-more-actions">
      {employeeActions}
    </ActionsPopover>
    <ActionsPopover ariaLabel="Timesheet actions" label="Actions" iconClasses="icon-field-dpd">
      {employeeActions}
    </ActionsPopover>
    <ActionsPopover label="Actions" iconClasses="icon-field-dpd" disabled>
      {employeeActions}
    </ActionsPopover>
  </Row>
);

/**
 * Each separator has a text here and so acts as the title of the actions after it. These children
 * are written out one by one and need no keys.
 */
export const Groups = () => (
  <ActionsPopover label="Export" iconName="icon-download" iconClasses="icon-field-dpd">
    <ActionsPopoverSeparator text="Timesheets" />
    <StyledButton label="This week" />
    <StyledButton label="Last pay period" />
    <ActionsPopoverSeparator text="Absences" />
    <StyledButton label="Vacation balance" />
    <StyledButton label="Sick leave" />
  </ActionsPopover>
);

/**
 * Counts back from March 2027: index 0 gives "March 2027", index 3 "December 2026" and index 23
 * "April 2025". The first day exists in every month, so subtracting months never has to adjust the
 * day. The fixed start keeps the example the same whenever it is shown. It needs a global
 * `Temporal` when the module loads.
 */
const months = Array.from({ length: 24 }, (_, index) => {
  const day = new Temporal.PlainDate(2027, 3, 1).subtract({ months: index });
  return day.toLocaleString('en-US', { month: 'long', year: 'numeric' });
});
/**
 * The 24 months contain each month's name twice; the year in the label keeps the keys unique.
 */
const monthButtons = months.map((month) => <StyledButton key={month} label={month} />);

/**
 * Both menus have the same 24 entries, and only the first sets `isScrollLargeContent`, so the two
 * ways of handling a long list can be compared.
 */
export const LongMenus = () => (
  <Row>
    <ActionsPopover label="Pay month" iconClasses="icon-field-dpd" isScrollLargeContent>
      {monthButtons}
    </ActionsPopover>
    <ActionsPopover label="Month to copy from" iconClasses="icon-field-dpd">
      {monthButtons}
    </ActionsPopover>
  </Row>
);

/**
 * An entry has either a `component` with its properties, or `children` that form a further level.
 * "Export" leads to "More formats" and so reaches a third level. The disabled "Share" has one
 * empty child, which gives it the shape of an entry with a level below.
 */
export const Levels = () => (
  <MenuPopover
    ariaLabel="Report actions"
    iconClasses="icon-more-actions"
    menuItems={[
      { component: StyledButton, props: { label: 'Refresh', iconClasses: 'icon-update' } },
      {
        props: { key: 'export', label: 'Export', subLabel: '214 rows' },
        children: [
          { component: StyledButton, props: { label: 'Spreadsheet' } },
          { component: StyledButton, props: { label: 'PDF' } },
          {
            props: { key: 'more', label: 'More formats' },
            children: [
              { component: StyledButton, props: { label: 'CSV with semicolons' } },
              { component: StyledButton, props: { label: 'XML' } },
            ],
          },
        ],
      },
      { props: { key: 'share', label: 'Share', disabled: true }, children: [{ props: {} }] },
      { component: StyledButton, props: { label: 'Print', iconClasses: 'icon-print' } },
    ]}
  />
);

const options: FilterOption[] = [
  { value: 'all', name: 'All requests' },
  { value: 'open', name: 'Waiting for approval' },
  { value: 'approved', name: 'Approved' },
  { value: 'refused', name: 'Refused' },
];

export function Filter() {
  // Repeats the second option as a separate object. It is still marked as selected, because the
  // menu compares values.
  const [selected, setSelected] = useState<FilterOption>({
    value: 'open',
    name: 'Waiting for approval',
  });
  return (
    <FilterActionsPopover
      options={options}
      selectedItem={selected}
      onFilterChange={(_event, option) => setSelected(option)}
    />
  );
}
