/*
 * Renders cells through the converter and clicks their links to see where they lead. `follow`
 * replaces the three ways out (client route, classic page, classic script) with spies that write
 * their targets into one list, so `ways` has the order of the clicks. The spies and the
 * `isBlendedUX` setting would outlast a test, so both are undone after each one.
 */
import { Config } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { classicHost } from '../../core/navigation/classicHost';
import { ClassicNavigator, SpaNavigator } from '../../core/navigators/navigators';
import { ATQuickLinksAccountListConverter, type LinkCellValue } from './linkConverters';

afterEach(() => {
  vi.restoreAllMocks();
  Config.set({ isBlendedUX: undefined });
});

/**
 * Even `icon({})` yields a `font-icon`, for which the converter picks a default icon in classic
 * links.
 */
const icon = (properties: object) => ({ 'font-icon': { properties } });

/** Renders a cell and clicks all its links. Returns their names, and where they have led. */
async function follow(cell: LinkCellValue | string) {
  const ways: string[] = [];
  // A missing target is noted as the text "undefined", so that a call without one still shows up
  // in the list.
  const note = (way?: string) => void ways.push(String(way));
  vi.spyOn(SpaNavigator, 'navigateWithSavedState').mockImplementation(async (to) =>
    note(to.spaUrl),
  );
  vi.spyOn(ClassicNavigator, 'navigateWithSavedState').mockImplementation(async (to) =>
    note(to.classicUrl),
  );
  vi.spyOn(classicHost, 'runClassicJS').mockImplementation(note);
  const { container } = await render(<div>{ATQuickLinksAccountListConverter(cell)}</div>);
  const links = [...container.querySelectorAll<HTMLElement>('a, button')];
  // A link that has only an icon goes by its title.
  const names = links.map((link) => link.textContent || link.title);
  // Clicks in document order, which is why the icon's script comes before the label's page in the
  // expected lists.
  for (const link of links) link.click();
  return { names, ways, text: container.textContent, container };
}

// Each case gives the properties, then the expected names and targets. In the first, `spa-href`
// wins over `href`. A script without a real address gives one link for icon and label, while a
// script with an address gives two. With neither, the label is no link.
test.each<[string, LinkCellValue['properties'], string[], string[]]>([
  ['a page', { label: 'Hours', 'spa-href': 'hours', href: '/ta/Hours' }, ['Hours'], ['hours']],
  [
    'a page, by an icon that the cell names',
    { tooltip: 'Edit', 'spa-href': 'hours', ...icon({ 'icon-class': 'icon-edit' }) },
    ['Edit'],
    ['hours'],
  ],
  ['a classic page', { label: 'Pay', href: '/ta/Pay' }, ['Pay'], ['/ta/Pay']],
  [
    'a script alone',
    { label: 'Pay', href: 'javascript:', onclick: 'pay()', ...icon({}) },
    ['Pay'],
    ['pay()'],
  ],
  [
    'a script and a classic page',
    { label: 'Pay', href: '/ta/Pay', onclick: 'print()', ...icon({ tooltip: 'Print' }) },
    ['Print', 'Pay'],
    ['print()', '/ta/Pay'],
  ],
  ['no page', { label: 'Pay' }, [], []],
])('a link cell leads to %s', async (_name, properties, names, ways) => {
  Config.set({ isBlendedUX: true });
  expect(await follow({ type: 'link', properties })).toMatchObject({ names, ways });
});

test('the icons of classic links are drawn', async () => {
  Config.set({ isBlendedUX: true });
  const properties = { href: '/ta/Pay', ...icon({ 'icon-class': 'icon-print' }) };
  const { container } = await follow({ type: 'link', properties });
  const glyph = container.querySelector('.classic-icon-print') as Element;
  // The converter turns `icon-print` into `classic-icon-print`, and a style sheet has to set
  // `--glyph` for that class.
  expect(getComputedStyle(glyph).getPropertyValue('--glyph')).toContain('svg');
});

test('a list of employees has their names, and quick links where those may be seen', async () => {
  const toAccount = (label: string, canViewQuickLinks: boolean) => ({
    properties: { 'account-id': label, canViewQuickLinks, link: { label, 'spa-href': label } },
  });
  // The label doubles as account id and route. The first employee has quick links before the name,
  // the second only the name.
  const accounts = [toAccount('Ioana', true), toAccount('Björn', false)];
  const { names } = await follow({ type: 'quick-links-account-list', accounts });
  expect(names).toEqual(['Employee quick links and actions', 'Ioana', 'Björn']);
});

// A plain value appears as text, whereas a cell of an unknown type stays empty even if it has a
// label.
test.each([
  ['42', '42'],
  [{ type: 'chart', properties: { label: 'Chart' } }, ''],
])('%j is no link', async (cell, text) => {
  expect(await follow(cell)).toMatchObject({ text, names: [] });
});
