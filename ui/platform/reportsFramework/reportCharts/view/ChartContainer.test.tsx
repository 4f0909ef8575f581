/*
 * Mounts `ChartContainer` against a fake service whose chart data comes when the test decides.
 * `fakeRuns` answers the request for fields at once and puts a responder for each data request
 * into `runs`. The length of `runs` thus tells how many data requests went out, and an index picks
 * which one to answer, in whatever order. The tests use this to check late answers, refusals and
 * what makes a chart ask again.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../core/http/fakeService';
import { fakeChart } from '../fakeCharts';
import { ChartContainer } from './ChartContainer';

const CHART = fakeChart({ metrics: ['People'] });
const FIELDS = {
  category_fields: [{ id: 'Team', label: 'Team', data_type: 'STRING' }],
  metric_fields: [{ id: 'People', label: 'People', data_type: 'NUMERIC' }],
};
const filterBy = (team: string) => ({
  Team: { field_name: 'Team', operator: { name: '=' }, values: [team] },
});

/** Each request for the chart's data waits until the test responds with a number or a refusal. */
function fakeRuns() {
  const runs: ((people: number | 'refused') => void)[] = [];
  fakeService(({ url }) => {
    if (url.endsWith('/chart/fields')) return Response.json(FIELDS);
    return new Promise<Response>((resolve) =>
      runs.push((people) =>
        resolve(
          people === 'refused'
            ? Response.json({ errors: [{ message: 'Not today' }] }, { status: 400 })
            : Response.json([{ Team: 'Care', People: people }]),
        ),
      ),
    );
  });
  return runs;
}
/**
 * Requests start in an effect and pass through promises, so the count is polled instead of read
 * right after rendering.
 */
const waitForRuns = (runs: unknown[], count: number) =>
  vi.waitFor(() => expect(runs).toHaveLength(count));

test('the newest run counts, whatever comes late; another title asks for nothing', async () => {
  const runs = fakeRuns();
  const draw = (team: string, chart_title = 'People') => (
    <ChartContainer
      reportId="42"
      chartSetting={{ ...CHART, chart_title }}
      filters={filterBy(team)}
    />
  );
  const screen = await render(draw('A'));
  await waitForRuns(runs, 1);
  await screen.rerender(draw('B'));
  await waitForRuns(runs, 2);
  runs[1]?.(22);
  await expect
    .element(screen.getByRole('gridcell', { name: '22' }), { timeout: 15_000 })
    .toBeInTheDocument();
  // The request for team A ends after the one for team B. Its 11 must be dropped, so the renamed
  // grid still has to show 22.
  runs[0]?.(11);
  await screen.rerender(draw('B', 'Renamed'));
  await expect.element(screen.getByRole('grid', { name: 'Renamed' })).toHaveTextContent('22');
  expect(runs).toHaveLength(2);
});

test('a refused chart says why, and asks again by its button or for other rows only', async () => {
  const runs = fakeRuns();
  const draw = (filters = {}) => (
    <ChartContainer reportId="42" chartSetting={CHART} filters={filters} />
  );
  const screen = await render(draw());
  await waitForRuns(runs, 1);
  runs[0]?.('refused');
  await expect.element(screen.getByText('Not today')).toBeVisible();
  // `draw()` passes a new but equal `filters` object. Neither that nor the earlier refusal may
  // start another request.
  await screen.rerender(draw());
  expect(runs).toHaveLength(1);
  await screen.getByRole('button', { name: 'Try again' }).click();
  await waitForRuns(runs, 2);
  runs[1]?.('refused');
  // No button is pressed after the second refusal: the changed filter alone has to cause the third
  // request.
  await screen.rerender(draw({ Team: { field_name: 'Team', operator: { name: 'is null' } } }));
  await waitForRuns(runs, 3);
  runs[2]?.(5);
  await expect.element(screen.getByRole('gridcell', { name: '5' })).toBeInTheDocument();
});

// `ChartContainer` offers the button only if loading has failed, so both bodies must make the run
// itself fail, not just leave the chart without rows.
test.each([[{}], [null]])(
  'an answer of %j is told as a failure, with another try',
  async (answer) => {
    fakeService(({ url }) => Response.json(url.endsWith('/chart/fields') ? FIELDS : answer));
    const screen = await render(<ChartContainer reportId="42" chartSetting={CHART} />);
    await expect.element(screen.getByRole('button', { name: 'Try again' })).toBeVisible();
  },
);
