/*
 * Hides a chart through the card's menu while the update is refused, and expects the reason and
 * the unchanged card.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { fakeChart } from './fakeCharts';
import { ReportChartCardContainer } from './ReportChartCardContainer';

setUpPopupPage();

test('a chart that can’t be hidden stays, and says why', async () => {
  const _links = { update: 'update', delete: 'delete' };
  // With a load failure the card draws the error instead of a `ChartContainer`, so no chart data
  // is needed.
  const chart = fakeChart({ _links, visible: true, loadFailure: new Error('Down') });
  const refusal = { errors: [{ message: 'Somebody has locked it.' }] };
  const onUpdate = vi.fn(() => Promise.reject(refusal));
  await render(
    <ReportChartCardContainer
      reportId={1}
      chartSetting={chart}
      visibleChartsLength={2}
      onUpdate={onUpdate}
      onDelete={vi.fn()}
      onCancel={vi.fn()}
    />,
  );
  await page.getByRole('button', { name: /actions/i }).click();
  await page.getByRole('menuitem', { name: 'Hide' }).click();
  // The menu item only asks; this button in the dialog starts the update.
  await page.getByRole('button', { name: 'Hide' }).click();
  await expect.element(page.getByText('Somebody has locked it.')).toBeVisible();
  // A spinner replaces the card during the update, so the title shows that it came back.
  await expect.element(page.getByText('Working time')).toBeVisible();
  expect(onUpdate).toHaveBeenCalledExactlyOnceWith([{ ...chart, visible: false }]);
});
