/*
 * Sample lists of labels and values for `OneColumnLayout`, with the same six rows drawn beside and
 * under their labels, and a list without rows.
 */
import { Tag } from '../display/Tag';
import { OneColumnLayout } from './OneColumnLayout';

/**
 * `as const` keeps each `type` a literal. Widened to `string`, it would no longer select a member
 * of the row union.
 */
const values = [
  { type: 'text', label: 'Manager', value: 'Ioana Pătrașcu' },
  { type: 'button', label: 'Timesheet', value: 'Open week 27' },
  { type: 'link', label: 'Handbook', value: 'example.com', link: 'example.com' },
  {
    type: 'custom',
    label: 'State',
    component: <Tag label="Approved" modifiers="m-lime-lighter" />,
  },
  { type: 'textArea', label: 'Reason', name: 'reason', value: 'Moving house', isReadOnly: true },
  { type: 'upload', label: 'Lease', fileType: 'application/pdf' },
] as const;

export const Rows = () => <OneColumnLayout values={values} isLabelFixedWidth />;

export const Stacked = () => <OneColumnLayout values={values} isLabelStacked />;

export const Empty = () => <OneColumnLayout />;
