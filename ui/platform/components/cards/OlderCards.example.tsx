/*
 * Examples of cards and of the values shown in them, each export being one scene without state.
 * Handlers do nothing, so the scenes show only the look. The two data set scenes share one list,
 * which makes them differ in nothing but `isCompact`.
 */
import { StyledButton } from '../buttons/StyledButton';
import { ClockTimer } from '../display/ClockTimer';
import { Card, CardBody, CardFooter, CardHeader } from './Card';
import { DataSet } from './DataSet';
import { HistoryCard } from './HistoryCard';

/**
 * The scenes with cards share this width. `History` spreads it into its own style, since it needs
 * a grid too.
 */
const narrow = { maxWidth: 420 } as const;

export const Frame = () => (
  <div style={narrow}>
    <Card>
      <CardHeader alignLeft="Bank account" alignRight="1 of 2" />
      <CardBody>Your pay goes to the account that ends in 4102.</CardBody>
      <CardFooter alignLeft="Checked today" alignRight={<StyledButton label="Change" />} />
    </Card>
  </div>
);

/**
 * The first card has attachments and handlers, the second only an id, a title and its content, so
 * both extremes can be compared.
 */
export const History = () => (
  <ul style={{ ...narrow, display: 'grid', gap: 12 }}>
    <HistoryCard
      id="raise"
      title="Pay raised"
      attachmentsCount={2}
      onAttachmentsClick={() => {}}
      onNotesClick={() => {}}
      onDeleteClick={() => {}}
    >
      From 24.10 to 25.80 an hour
    </HistoryCard>
    <HistoryCard id="hired" title="Hired">
      Warehouse 4, Gdańsk
    </HistoryCard>
  </ul>
);

/**
 * `as const` keeps each `type` as its literal, such as 'NUMBER', instead of widening it to string.
 * It also makes the list read-only.
 */
const items = [
  { type: 'NUMBER', data: 12, title: 'Team members' },
  { type: 'EMAIL', data: 'ioana@example.com' },
  { type: 'PHONE', data: '+48 58 555 01 20' },
  { type: 'STEPS', data: 2, title: 'Second of four steps' },
  { type: 'TEXT', data: 'Warehouse 4' },
] as const;

export const Values = () => <DataSet items={items} />;

export const CompactValues = () => <DataSet items={items} isCompact />;

export const Clock = () => <ClockTimer />;
