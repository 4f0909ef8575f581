/*
 * Tests the pills and the editor for places, and the editor for positions, in a real browser.
 * `Place` stands in for the report: it keeps the parameters in state, so that each change reaches
 * the selector again, and records them in `onChange`. Requests go to `fakeService`, whose answers
 * a test can hold back to control their order.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../core/http/fakeService';
import { editSample } from '../../editSample';
import { GeographicalSelector } from './GeographicalSelector';
import { placesRows } from './placesRows';
import { samples } from './placesSamples';

afterEach(() => void vi.restoreAllMocks());

const toChoice = (value: string) => ({ value, label: value });
/**
 * The region 'ALL' carries the states that belong to no certain region, here GUAM.
 */
const toOptions = (...countries: string[]) => ({
  Countries: countries.map(toChoice),
  Regions: [
    { value: 'ALL', states: [toChoice('GUAM')] },
    { value: 'WEST', states: [toChoice('OREGON')] },
  ],
});

// The space and lower case in the first row check that countries are compared in a normalized
// form. In the last row, a company in France sees only the country, even at home.
test.each([
  ['UNITED STATES', ' united states', ['Country', 'Region', 'State']],
  ['UNITED STATES', 'CANADA', ['Country']],
  ['AUSTRALIA', 'AUSTRALIA', ['Country', 'State']],
  ['FRANCE', 'FRANCE', ['Country']],
])('at home in %s, "%s" has pills for %j', (own, country, expected) => {
  const source = { name: '', label: '', options: toOptions(own), parameters: { country } };
  const words = [placesRows.Geographical.pill.getWords(source) ?? []].flat();
  expect(words.map(({ label }) => label)).toEqual(expected);
});

const onChange = vi.fn();
function Place({
  own,
  ...first
}: {
  own: string;
  country: string;
  region?: string;
  state?: string;
}) {
  // The initializer keeps the same options across renders, as a report would, while the parameters
  // change.
  const [options] = useState(() => toOptions(own, 'AUSTRALIA', 'CANADA', 'CÔTE & CO'));
  const [parameters, setParameters] = useState<Record<string, unknown>>(first);
  const change = (next: Record<string, unknown>) => {
    onChange(next);
    setParameters(next);
  };
  return (
    <GeographicalSelector
      options={options}
      parameters={parameters}
      selectorName="Geographical"
      onChange={change}
    />
  );
}
const find = (name: string) => page.getByRole('combobox', { name });
const listOptions = (name: string) =>
  [...(find(name).element() as HTMLSelectElement).options].map(({ label }) => label);

test('a state outside the list keeps its name, and "all" has what belongs to no region', async () => {
  await render(<Place own="UNITED STATES" country="UNITED STATES" region="WEST" state="MAINE" />);
  await expect.element(find('State')).toHaveDisplayValue('MAINE');
  // OREGON comes from the region WEST. MAINE isn't among its states, but is added because it is
  // selected.
  expect(listOptions('State')).toEqual(['All', 'OREGON', 'MAINE']);
  await userEvent.selectOptions(find('Region'), 'All');
  // Selecting all regions also resets the state to 'ALL', so MAINE disappears from the list.
  expect(listOptions('State')).toEqual(['All', 'GUAM']);
});

test('the regions are those of the country chosen last, and can be asked for again', async () => {
  // Collects the functions that resolve the requests, in the order of the requests, so that the
  // test can answer the second before the first.
  const answers: ((response: Response) => void)[] = [];
  const requests = fakeService(() => new Promise((resolve) => answers.push(resolve)));
  const answer = (index: number, region: string) =>
    answers[index]?.(Response.json({ Regions: [{ value: region }] }));
  await render(<Place own="FRANCE" country="ALL" />);
  await userEvent.selectOptions(find('Country'), 'CANADA');
  await userEvent.selectOptions(find('Country'), 'CÔTE & CO');
  // The region is disabled only because of the loading: for a company in France it is never
  // locked.
  await expect.element(find('Region')).toBeDisabled();
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  // The ampersand must arrive as part of the country's name and not split the query.
  expect(new URL(requests[1]?.url ?? '').searchParams.get('country')).toBe('CÔTE & CO');
  answers[1]?.(Response.json({ errors: [{ message: 'Not today.' }] }, { status: 500 }));
  // This late answer belongs to CANADA, which is no longer selected. It must neither fill the list
  // nor remove the error.
  answer(0, 'PRAIRIES');
  await expect.element(page.getByText('Not today.')).toBeVisible();
  await userEvent.click(page.getByRole('button', { name: 'Try again' }));
  await vi.waitFor(() => expect(answers).toHaveLength(3));
  // The retry is the third request, so its answer has index 2.
  answer(2, 'LAGUNES');
  await expect.element(find('Region')).toBeEnabled();
  expect(listOptions('Region')).toEqual(['All', 'LAGUNES']);
});

test('between the United States and Australia nothing is asked for', async () => {
  const requests = fakeService(() => Response.json({}));
  await render(<Place own="UNITED STATES" country="UNITED STATES" region="WEST" />);
  await userEvent.selectOptions(find('Country'), 'AUSTRALIA');
  // The region stays visible but locked for a US company abroad, while the field for the state is
  // removed.
  await expect.element(find('Region')).toBeDisabled();
  await expect.element(find('State')).not.toBeInTheDocument();
  expect(onChange).toHaveBeenLastCalledWith({ country: 'AUSTRALIA', region: 'ALL', state: 'ALL' });
  expect(requests).toEqual([]);
});

test('half a name leaves the position as it was, and an emptied field takes it away', async () => {
  const { reports } = await editSample(samples, 'Position', { Position: '5' });
  const field = find('Position');
  await userEvent.click(field);
  // Removes the last letter of 'Rigger' and leaves the field. The incomplete text matches no
  // position, so the old name returns and nothing is reported.
  await userEvent.keyboard('{End}{Backspace}{Tab}');
  await expect.element(field).toHaveValue('Rigger');
  expect(reports).toEqual([]);
  await userEvent.clear(field);
  await userEvent.tab();
  // Clearing the whole field is a deliberate choice and reports an empty text.
  expect(reports).toEqual([{ Position: '' }]);
});
