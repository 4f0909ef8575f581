/*
 * Checks how card replies cope with what agents send: wrapped records, event names, missing names,
 * malformed entries and unknown sections. Most tests render a reply through `ExampleReply` and
 * look at the page, while the button rules are tested on `toFooterActions` directly.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { AiAgentCardWrapper } from './card/AiAgentCardWrapper';
import { toFooterActions } from './card/footerActions';
import { CompositeCardWrapper } from './compositeCard/CompositeCardWrapper';
import { ExampleReply } from './exampleReply';

test('a wrapped card raises the events that its buttons name, but none of the browser’s own', async () => {
  const heard: string[] = [];
  // "offline" and "hashchange" have handlers on `window`, but "visibilitychange" has one on
  // `document`, so both targets must be looked up. Only the first name is free.
  const names = ['acme-open', 'offline', 'hashchange', 'visibilitychange'];
  for (const name of names) window.addEventListener(name, () => heard.push(name));
  const card = {
    headerProps: { title: 'Days off' },
    footerProps: { actions: names.map((name) => ({ label: name, onClick: name })) },
  };
  // Three wrappers around the card, which is within the default limit of five.
  const text = { type: 'card', response: { response: { response: card } } };
  await render(<ExampleReply Display={AiAgentCardWrapper} text={text} />);
  // The handlers are called directly. They ignore the click event, so an empty object will do.
  for (const { onClick } of toFooterActions(card.footerProps.actions)) onClick?.({} as never);
  expect(document.querySelector('h2')?.textContent).toBe('Days off');
  expect(heard).toEqual(['acme-open']);
});

test('buttons without names get some', () => {
  // The second button has no `trackingId`, so its id "b" is used, but its label still comes from
  // its index. The number 1 counts as disabled.
  expect(toFooterActions([{}, { id: 'b', disabled: 1 }])).toMatchObject([
    { label: 'Action0', trackingId: 'action-0', disabled: false },
    { label: 'Action1', trackingId: 'b', disabled: true },
  ]);
  expect(toFooterActions(undefined)).toEqual([]);
});

test('no entry of a card covers the page, whatever class names it brings', async () => {
  // Malformed on purpose: a title in an array, a tag without a text, `null` entries, and a number
  // instead of columns.
  const response = {
    headerProps: {
      title: ['x'],
      tagsProps: [{ label: 'Tag', modifiers: 'c-popup cover' }, { modifiers: 'm-open' }, null],
    },
    data: [null, { label: 'Table', value: { type: 'table', columns: 5, rows: [null] } }],
  };
  const style = document.createElement('style');
  // With these rules, a tag whose class names took full effect would fill the window, and the
  // measurements below would show it.
  style.textContent = '.c-popup, .cover { position: fixed; inset: 0 }';
  document.head.append(style);
  vi.spyOn(console, 'warn').mockReturnValue();
  const { container, getByText } = await render(
    <ExampleReply Display={AiAgentCardWrapper} text={{ type: 'card', response }} />,
  );
  expect(getByText('Tag', { exact: true }).element().className).not.toContain('c-popup');
  const card = container.querySelector('.c-ai-agent-card-wrapper') as Element;
  const { right, bottom } = card.getBoundingClientRect();
  const tag = getByText('Tag', { exact: true }).element().getBoundingClientRect();
  expect([tag.right <= right, tag.bottom <= bottom]).toEqual([true, true]);
  // The style applies to the whole document, so it must not stay for later tests.
  style.remove();
});

test('tables in a card unfold; what isn’t known is left out', async () => {
  const table = { columns: [{ field_name: 'a', column_title: 'A' }], rows: [{ a: 'cell' }] };
  const sections = [
    { type: 'table', label: 'Open', table, isExpanded: true, count: 0, footer: 'Below' },
    { type: 'table', label: 'Folded', table, count: 3 },
    { type: 'fields' },
    { type: 'other', label: 'Nobody sees this' },
  ];
  const text = { type: 'composite_card', response: { sections } };
  const { container, getByRole } = await render(
    <ExampleReply Display={CompositeCardWrapper} text={text} />,
  );
  expect(container.textContent).not.toContain('Nobody');
  // A folded section has no table in the document at all.
  expect(container.querySelectorAll('table')).toHaveLength(1);
  await getByRole('button', { name: 'Folded 3' }).click();
  await getByRole('button', { name: 'Open' }).click();
  // Still one table: the second section has been unfolded and the first one folded. The first
  // one's footer is gone as well.
  expect(container.querySelectorAll('table')).toHaveLength(1);
  expect(container.textContent).not.toContain('Below');
});
