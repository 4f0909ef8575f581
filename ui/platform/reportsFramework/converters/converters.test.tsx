/*
 * Checks in a real browser what cells and row menus show, from the builder that finds converters
 * down to the text on the page. A listener plays the part of other teams' modules: it answers each
 * request from `modules` and notes it in `asked`. Both are shared by the tests and start empty in
 * each, so a test fills `modules` before it asks the builder for converters. Most tests build
 * their own builder, because a builder keeps the converters that it has loaded.
 */
import { Config, Event, emitter } from '@tovu/runtime';
import { useLayoutEffect, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import type {
  BasicReportContext,
  CellConverterDefinition,
  ReportCellValue,
} from '../../components/lookupsReportBased/common/reportContract';
import { classicHost } from '../../core/navigation/classicHost';
import { ClassicNavigator, SpaNavigator } from '../../core/navigators/navigators';
import type { AskRequest } from '../../runtime/events/ask';
import { CellConverter } from './CellConverter';
import { CellValue, CellValueSingle } from './CellValue';
import type { ConvertersFactory } from './ConvertersFactory';
import { getCellTooltip } from './cellContent';
import { convertersFactoryBuilder } from './convertersFactoryBuilder';
import { ForeignConverter } from './ForeignConverter';
import { ControlColumnsActionsPopover } from './rowMenu/ControlColumnsActionsPopover';

const reportContext = {} as BasicReportContext;

/** What other teams' modules export to render cells, by type of cell. Other types have no module. */
let modules: Record<string, unknown> = {};
/**
 * The types that were asked for, in order and with repeats, so tests can tell what was loaded
 * once, twice or not at all.
 */
let asked: unknown[] = [];
emitter.on(Event.LoadExtReportConverter, ({ payload, resolve, reject }: AskRequest) => {
  // Noted before the answer, so that failed requests count too.
  asked.push(payload);
  // Looks at own keys only: a type such as "constructor" would otherwise find a member that every
  // object inherits.
  if (Object.hasOwn(modules, String(payload))) resolve(modules[String(payload)]);
  else reject({ key: 'NOT_FOUND' });
});

beforeEach(() => {
  modules = {};
  asked = [];
  // Keeps expected failures out of the output and lets tests check what was logged. It is set up
  // for each test, since the spies are restored after each.
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  // The configuration is shared by all tests here, so a value left behind would change the links
  // of the next one.
  Config.set({ isBlendedUX: undefined });
});

/**
 * Makes a converter from a function that returns the content. The function runs inside `getData`,
 * so an error in it is thrown during that call, while an error in a component that it returns
 * comes only when React draws it.
 */
const rendering =
  (mount: (value: ReportCellValue) => React.ReactNode): CellConverterDefinition =>
  (Base) =>
    class extends Base {
      override getData(value: ReportCellValue) {
        return mount(value);
      }
    };

const cell = (type: string, properties: Record<string, unknown> = {}) => ({ type, properties });
const link = (properties: Record<string, unknown>) => cell('link', properties);

const Cell = ({ value, convert }: { value: ReportCellValue; convert: ConvertersFactory }) => (
  <CellValueSingle
    data={{ cell: value }}
    column={{ name: 'cell' }}
    reportContext={reportContext}
    convertersFactoryInstance={convert}
  />
);

/** Renders cells and returns their texts. */
async function mount(convert: ConvertersFactory, values: readonly ReportCellValue[]) {
  // Each value gets its own paragraph, so the texts come back in the order of the values, and an
  // empty cell still has its place.
  const { container } = await render(
    values.map((value, place) => (
      <p key={place}>
        <Cell value={value} convert={convert} />
      </p>
    )),
  );
  return [...container.querySelectorAll('p')].map((line) => line.textContent);
}

/**
 * Without types to load, `get` returns the function at once, hence the cast. Each call starts with
 * a new builder.
 */
const builtIn = () => new convertersFactoryBuilder().get() as ConvertersFactory;

// Each entry has a name, the value, the expected text and the expected tooltip; a missing tooltip
// means undefined. A blank is trimmed to nothing and replaced by a non-breaking space, yet its
// tooltip is still the blank itself. The number 0 is content, as only undefined, null and blank
// texts count as empty. React draws nothing for a boolean, so `false` is turned into the text
// "false" first.
test.each<[string, ReportCellValue, string, string?]>([
  ['a text', '<b>Zoë</b>', '<b>Zoë</b>', '<b>Zoë</b>'],
  ['nothing', null, '\u00a0'],
  ['a blank', ' ', '\u00a0', ' '],
  ['a number', 0, '0', '0'],
  ['no', false, 'false', 'false'],
  ['a link', link({ label: 'Hours', 'spa-href': 'hours' }), 'Hours', 'Hours'],
  ['a link to nowhere', link({ label: 'Hours' }), 'Hours', 'Hours'],
  [
    'a script as its address',
    link({ label: 'Hours', href: ' java\tscript:x()' }),
    'Hours',
    'Hours',
  ],
  ['half a letter in an address', link({ label: 'A', 'spa-href': 'a\ud800' }), 'A', 'A'],
  ['records for texts', link({ label: {}, 'spa-href': [] }), '\u00a0', ''],
  ['no properties', { type: 'link', properties: null }, '\u00a0', ''],
  [
    'a list of links',
    cell('link-list', { links: [{ label: 'A' }, {}, { label: 'B' }, null] }),
    'A; B',
  ],
  ['no list', cell('link-list', { links: 'A' }), '\u00a0'],
  ['a member of every record', cell('constructor'), ''],
  ['no type', { properties: {} }, ''],
  ['a list', [{ a: 1 }] as never, ''],
  [
    'a menu that the service made up',
    { type: 'aggregated-control-columns', controlColumnsData: { controlColumns: 'all' } },
    '',
  ],
])('a cell shows %s', async (_name, value, text, tooltip) => {
  Config.set({ isBlendedUX: true });
  const convert = builtIn();
  expect(await mount(convert, [value])).toEqual([text]);
  expect(getCellTooltip({ cell: value, convertersFactoryInstance: convert })).toBe(tooltip);
});

// A description that contains the label as whole words serves as the name by itself. "Edith"
// merely begins with the letters of "Edit", so there the label and the description are joined.
test.each([
  // label of the link, description of the row, accessible name of the link
  ['Zoë', 'Zoë', 'Zoë'],
  ['Zoë Ek', 'Zoë Ek, 2026-12-28', 'Zoë Ek, 2026-12-28'],
  ['Edit', 'Edith', 'Edit Edith'],
  ['Edit', undefined, 'Edit'],
])('the link "%s" of the row "%s" is called "%s"', async (label, rowDescription, name) => {
  const value = link({ label, 'spa-href': 'edit' });
  const { container } = await render(
    <CellValueSingle
      data={{ cell: value }}
      column={{ name: 'cell' }}
      rowDescription={rowDescription}
      reportContext={reportContext}
      convertersFactoryInstance={builtIn()}
    />,
  );
  expect(container.querySelector('a')).toHaveAccessibleName(name);
});

test('values of one cell stand apart by commas, buttons by blanks', async () => {
  const edit = link({ label: 'Edit', 'spa-href': 'edit' });
  const { container } = await render(
    <CellValue
      columns={[
        { name: 'edit', control: true },
        { name: 'more', control: true },
        { name: 'none' },
        { name: 'name' },
        { name: 'job' },
      ]}
      data={{ edit, more: edit, none: ' ', name: 'Zoë', job: 'Rigger' }}
      reportContext={reportContext}
      convertersFactoryInstance={builtIn()}
    />,
  );
  // The blank cell `none` is dropped before joining, so it leaves no stray comma. What remains
  // forms two runs: the two buttons, joined by a space, and the two values, joined by a comma,
  // with one space between the runs.
  expect(container.textContent).toBe('Edit Edit Zoë, Rigger');
});

test('whatever a host or a module does wrong, only its own cells are empty', async () => {
  // Used in two ways: as a component for `project-status`, where it fails while React draws it and
  // `CellBoundary` catches the error, and as a plain function for `vendor-check`, where it fails
  // within `getData` and `attempt` catches it.
  const Thrower = () => {
    throw new Error('While it is drawn.');
  };
  // The second module exports no function, and the last one returns a record, which React refuses
  // to draw.
  modules = {
    'edit-punch': { default: rendering(() => 'Punch') },
    'clone-survey': { default: 'no function' },
    'project-status': { default: rendering(() => <Thrower />) },
    'resume-text': { default: rendering(() => ({ a: 1 }) as never) },
  };
  const types = [...Object.keys(modules), 'nobody-knows', 'email-pst', 'vendor-check', 'my-own'];
  // `my-own` is registered here but is no known type, so its cell stays empty and an error is
  // logged. `view-profile-accounts` is known and works although it isn't among the types used.
  const convert = await new convertersFactoryBuilder().get({
    cellConverterTypesUsed: types,
    externalTypesDefinitions: [
      { type: 'vendor-check', registerCallback: rendering(Thrower) },
      { type: 'my-own', registerCallback: rendering(() => 'Own') },
      { type: 'view-profile-accounts', registerCallback: rendering(() => 'Accounts') },
    ],
  });
  const values = [...types, 'view-profile-accounts'].map((type) => cell(type));
  const texts = await mount(convert, ['Zoë', ...values]);
  // An empty cell may hold nothing or a non-breaking space; `trim` makes both equal.
  expect(texts.map((text) => text?.trim())).toEqual([
    'Zoë',
    'Punch',
    '',
    '',
    '',
    '',
    '',
    '',
    '',
    'Accounts',
  ]);
  // No module exists for this type by definition, as `CONV_TYPE_NOT_LOADED` lists it, so asking
  // for one would be in vain.
  expect(asked).not.toContain('email-pst');
  expect(console.error).toHaveBeenCalledWith(expect.stringContaining('"my-own" doesn\'t exist'));
});

test('what has come stays, and what has failed is asked for again', async () => {
  modules = { 'edit-punch': { default: rendering(() => 'Punch') } };
  const builder = new convertersFactoryBuilder();
  const first = await builder.get({ cellConverterTypesUsed: ['edit-punch', 'clone-survey'] });
  const punch = first(cell('edit-punch'));
  // `edit-punch` is loaded and `link` is built in, so nothing has to load: the same function comes
  // back directly, not in a promise.
  expect(builder.get({ cellConverterTypesUsed: ['edit-punch', 'link'] })).toBe(first);

  modules['clone-survey'] = { default: rendering(() => 'Survey') };
  const second = await builder.get({ cellConverterTypesUsed: ['clone-survey', 'edit-punch'] });
  expect(await mount(second, [cell('clone-survey')])).toEqual(['Survey']);
  // Keeping the same converter matters for `SingleValue`, which is memoized and would draw its
  // cells again for a new one.
  expect(second(cell('edit-punch'))).toBe(punch);
  // `clone-survey` appears twice, as its first request failed; `edit-punch` was not asked for
  // again.
  expect(asked).toEqual(['edit-punch', 'clone-survey', 'clone-survey']);
});

test('a slow module holds up its own cells only', async () => {
  let arrive = (_module: unknown) => {};
  modules = {
    'edit-punch': { default: rendering(() => 'Punch') },
    'clone-survey': new Promise((resolve) => {
      // A promise runs its callback at once, so `arrive` is already the real function when the
      // test calls it below.
      arrive = resolve;
    }),
  };
  const types = ['edit-punch', 'clone-survey'];
  // This wait ends although `clone-survey` has not come yet; otherwise the test would hang here.
  const convert = await new convertersFactoryBuilder().get({ cellConverterTypesUsed: types });
  const { container } = await render(
    types.map((type) => <Cell key={type} value={cell(type)} convert={convert} />),
  );
  expect(container.textContent).toBe('Punch');
  // The converter now reaches its waiting cells, which draw themselves again. That takes a moment,
  // so the next line polls for the text.
  arrive({ default: rendering(() => ', Survey') });
  await expect.poll(() => container.textContent).toBe('Punch, Survey');
});

test('a module that comes right after the first render is in time', async () => {
  const late = new ForeignConverter('edit-punch');
  const punch = new (rendering(() => 'Punch')(CellConverter))();
  function Table() {
    // A layout effect runs before the ordinary effect in which `LateCell` starts to wait. So
    // `arrive` finds nobody to notify, and the cell shows its text only because it checks
    // `isThere` once more in its own effect.
    useLayoutEffect(() => late.arrive(punch), []);
    return <Cell value={cell('edit-punch')} convert={() => late} />;
  }
  const { container } = await render(<Table />);
  await expect.poll(() => container.textContent).toBe('Punch');
});

test('the state of a cell stays with its person', async () => {
  const Note = () => {
    const [isOpen, setIsOpen] = useState(false);
    return (
      <button type="button" onClick={() => setIsOpen(true)}>
        {isOpen ? 'Open' : 'Closed'}
      </button>
    );
  };
  modules = { 'show-comments': { default: rendering(() => <Note />) } };
  const builder = new convertersFactoryBuilder();
  const convert = await builder.get({ cellConverterTypesUsed: ['show-comments'] });
  // The id is part of the value, and thus of the key that `identifyContent` makes. With an equal
  // value the key stays and the note remains open; with id 2 the key differs, so React mounts a
  // new note, which is closed.
  const toCell = (id: number) => <Cell value={cell('show-comments', { id })} convert={convert} />;
  const screen = await render(toCell(1));
  await screen.getByRole('button').click();
  await screen.rerender(toCell(1));
  await expect.element(screen.getByText('Open')).toBeVisible();
  await screen.rerender(toCell(2));
  await expect.element(screen.getByText('Closed')).toBeVisible();
});

/** Renders the menu of a row and opens it. */
async function openMenu(
  rowActions: unknown,
  props: Partial<Parameters<typeof ControlColumnsActionsPopover>[0]> = {},
) {
  // The given props come last, so a test can override any of those above, such as the row's data.
  const screen = await render(
    <ControlColumnsActionsPopover
      rowData={{ rowDescription: 'Zoë', rowActions, edit: link({ label: 'Edit', href: '/ta/e' }) }}
      onConvert={builtIn()}
      reportContext={reportContext}
      isRowActionsAvailable
      {...props}
    />,
  );
  await screen.getByRole('button').click();
  return screen;
}
/**
 * Searches the whole document, not just the rendered container, and includes the titles of groups,
 * which are list items as well.
 */
const listEntries = () =>
  [...document.querySelectorAll('[role=menu] li')].map((entry) => entry.textContent);

test('the menu of a row has its groups; a default one that stands alone has no title', async () => {
  const toLinks = (...labels: string[]) => labels.map((label) => link({ label, 'spa-href': 'x' }));
  const own = { label: 'Actions', default: true, converters: toLinks('View', 'Edit') };
  const screen = await openMenu([own, { label: 'empty', converters: [cell('constructor')] }]);
  // The second group has no cell that can be shown, so it vanishes, and the default group stands
  // alone without its title. "Edit" comes before "View" although it was given after it.
  expect(listEntries()).toEqual(['Edit', 'View']);
  // Otherwise `listEntries` would also find the entries of this menu after the next one opens.
  await screen.unmount();

  await openMenu([own, { label: 'PAY AND TAXES', converters: toLinks('Pay', 'Advance') }]);
  // With a second group, both titles appear, the one in capitals as "Pay and taxes". Its entries
  // keep their given order, unlike those of the default group.
  expect(listEntries()).toEqual(['Actions', 'Edit', 'View', 'Pay and taxes', 'Pay', 'Advance']);
});

// When a link has several targets, one wins: the route over the classic address, and the script
// over the classic address.
test.each<[string, Record<string, unknown>, string | undefined]>([
  ['a page', { 'spa-href': 'hours', href: '/ta/Hours' }, 'hours'],
  ['a script of the host', { onclick: 'pay()', href: '/ta/Pay' }, 'pay()'],
  ['a page of the host', { href: '/ta/Pay' }, '/ta/Pay'],
  ['no script as an address', { href: 'javascript:alert(1)' }, undefined],
])('an entry leads to %s', async (_name, properties, way) => {
  Config.set({ isBlendedUX: true });
  // All three ways out report here, so the check at the end also proves that an entry takes one
  // way and not two. The replaced functions keep the browser on the test's page.
  const ways: unknown[] = [];
  vi.spyOn(SpaNavigator, 'navigateWithSavedState').mockImplementation(async ({ spaUrl }) => {
    ways.push(spaUrl);
  });
  vi.spyOn(ClassicNavigator, 'navigateWithSavedState').mockImplementation(
    async ({ classicUrl }) => void ways.push(classicUrl),
  );
  vi.spyOn(classicHost, 'runClassicJS').mockImplementation((script) => void ways.push(script));
  await openMenu([{ default: true, converters: [link({ label: 'Go', ...properties })] }]);
  // If the entry has no button, nothing is clicked and `ways` stays empty, as the last case
  // expects.
  document.querySelector<HTMLElement>('[role=menu] button')?.click();
  expect(ways).toEqual(way ? [way] : []);
});
