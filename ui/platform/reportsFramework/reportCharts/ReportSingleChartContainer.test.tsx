/*
 * Renders the single chart in a browser against a faked service. The first test checks that the
 * chart's update link decides whether its edit button is enabled, and the second that a missing
 * chart id leads to the explanatory text.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { INITIAL_REPORT_STATE } from '../model/ReportState';
import { ReportOfState } from '../reportTable/ReportOfState.example';
import { fakeChart } from './fakeCharts';
import { ReportSingleChartContainer } from './ReportSingleChartContainer';

const open = (selectedChartId?: string) =>
  render(
    <ReportOfState state={{ ...INITIAL_REPORT_STATE, settingsId: 1 }}>
      <ReportSingleChartContainer selectedChartId={selectedChartId} />
    </ReportOfState>,
  );

test.each([
  ['can be changed', { update: 'update' }, true],
  ['of somebody else can’t be changed', {}, false],
])('a chart %s', async (_case, _links, isEditable) => {
  // Requests for the fields get empty lists, and any other request gets the chart with the links
  // of the case.
  fakeService(({ url }) =>
    Response.json(
      url.endsWith('/fields') ? { category_fields: [], metric_fields: [] } : fakeChart({ _links }),
    ),
  );
  const screen = await open('1');
  const edit = screen.getByRole('button', { name: 'Edit chart' });
  await expect.element(edit).toHaveProperty('disabled', !isEditable);
  vi.restoreAllMocks();
});

test('where no chart is chosen, nothing is waited for', async () => {
  // No service is faked here, since without an id the component loads no chart.
  const screen = await open();
  await expect.element(screen.getByText(/^Charts show you/)).toBeVisible();
});
