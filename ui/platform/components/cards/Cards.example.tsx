/*
 * Shows cards with their possible parts, colours, footers and heights. Each exported component is
 * one example and places its cards in the local grid. The data for actions and surfaces is in
 * constants that several cards share. Only the example with actions has state, for the card that
 * can be selected.
 */
import { type ReactNode, useState } from 'react';
import { IconButton } from '../buttons/IconButton';
import { SimpleLink } from '../links/SimpleLink';
import { Card2 } from './Card2';
import type { CardModifications } from './Card2Frame';
import { SummaryCard } from './SummaryCard';

/**
 * Card2Frame compares the type of each child with its known parts and throws on others. These have
 * to be used as they are, since a component wrapped around Header would not be recognized.
 */
const { Header, Body, Footer, SHAPE_BG_COLOR, SURFACE_COLOR } = Card2;
const { Featured, MainContent } = Body;

/**
 * Columns are at least 280 pixels wide, or as wide as the container if that is narrower, so a
 * small screen doesn't overflow. A container of 600 pixels gets two columns of 292 pixels with a
 * gap of 16, as three would need 872.
 */
const Grid = ({ children }: { children: ReactNode }) => (
  <div
    style={{
      display: 'grid',
      gridTemplateColumns: 'repeat(auto-fill, minmax(min(100%, 280px), 1fr))',
      gap: 16,
    }}
  >
    {children}
  </div>
);

/**
 * The values have no `type`, so they get no class of their own.
 */
const JOB = [
  { label: 'Department', value: { children: 'Warehouse 4' } },
  { label: 'Manager', value: { children: 'Ioana Pătrașcu' } },
  { label: 'Hours a week', value: { children: '38:30' } },
];

/**
 * The third card has two headers. Only the first, "Open", gets the id that names the card, and
 * "Approved" has no id, so the document has no duplicate. Their level of 3 makes both h3 elements
 * instead of the default h2.
 */
export const Parts = () => (
  <Grid>
    <Card2>
      <Header
        title="Shift lead"
        secondaryTitle="Since March 1, 2024"
        iconProps={{ icon: 'icon-briefcase' }}
        tagsProps={[
          { key: 'type', label: 'Full-time' },
          { key: 'state', label: 'Active', modifiers: 'm-lime-lighter' },
        ]}
        tooltipProps={{ text: 'The job that your hours are booked on.' }}
      />
      <Body>
        <MainContent>
          <MainContent.LabelValueLayout data={JOB} isValueRightAligned />
        </MainContent>
      </Body>
    </Card2>
    <Card2>
      <Header title="Address">
        <SimpleLink href="#address">Edit</SimpleLink>
      </Header>
      <Body>
        <MainContent>
          <MainContent.LabelValueStackedLayout
            groupName="Home"
            data={[
              { label: 'Street', value: { children: 'Ulica Długa 12' } },
              { label: 'Town', value: { children: 'Gdańsk' } },
            ]}
          />
          <MainContent.InlineMessage message="Your company checks changes." />
        </MainContent>
      </Body>
    </Card2>
    <Card2>
      <Header title="Open" headingLevel={3} />
      <Body>Two timesheets</Body>
      <Header title="Approved" headingLevel={3} />
      <Body>Eleven timesheets</Body>
    </Card2>
  </Grid>
);

/**
 * The first two cards use SummaryCard and the last a plain Card2 with a shape, all with featured
 * content. The period's progress counts from November 2, 2026 to January 15, 2027, which gives 74
 * days.
 */
export const Summaries = () => (
  <Grid>
    <SummaryCard>
      <Header title="This week" />
      <Body>
        <Featured>
          <Featured.Text size="large">29:18</Featured.Text>
          <Featured.Text size="small" color="grey">
            of 38:30 hours
          </Featured.Text>
        </Featured>
      </Body>
    </SummaryCard>
    <SummaryCard modifications={{ hasBorder: true, surface: { bgColor: SURFACE_COLOR.GREY } }}>
      <Header title="Probation" />
      <Body>
        <Featured>
          <Featured.TimeProgress currentValue="2027-01-15" from="2026-11-02" to="2027-05-01" />
        </Featured>
      </Body>
    </SummaryCard>
    <Card2 modifications={{ shape: { bgColor: SHAPE_BG_COLOR.TEAL } }}>
      <Header title="Absences" />
      <Body>
        <Featured>
          <Featured.Text size="large">3</Featured.Text>
        </Featured>
      </Body>
    </Card2>
  </Grid>
);

/**
 * MainActions uses the labels as React keys, so they have to differ within a list. The last entry
 * shows a disabled button.
 */
const MAIN = [{ label: 'Open' }, { label: 'Duplicate' }, { label: 'Archive', disabled: true }];
const SPLIT = [{ label: 'Approve' }, { label: 'Approve and lock' }];
/**
 * Only some entries have a `counter` or `unread`, so the examples cover icons with and without
 * them.
 */
const ICONS = [
  { label: 'Notes', iconClass: 'icon-note', counter: 2, unread: true },
  { label: 'Documents', iconClass: 'icon-clip', counter: 4 },
  { label: 'History', iconClass: 'icon-recently-visited' },
  { label: 'Print', iconClass: 'icon-print' },
  { label: 'Share', iconClass: 'icon-share' },
  { label: 'Delete', iconClass: 'icon-delete' },
];
/**
 * One object for two uses: it is passed whole as `quickActions` to the combined footer and spread
 * into the props of QuickActions.
 */
const QUICK = { iconActions: ICONS, labelActions: [{ label: 'Move to another team' }] };

/**
 * A complete card whose `children` become the footer's content. It wraps the card from outside,
 * because Card2Frame would reject it as a part inside one.
 */
const Acting = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card2>
    <Header title={title} />
    <Body>Week 27, Ioana Pătrașcu</Body>
    <Footer>{children}</Footer>
  </Card2>
);

export function Actions() {
  // Both the card and its footer read this value, so the card's `m-selected` class and the state
  // of the selection action can't diverge. The footer changes it through `onSelect`.
  const [isSelected, setIsSelected] = useState(false);
  return (
    <Grid>
      <Acting title="Main actions">
        <Footer.MainActions actions={MAIN} splitActions={SPLIT} />
      </Acting>
      <Acting title="Both">
        <Footer.MainAndQuickActionsFooter mainActions={MAIN} quickActions={QUICK} />
      </Acting>
      <Acting title="Quick actions">
        <Footer.QuickActions {...QUICK} />
      </Acting>
      <Card2 isSelected={isSelected}>
        <Header title="To choose" />
        <Body>Early shift in Gdańsk</Body>
        <Footer>
          <Footer.SelectionWithQuickActions
            isSelected={isSelected}
            onSelect={setIsSelected}
            iconActions={ICONS.slice(0, 2)}
          />
        </Footer>
      </Card2>
      <Acting title="Of its own">
        <Footer.VariableActionsFooter
          leftFooterActions="Changed today"
          rightFooterActions={<IconButton iconName="icon-edit" ariaLabel="Edit" />}
        />
      </Acting>
    </Grid>
  );
}

/**
 * The names are both titles and React keys, so they have to be unique. After the four fixed
 * entries comes one for each shape colour, named by its class without the first two characters.
 * The type of the callback's result keeps each pair a tuple, where TypeScript would otherwise
 * infer an array.
 */
const SURFACES: [string, CardModifications][] = [
  ['With a border', {}],
  ['Without one', { hasBorder: false }],
  ['Grey', { surface: { bgColor: SURFACE_COLOR.GREY } }],
  ['Themed', { surface: { bgColor: SURFACE_COLOR.THEMED } }],
  ...Object.values(SHAPE_BG_COLOR).map((bgColor): [string, CardModifications] => [
    bgColor.slice(2),
    { shape: { bgColor } },
  ]),
];

export const Surfaces = () => (
  <Grid>
    {SURFACES.map(([name, modifications]) => (
      <Card2 key={name} modifications={modifications}>
        <Header title={name} />
        <Body>
          <SimpleLink href="#card">Open the card</SimpleLink>
        </Body>
      </Card2>
    ))}
  </Grid>
);

/**
 * Twelve paragraphs, "Entry 1" to "Entry 12", which are meant to exceed the limited height below.
 */
const LINES = Array.from({ length: 12 }, (_, index) => <p key={index}>Entry {index + 1}</p>);

/**
 * Both cards are in boxes 260 pixels high. The first gets all the lines, the second just one, so
 * that its footer follows the short content. `isDynamicContent` takes effect here because the card
 * has exactly one body and one footer; with two bodies Card2Frame would ignore it.
 */
export const OfLimitedHeight = () => (
  <Grid>
    {[false, true].map((isDynamicContent) => (
      <div key={String(isDynamicContent)} style={{ height: 260 }}>
        <Card2 modifications={{ isDynamicContent }}>
          <Header title={isDynamicContent ? 'Dynamic, short' : 'Scrolls'} />
          <Body>{isDynamicContent ? LINES[0] : LINES}</Body>
          <Footer>
            <Footer.MainActions actions={MAIN} />
          </Footer>
        </Card2>
      </div>
    ))}
  </Grid>
);
