/*
 * Draws two pieces of a report in a host outside the report and checks that they stay connected to
 * it. InlineReport exposes the pieces, the host keeps them in state and renders them beside the
 * report. Ticking the parameter must then cause a second run, and the report's actions must reach
 * the host and open a popup.
 */
import { type FunctionComponent, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import type { ReportActionsApi } from '../api/ReportActionsApi';
import type { BoundComponentType } from '../api/ReportApiProps';
import { createViewOf, fakeReportService } from '../owner/fakeReport';
import { InlineReport } from '../report/InlineReport';

setUpPopupPage();
afterEach(() => vi.restoreAllMocks());

/**
 * Partial, because the host has no pieces until the report exposes them.
 */
type Pieces = Partial<Record<BoundComponentType, FunctionComponent<object> | null>>;

/**
 * Stands outside the host, so each render passes the same array.
 */
const WANTED = ['EXTERNAL_GLOBAL_FILTERS', 'REPORT_QUICK_ACTIONS'] as const;

test('a host shows one parameter of its report, and opens its popups', async () => {
  const own = {
    name: 'Own',
    type: 'TimesheetWithCostCentersManagedByEE',
    label: 'Whose',
    is_visible: true,
  };
  // Not shown to the user, yet its stored value has to be part of each run that is checked below.
  const hidden = { ...own, name: 'Hidden', is_visible: false, parameters: {} };
  const { getRun } = fakeReportService(({ url, method }) => {
    // Only reading the settings is answered here.
    if (method !== 'GET' || !url.includes('/settings/')) return undefined;
    const view = createViewOf(7, { selectors: [{ name: 'Hidden', parameters: { LimitTS: '0' } }] });
    const selectors = [{ ...own, parameters: {} }, hidden];
    return { ...view, report: { ...view.report, selectors } };
  });
  const onSetReportActions = vi.fn<(actions: ReportActionsApi) => void>();
  function Host() {
    const [pieces, setPieces] = useState<Pieces>({});
    const Filters = pieces.EXTERNAL_GLOBAL_FILTERS as FunctionComponent<{ config: object[] }>;
    const Actions = pieces.REPORT_QUICK_ACTIONS as FunctionComponent<{
      onSetReportActions: typeof onSetReportActions;
    }>;
    return (
      <>
        {Filters && <Filters config={[{ name: 'Own' }]} />}
        {Actions && <Actions onSetReportActions={onSetReportActions} />}
        <InlineReport
          reportURI="/hours"
          settingsId={7}
          boundComponents={WANTED}
          onExposeBoundComponents={(shown) => setPieces(shown ?? {})}
        />
      </>
    );
  }
  await render(<Host />);
  (await getRun(1)).succeed();
  await expect.element(page.getByRole('heading', { name: 'Whose' })).toBeVisible();
  await userEvent.click(page.getByRole('checkbox', { name: /timesheets/ }));
  const { sent } = await getRun(2);
  // Own has the ticked value, and Hidden is sent along unchanged, although the host lists only
  // Own.
  expect(sent.selectors).toEqual([
    expect.objectContaining({ name: 'Own', parameters: { LimitTS: '1' } }),
    expect.objectContaining({ name: 'Hidden', parameters: { LimitTS: '0' } }),
  ]);
  // The actions are passed on only once the report is ready, so the run must end first.
  (await getRun(2)).succeed();
  await vi.waitFor(() => expect(onSetReportActions).toHaveBeenCalled());
  onSetReportActions.mock.lastCall?.[0].openSorting?.();
  await expect.element(page.getByRole('dialog')).toBeVisible();
});
