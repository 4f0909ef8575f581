/*
 * Checks the report of a lookup in a browser page, against a service faked by `fakeLookupReport`.
 * Each test sets up the fake before it draws anything, then draws either `Owner`, which feeds the
 * chosen rows back into the report, or the lookup alone, and acts as a user would. Results are
 * read from the page, from the rows handed to `onChangeSelectedRows`, and from the recorded
 * requests or the report's context. The fake puts two rows on a page, so `PEOPLE` fills three: Ann
 * and Carl, Bond and Dora, then Emil.
 */
import { type ComponentProps, createRef, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type {
  BasicReportContext,
  ReportLookupOption,
} from '../../components/lookupsReportBased/common/reportContract';
import { fakeLookupReport } from './fakeLookupReport';
import LookupReport from './ReportBasedLookupEntry';

afterEach(() => vi.restoreAllMocks());

/**
 * Keys arrive as strings and are reported as numbers where that loses nothing: '12' becomes 12,
 * but '007' stays a string, because as a number it would be 7, which is Ann's key.
 */
const PEOPLE = [
  ['7', 'Ann'],
  ['12', 'Carl'],
  ['007', 'Bond'],
  ['13', 'Dora'],
  ['14', 'Emil'],
] as const;
const row = (name: string) => page.getByRole('checkbox', { name });
/**
 * The tests share this mock, so they check its last call or compare two counts, not a total that
 * earlier tests could have raised.
 */
const onChangeSelectedRows = vi.fn();

/** Stores the selected rows, like the popup of a lookup. */
function Owner({ selectedRows, ...props }: Partial<ComponentProps<typeof LookupReport>>) {
  // Stays undefined until a test passes rows or the user chooses one. Afterwards the report gets a
  // fresh copy of the array on each drawing, so it must cope with equal rows in a new array.
  const [rows, setRows] = useState(selectedRows);
  return (
    <>
      <button type="button" onClick={() => setRows([])}>
        Empty
      </button>
      <LookupReport
        reportURI="/lookup/People"
        isMultiSelect
        {...props}
        selectedRows={rows && [...rows]}
        onChangeSelectedRows={(next) => {
          // Only changes that come from the report reach the mock. The Empty button sets the state
          // directly, so a call after it would mean that the report echoed its owner's change.
          onChangeSelectedRows(next);
          setRows(next);
        }}
      />
    </>
  );
}

test('it asks for the user’s view, and narrows it further', async () => {
  const status = { field_name: 'Status', operator: { name: '=' }, values: ['Active'] };
  const { requests, executions } = fakeLookupReport({
    rows: PEOPLE,
    settings: {
      filters: [status],
      orders: [{ field_name: 'Name', is_descending: true }],
      parameters: { Company: '1', Kind: 'old' },
      custom_filter: { enabled: true },
    },
  });
  const screen = await render(<Owner reportParams={{ Kind: 'new' }} />);
  await expect.element(row('Ann')).toBeVisible();
  // The view has to be requested first, because the execution is built from its settings.
  const [view, execution] = requests.map(({ url }) => new URL(url));
  expect(view?.pathname).toBe('/ta/rest/ui/reports/%3B%7Clookup%7CPeople%3B/settings/-3');
  expect(view?.search).toBe('?parameters=4b696e643d6e6577');
  expect(execution?.pathname).toBe('/ta/rest/ui/reports/%3B%7Clookup%7CPeople%3B/execution');
  // Parameters are merged by name: Company comes from the view alone, while Kind is in both and
  // the lookup's 'new' replaces the view's 'old'.
  expect(executions[0]).toMatchObject({
    id: 71,
    fields: ['Name'],
    view_mode: 'DATA',
    custom_filter: { enabled: true },
    page: { number: 0, size: 2 },
    groups: null,
    filters: [status],
    orders: [{ field_name: 'Name', is_descending: true }],
    parameters: { Company: '1', Kind: 'new' },
  });

  // Changed parameters don't start a request by themselves.
  await screen.rerender(<Owner reportParams={{ Kind: 'newest' }} />);
  // Only Bond and Dora contain an "o". Dora is on the second page without a search, so seeing her
  // proves that the filtered answer has arrived.
  await userEvent.type(page.getByRole('searchbox'), 'o{Enter}');
  await expect.element(row('Dora')).toBeVisible();
  // One execution for the opening and one for the search: the new parameters added none, yet the
  // search below carries them.
  expect(executions).toHaveLength(2);
  expect(executions[1]).toMatchObject({
    filters: [status],
    selectors: [{ parameters: { SearchText: 'o' } }],
    orders: [{ field_name: 'Name', is_descending: true }],
    parameters: { Kind: 'newest' },
  });
  await userEvent.click(page.getByRole('button', { name: /sort/i }));
  // The view sorts by Name descending, and the next step of the sort button is no order at all.
  // The click doesn't wait for the request, hence the polling.
  await vi.waitFor(() => expect(executions[2]?.orders).toEqual([]));
});

test('rows stay chosen from page to page, until the owner lets them go', async () => {
  fakeLookupReport({ rows: PEOPLE });
  const context = createRef<BasicReportContext>();
  // Key 99 is not among the rows of the report. A chosen row that the report never shows must
  // still survive later choices.
  await render(<Owner selectedRows={[{ value: 99, name: 'Zoe' }]} reportContextRef={context} />);
  await userEvent.click(row('Carl'));
  await userEvent.click(page.getByRole('button', { name: 'Next page' }));
  await userEvent.click(row('Bond'));
  expect(onChangeSelectedRows).toHaveBeenLastCalledWith([
    { value: 99, name: 'Zoe' },
    { value: 12, name: 'Carl' },
    { value: '007', name: 'Bond' },
  ]);
  expect(context.current?.getRowSelection().getSelectedRows()).toEqual([99, 12, '007']);
  // Counted just before the owner empties the selection, so that the comparison below covers that
  // step alone.
  const calls = onChangeSelectedRows.mock.calls.length;
  await userEvent.click(page.getByText('Empty'));
  await expect.element(row('Bond')).not.toBeChecked();
  expect(onChangeSelectedRows).toHaveBeenCalledTimes(calls);
});

test.each([1280, 360])(
  '%i px wide, a press on a row chooses it where one can be',
  async (width) => {
    // The width is set before the drawing, so that the report starts with the layout for it.
    await page.viewport(width, 800);
    fakeLookupReport({ rows: PEOPLE });
    await render(<Owner isMultiSelect={false} />);
    // Presses the text of the row, not its radio button. The button must still end up checked and
    // focused.
    await userEvent.click(page.getByText('Carl', { exact: true }));
    const button = page.getByRole('radio', { name: 'Carl' });
    await expect.element(button).toBeChecked();
    await expect.element(button).toHaveFocus();
    expect(onChangeSelectedRows).toHaveBeenLastCalledWith([{ value: 12, name: 'Carl' }]);
  },
);

test('all rows are no list, and are ticked on every page', async () => {
  const { requests } = fakeLookupReport({ rows: PEOPLE });
  const context = createRef<BasicReportContext>();
  // Allowing all pages takes precedence over `isMultiSelect` when the selection mode is chosen.
  await render(<Owner isSelectAllPagesAllowed reportContextRef={context} />);
  await userEvent.click(page.getByRole('button', { name: 'Select rows' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Select all pages (5)' }));
  await userEvent.click(page.getByRole('button', { name: 'Next page' }));
  // Waits until the second page has replaced the first. The loop below reads the checkboxes once,
  // without retrying, and would otherwise see the old page.
  await expect.element(row('Ann')).not.toBeInTheDocument();
  for (const box of page.getByRole('checkbox').elements()) expect(box).toBeChecked();

  const selection = context.current?.getRowSelection();
  // With all pages chosen there is no list of keys to return, so the synchronous getter throws and
  // names the asynchronous one to use.
  expect(() => selection?.getSelectedRows()).toThrow('getSelectedRowsKeySet');
  const keys = await selection?.getSelectedRowsKeySet();
  // The fake answers the request for keys with reference 9 and the number of rows, 5. The payload
  // carries the reference in place of five keys.
  expect([keys?.toPayload(), keys?.getSize()]).toEqual([{ keys_ref: 9 }, 5]);
  expect(requests.some(({ url }) => url.endsWith('/keys'))).toBe(true);

  const [first] = page.getByRole('checkbox').elements();
  // A press on a row ends the choice of all pages. It doesn't leave the other four rows: the
  // selection becomes an ordinary list of one.
  await userEvent.click(first as Element);
  expect(onChangeSelectedRows.mock.lastCall?.[0]).toHaveLength(1);
  expect(context.current?.getRowSelection().getSelectedRows()).toHaveLength(1);
});

test('a report that fails says why, and the next search brings it back', async () => {
  // Read anew for each request, so switching it off later repairs the service without a new
  // drawing.
  let isBroken = true;
  fakeLookupReport({
    rows: PEOPLE,
    // Only the execution fails, and it does so with an ordinary status and a message in the body.
    // Undefined hands the other requests to the fake's own answers.
    answer: ({ url }) =>
      isBroken && url.endsWith('/execution')
        ? Response.json({ messages: [{ text: 'Rebuilding <people> & all' }] })
        : undefined,
  });
  await render(<Owner />);
  // The angle brackets and the ampersand must appear as typed, not be read as markup.
  await expect.element(page.getByText('Rebuilding <people> & all')).toBeVisible();
  isBroken = false;
  await userEvent.type(page.getByRole('searchbox'), 'Ann{Enter}');
  await expect.element(row('Ann')).toBeVisible();
  await expect.element(page.getByText('Rebuilding')).not.toBeInTheDocument();
});

test('rows whose answer says nothing about its page are shown', async () => {
  const body = { rows: [{ row_id: '1', row_desc: 'Ann', values: ['Ann'] }] };
  fakeLookupReport({
    rows: PEOPLE,
    answer: ({ url }) =>
      url.endsWith('/execution')
        ? Response.json({ header: { columns: [{ name: 'Name' }] }, meta: null, body })
        : undefined,
  });
  await render(<Owner />);
  await expect.element(row('Ann')).toBeVisible();
});

test('a host draws cells of its own type', async () => {
  // The cell is an object with a type. That type is the key under which the host registers its
  // converter below.
  const values = [{ type: 'edit-punch', properties: { label: 'Buyer' } }];
  fakeLookupReport({
    rows: [],
    answer: ({ url }) =>
      url.endsWith('/execution')
        ? Response.json({
            header: { columns: [{ name: 'Name' }] },
            body: { rows: [{ row_id: 1, row_desc: 'Ann', values }] },
          })
        : undefined,
  });
  await render(
    <Owner
      externalDataCellConverters={{
        'edit-punch': (Base) =>
          class extends Base {
            /**
             * Receives the whole cell, including its type, and the context of the report, through
             * which the button shows its message.
             */
            override getData(value: unknown, context: BasicReportContext) {
              const { label } = (value as (typeof values)[0]).properties;
              return (
                <button type="button" onClick={() => context.showSuccess(`Asked ${label}`)}>
                  Ask
                </button>
              );
            }
          },
      }}
    />,
  );
  await userEvent.click(page.getByRole('button', { name: 'Ask' }));
  await expect.element(page.getByText('Asked Buyer')).toBeVisible();
});

test('its mode is that of the first drawing', async () => {
  fakeLookupReport({ rows: PEOPLE });
  const chosen: ReportLookupOption[][] = [];
  const props = {
    reportURI: 'x',
    onChangeSelectedRows: (rows: ReportLookupOption[]) => chosen.push(rows),
  };
  const screen = await render(<LookupReport {...props} />);
  await userEvent.click(page.getByRole('radio', { name: 'Ann' }));
  // The mode is kept from the first drawing, so the rows still have radio buttons, and choosing
  // Carl replaces Ann instead of joining her.
  await screen.rerender(<LookupReport {...props} isMultiSelect />);
  await userEvent.click(page.getByRole('radio', { name: 'Carl' }));
  expect(chosen).toEqual([[{ value: 7, name: 'Ann' }], [{ value: 12, name: 'Carl' }]]);
});

test('a report to read has nothing to choose', async () => {
  fakeLookupReport({ rows: PEOPLE });
  await render(<LookupReport reportURI="x" />);
  // Waits for the rows first. Before they load there is no radio button either, and the next check
  // would prove nothing.
  await expect.element(page.getByRole('cell', { name: 'Ann' })).toBeVisible();
  await expect.element(page.getByRole('radio')).not.toBeInTheDocument();
});
