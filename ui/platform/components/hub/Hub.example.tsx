/*
 * Shows the hub layout once with all its content and once empty. Plain labels become link records,
 * which go into groups directly or by category, and reach the layout as props.
 */
import { StyledButton } from '../buttons/StyledButton';
import { HubLayout } from './HubLayout';
import type { HubGroup, HubLinkRecord } from './hubRecords';

/**
 * The id comes from the label, as in "Time zones" and `time-zones`, so two links with the same
 * label would share an id.
 */
const toLink = (label: string): HubLinkRecord => ({
  linkId: label.toLowerCase().replaceAll(' ', '-'),
  label,
  url: 'buttons/examples',
  description: `All about ${label.toLowerCase()}`,
});

/**
 * Splits off the first link, which gets a tooltip below, while the other eight are used as they
 * are.
 */
const [holidays, ...timeLinks] = [
  'Holidays',
  'Shifts',
  'Breaks',
  'Overtime',
  'Rounding',
  'Time zones',
  'Terminals',
  'Schedules',
  'Absences',
].map(toLink);

const GROUPS: HubGroup[] = [
  {
    id: 'people',
    label: 'People',
    icon: 'icon-team',
    description: 'Who works here, and as what',
    categories: [
      {
        categoryId: 'jobs',
        label: 'By job',
        links: ['Buyer', 'Planner', 'Shift lead'].map(toLink),
      },
      {
        categoryId: 'employers',
        label: 'By employer',
        description: 'Companies of the group',
        links: ['Worvio GmbH', 'Worvio Logistique SAS'].map(toLink),
      },
    ],
  },
  {
    id: 'time',
    label: 'Time',
    icon: 'icon-recently-visited',
    links: [
      {
        ...(holidays as HubLinkRecord),
        tooltip: {
          label: 'Each country has its own.',
          link: { url: '/gallery/', label: 'See countries' },
        },
      },
      ...timeLinks,
    ],
  },
  { id: 'pay', label: 'Pay', icon: 'icon-pay', links: ['Pay groups', 'Bank accounts'].map(toLink) },
];

/**
 * Both links keep the `url` from `toLink`; the fields after the spread add a second address, of a
 * different kind for each.
 */
const CARD = {
  categories: [
    {
      categoryId: 'read',
      label: 'Worth reading',
      icon: 'icon-idea',
      links: [
        { ...toLink('The first week'), recentLinkUrl: 'first-week' },
        { ...toLink('Handbook'), externalUrl: 'https://example.com' },
      ],
    },
  ],
};

export const Groups = () => (
  <HubLayout
    title="Company settings"
    description="What applies to all who work here"
    groups={GROUPS}
    card={CARD}
    isSeeAllExpanded
    showDescriptionsToggle
    actionButtons={[<StyledButton key="new" label="New company" />]}
  />
);

/**
 * Passes neither groups nor a card, so the message is all the layout is given.
 */
export const Empty = () => <HubLayout emptyStateMessage="There is nothing to set up yet." />;
