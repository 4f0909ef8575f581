/*
 * Follows a cost center's button to the requests it causes and the table it opens, with a fake
 * service behind the page. The single test opens a report, searches it, turns the page and then
 * opens a report that fails, so each step builds on the state left by the one before. The fake
 * service reads `answer` at each request, which lets the test change the reply midway.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { BasicReportContext } from '../../../../../components/lookupsReportBased/common/reportContract';
import { listPopups, setUpPopupPage } from '../../../../../components/popups/fakePage';
import { fakeService } from '../../../../../core/http/fakeService';
import { CellConverter } from '../../../../../reportsFramework/converters/CellConverter';
import { ViewCostCenterAccountsConverter } from './ViewCostCenterAccountsConverter';

setUpPopupPage();
let answer: object;
let requests: Request[] = [];
beforeEach(() => {
  User.set({ company: { toggles: [] } });
  answer = {
    header: { columns: ['EmplLastName', 'EmplEIN', 'EmplEmployeeId'].map((name) => ({ name })) },
    body: { rows: [{ values: ['Smidt', { properties: { label: 'Halden' } }, '007'] }] },
    meta: { current_page: 0, rows_on_page: 10, total_rows: 25 },
  };
  requests = fakeService(() => Response.json(answer));
});
afterEach(() => vi.restoreAllMocks());

/**
 * Reads clones, since the body of a request can be read only once.
 */
const readBodies = () => Promise.all(requests.map((request) => request.clone().json()));

test('a cost center shows its people, searched and turned by the service', async () => {
  const converter = new (ViewCostCenterAccountsConverter(CellConverter))();
  const cell = (CostName: string) =>
    converter.getData(
      { properties: { CostName, CostId: 4, TreeRootId: 2 } },
      {} as BasicReportContext,
    );
  await render(
    <>
      {cell('Harbor')}
      {cell('Rail')}
    </>,
  );
  // Both cells have a button with the same label, so the test tells them apart by position.
  const buttons = page.getByRole('button', { name: 'Show people' });
  await buttons.first().click();
  await expect.element(page.getByText('People - Harbor')).toBeVisible();
  await expect.element(page.getByText('Halden')).toBeVisible();
  // The report asks for six columns but the reply names three, and the table is expected to follow
  // the reply.
  const heads = page.getByRole('columnheader').elements();
  expect(heads.map(({ textContent }) => textContent)).toEqual([
    'Last name',
    'Employer',
    'Employee number',
  ]);

  await page.getByRole('combobox').first().selectOptions('Last name');
  await page.getByRole('searchbox').fill('smi');
  // The first request came from opening the popup, the second from the search. Without this wait,
  // 'Next' could be pressed before the search has started.
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  // The matching part of 'Smidt' must be an element of its own, in the case of the data and not of
  // the search text.
  await expect.element(page.getByText('Smi', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Next' }).click();
  await vi.waitFor(() => expect(requests).toHaveLength(3));
  const filters = [{ field_name: 'EmplLastName', values: ['smi'], operator: { name: 'like' } }];
  // The service counts pages from 0, so the table's first page is requested as 0 and the next one
  // as 1.
  expect(await readBodies()).toMatchObject([
    { filters: null, page: { number: 0, size: 10 }, parameters: { CostName: 'Harbor', CostId: 4 } },
    { filters, page: { number: 0 } },
    { filters, page: { number: 1, size: 10 } },
  ]);
  expect(requests[0]?.url).toContain('company%7Ccc%7CViewAccountsWithDefaultCostCenter;/execution');

  // `messages` makes the search service throw, even though the request itself succeeds.
  answer = { messages: [{ text: 'This report is being rebuilt.' }] };
  // The first popup is still open. An event sent to the button directly arrives even if the popup
  // covers it.
  buttons
    .last()
    .element()
    .dispatchEvent(new MouseEvent('click', { bubbles: true }));
  await expect.element(page.getByText('People - Rail')).toBeVisible();
  await expect.element(page.getByText('This report is being rebuilt.')).toBeVisible();
  // Both reports use the same popup id, so the second must replace the first.
  expect(listPopups()).toHaveLength(1);
});
