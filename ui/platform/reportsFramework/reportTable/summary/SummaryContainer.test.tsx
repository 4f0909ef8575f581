/*
 * Checks the summary block from converted data to the screen, in its two forms: an accordion on
 * the page, and a button with a side panel in the phone app.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { Device } from '../../../core/shell/Device';
import { convertSummaryData, type ReportSummary } from '../../model/reportSummary';
import { SummaryContainer } from './SummaryContainer';

setUpPopupPage();
afterEach(() => vi.restoreAllMocks());

/**
 * Each call returns new items with equal figures. TurnoverSummaryContent compares items by
 * identity, so a rerender with this result counts as new figures.
 */
const convert = () =>
  convertSummaryData({
    turnover_summary: [
      { label: 'Left', count: '0' },
      { label: 'Berlin', items: [{ label: 'Left', count: '7' }] },
      { label: 'Lyon', items: [] },
    ],
  }) as ReportSummary;

test('a group that was closed is open again with the next figures; the block stays as it was', async () => {
  const screen = await render(<SummaryContainer summary={convert()} />);
  // A count of '0' is shown as a figure, while the missing percent and average length become
  // dashes.
  await expect.element(page.getByRole('row', { name: 'Left 0 -- --' })).toBeVisible();
  await expect.element(page.getByText('Lyon has no figures.')).toBeVisible();
  const figure = page.getByRole('row', { name: 'Left 7 -- --' });
  await page.getByRole('button', { name: 'Berlin' }).click();
  expect(figure.query()).toBeNull();
  await screen.rerender(<SummaryContainer summary={convert()} />);
  await expect.element(figure).toBeVisible();

  // Whether the whole block is open is kept in TurnoverSummary, apart from the items, so new
  // figures leave it closed.
  await page.getByRole('button', { name: 'Summary' }).click();
  await screen.rerender(<SummaryContainer summary={convert()} />);
  expect(page.getByRole('table').query()).toBeNull();
});

test('in the phone app a button opens the figures beside the page', async () => {
  vi.spyOn(Device, 'hybrid', 'get').mockReturnValue(true);
  await render(<SummaryContainer summary={convert()} />);
  expect(page.getByRole('table').query()).toBeNull();
  await page.getByRole('button', { name: 'Summary' }).click();
  const panel = page.getByRole('dialog', { name: 'Summary' });
  await expect.element(panel.getByText('Berlin')).toBeVisible();
  // The footer comes after the header, so the last button of this name is the footer's.
  await panel.getByRole('button', { name: 'Close' }).last().click();
  await vi.waitFor(() => expect(panel.query()).toBeNull());
});
