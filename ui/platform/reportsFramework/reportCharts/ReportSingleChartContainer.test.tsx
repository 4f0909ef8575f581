import type { ComponentProps } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { ReportApiEvents } from '../api/ReportApiEvents';
import { fakeChart } from './fakeCharts';
import { ReportSingleChartContainer } from './ReportSingleChartContainer';

const draw = (more: object) => {
  const props = { reportId: 'HOURS', settingsId: 1, fields: [], columns: [], selectors: [] };
  const report = { ...props, filters: {}, withReportAPIEvents: new ReportApiEvents(), ...more };
  return render(
    <ReportSingleChartContainer
      {...(report as unknown as ComponentProps<typeof ReportSingleChartContainer>)}
    />,
  );
};

test.each([
  ['can be changed', { update: 'update' }, true],
  ['of somebody else can’t be changed', {}, false],
])('a chart %s', async (_case, _links, isEditable) => {
  fakeService(({ url }) =>
    Response.json(
      url.endsWith('/fields') ? { category_fields: [], metric_fields: [] } : fakeChart({ _links }),
    ),
  );
  const screen = await draw({ selectedChartId: '1', isReadyToLoadData: false });
  const edit = screen.getByRole('button', { name: 'Edit chart' });
  await expect.element(edit).toHaveProperty('disabled', !isEditable);
  vi.restoreAllMocks();
});

test('where no chart is chosen, nothing is waited for', async () => {
  const screen = await draw({});
  await expect.element(screen.getByText(/^Charts show you/)).toBeVisible();
});
