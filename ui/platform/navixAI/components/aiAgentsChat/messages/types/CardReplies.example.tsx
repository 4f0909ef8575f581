/*
 * Passes three literal sample replies to `ExampleReply`, each with the component that has to draw
 * it. Two are replies of type `card` and one is a `composite_card`. The plain card and the
 * composite card share `daysOff`: it is a field value in the first and a section's table in the
 * second, which also borrows its columns for a table without rows. The components take no props
 * and keep no state, so they pass on the same content at each render.
 */
import { AiAgentCardWrapper } from './card/AiAgentCardWrapper';
import { CompositeCardWrapper } from './compositeCard/CompositeCardWrapper';
import { ExampleReply } from './exampleReply';

/**
 * Each `field_name` has to match a key in the rows. The days add up to 2 + 0.5 = 2.5, which `Card`
 * repeats in its content, and the two rows are the `count: 2` of `CompositeCard`. Both are written
 * by hand, so they have to change with the rows.
 */
const daysOff = {
  type: 'table',
  columns: [
    { field_name: 'from', column_title: 'From' },
    { field_name: 'days', column_title: 'Days' },
    { field_name: 'reason', column_title: 'Reason' },
  ],
  rows: [
    { from: 'Aug 3', days: 2, reason: 'Vacation' },
    { from: 'Sep 14', days: 0.5, reason: 'Doctor’s visit in the morning' },
  ],
};

/**
 * The values in `data` come in three shapes: a plain number, an object with `children`, and a
 * whole table. The actions name what to do by a string, since a reply is data and can't carry
 * functions.
 */
export const Card = () => (
  <ExampleReply
    Display={AiAgentCardWrapper}
    text={{
      type: 'card',
      response: {
        headerProps: {
          title: 'Your next days off',
          secondaryTitle: 'Until the end of September',
          iconProps: { icon: 'icon-schedule' },
          tagsProps: [{ key: 'state', label: 'Approved', modifiers: 'm-teal-lighter' }],
          headingLevel: 3,
        },
        content: 'You have 2.5 days planned.',
        data: [
          { id: 'left', label: 'Left this year', value: 11.5 },
          { id: 'manager', label: 'Approved by', value: { children: 'Søren Åkesson' } },
          { id: 'days', label: 'Days off', value: daysOff },
        ],
        footerProps: {
          actions: [
            { label: 'Open time off', id: 'open', onClick: 'acme-open-time-off' },
            { label: 'Ask for more', onClick: 'acme-ask-time-off', disabled: true },
          ],
        },
      },
    }}
  />
);

/**
 * The second table has columns but no rows, which shows a section with nothing to list. Only the
 * first table asks to be expanded.
 */
export const CompositeCard = () => (
  <ExampleReply
    Display={CompositeCardWrapper}
    text={{
      type: 'composite_card',
      response: {
        headerProps: {
          title: 'Zoë Brüning-Ødegård',
          secondaryTitle: 'Shift lead, Warehouse 4',
          iconProps: { icon: 'icon-username' },
          headingLevel: 3,
        },
        sections: [
          {
            type: 'fields',
            items: [
              { id: 'since', label: 'With us since', value: 'March 2019' },
              { id: 'mail', label: 'E-mail', value: 'zoe.bruening-oedegaard@acme.example' },
              { id: 'hours', label: 'Hours a week', value: 38.5 },
            ],
          },
          { type: 'table', label: 'Days off', table: daysOff, isExpanded: true, count: 2 },
          {
            type: 'table',
            label: 'Open requests',
            table: { columns: daysOff.columns, rows: [] },
            count: 0,
            footer: 'Requests are answered within five days.',
          },
        ],
      },
    }}
  />
);

/** A card whose data tries to cover the page and to take the client offline. */
export const HarmfulCard = () => (
  <ExampleReply
    Display={AiAgentCardWrapper}
    text={{
      type: 'card',
      response: {
        cardProps: { modifications: { surface: { bgColor: 'c-popup m-visible' } } },
        headerProps: {
          title: { $$typeof: 'react.element', type: 'script' },
          secondaryTitle: 'A card of wrong data',
          tagsProps: [{ label: 'Tag', modifiers: 'c-global-panel' }, null, { modifiers: 5 }],
          tooltipProps: { text: { children: 'x' } },
        },
        content: ['a', { b: 1 }],
        data: [null, { label: 'No value' }, { value: { type: 'table', columns: 'x', rows: 7 } }],
        footerProps: { actions: [{ onClick: 'offline' }, null, 'x'] },
      },
    }}
  />
);
