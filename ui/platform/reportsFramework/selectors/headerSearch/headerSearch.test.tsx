/*
 * Checks the report header's search in a browser, from the rendered component to the selectors it
 * hands over. `onApplySelectors` is a mock that records calls and never feeds its result back, so
 * the applied quick find text stays "crane" throughout. The tests cover searching and clearing on
 * a wide page, drafts that survive a change of layout, and the popup of a narrow page.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { HeaderSearchComponent } from './HeaderSearchComponent';

setUpPopupPage();
const onApplySelectors = vi.fn<(selectors: ReportSelector[]) => void>();
// The tests share one mock, and two of them expect that it hasn't been called up to a certain
// point.
beforeEach(() => vi.clearAllMocks());

const create = (name: string, type: string, parameters: object): ReportSelector => ({
  name,
  type,
  is_visible: true,
  parameters: { ...parameters },
});
/**
 * Two selectors share a type: the field shows the last one, "crane", while a search writes to
 * both. `Other` shows what a search drops, and the date selector what it leaves alone.
 */
const selectors = [
  create('First', 'TextSearch', { SearchText: 'old', Other: '1' }),
  create('Period', 'Date', { RangeType: '1' }),
  create('Last', 'TextSearch', { SearchText: 'crane' }),
  create('Resume', 'FullTextSearch', {}),
];
/**
 * Reads the latest call only, and gives undefined if there was none.
 */
const getApplied = () => onApplySelectors.mock.lastCall?.[0].map(({ parameters }) => parameters);
const period = { RangeType: '1' };

test('a search replaces all parameters of its type, and an emptied field shows all rows', async () => {
  await render(<HeaderSearchComponent selectors={selectors} onApplySelectors={onApplySelectors} />);
  const field = page.getByRole('searchbox', { name: 'Quick find' });
  await expect.element(field).toHaveValue('crane');
  await userEvent.fill(field, 'lift');
  expect(onApplySelectors).not.toHaveBeenCalled();
  await userEvent.keyboard('{Enter}');
  expect(getApplied()).toEqual([{ SearchText: 'lift' }, period, { SearchText: 'lift' }, {}]);
  await userEvent.click(page.getByRole('button', { name: 'Clear' }));
  const all = [{ SearchText: '' }, period, { SearchText: '' }, {}];
  expect(getApplied()).toEqual(all);
  await userEvent.fill(field, 'lift');
  // The click on "Clear" already produced the result expected below, so without this reset the
  // last check would pass even if Escape did nothing.
  onApplySelectors.mockClear();
  await userEvent.keyboard('{Escape}');
  expect(getApplied()).toEqual(all);
});

test('what was typed stays where the page takes another width, until it is searched for', async () => {
  // All renders get the same map, while each changed `key` mounts the component afresh, so only
  // the map can carry "lift" over.
  const props = { selectors, onApplySelectors, typed: new Map() };
  const screen = await render(<HeaderSearchComponent {...props} key="wide" />);
  const field = page.getByRole('searchbox', { name: 'Quick find' });
  await userEvent.fill(field, 'lift');
  await screen.rerender(<HeaderSearchComponent {...props} key="narrow" mode="mobile" />);
  await userEvent.click(page.getByRole('button', { name: 'Search', exact: true }));
  const typed = page.getByRole('textbox', { name: 'Quick find' });
  await expect.element(typed).toHaveValue('lift');
  await expect.element(typed).toHaveFocus();
  await userEvent.click(page.getByRole('button', { name: 'Close' }).last());
  await screen.rerender(<HeaderSearchComponent {...props} key="wide" />);
  await expect.element(field).toHaveValue('lift');
  await userEvent.click(field);
  // Submits the restored draft, which also removes it from the map.
  await userEvent.keyboard('{Enter}');
  // `selectors` still contain the old text, as the test ignores the search. A new field shows that text.
  await screen.rerender(<HeaderSearchComponent {...props} key="other" />);
  await expect.element(field).toHaveValue('crane');
});

test('on a narrow page a button opens both, and Enter applies them', async () => {
  await render(
    <HeaderSearchComponent
      selectors={selectors}
      onApplySelectors={onApplySelectors}
      mode="mobile"
    />,
  );
  const open = () => userEvent.click(page.getByRole('button', { name: 'Search', exact: true }));
  const resume = page.getByRole('textbox', { name: 'Search in resumes' });
  // The button's description is the only place on the page that shows the applied search.
  const button = page.getByRole('button', { name: 'Search', exact: true });
  // The resume search has no text and therefore adds nothing, not even a comma.
  await expect.element(button).toHaveAccessibleDescription('crane');
  await expect.element(button).toHaveClass('m-active');
  await open();
  await userEvent.fill(resume, 'welder');
  await userEvent.click(page.getByRole('button', { name: 'Close' }).last());
  expect(onApplySelectors).not.toHaveBeenCalled();
  // The popup starts again without the discarded "welder", so the text has to be typed a second
  // time.
  await open();
  await userEvent.fill(resume, 'welder');
  await userEvent.keyboard('{Enter}');
  const crane = { SearchText: 'crane' };
  // Both types are written in one call, so the first selector gets "crane" in place of "old",
  // though only the resume text was edited.
  expect(getApplied()).toEqual([crane, period, crane, { SearchText: 'welder' }]);
  await expect.element(resume).not.toBeInTheDocument();
});
