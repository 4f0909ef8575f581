/*
 * Checks that damaged records in the service's answer don't keep the page from showing the links
 * of an intact report.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../ui/platform/core/http/fakeService';
import { CompletedReportsPage } from './CompletedReportsPage';

test('a report whose files are missing leaves the others in reach', async () => {
  const completed_at = '2027-03-15T11:00:00Z';
  const files = [{ label: 'PDF', download: 'https://files.example/1' }];
  fakeService(() =>
    Response.json({
      reports: [
        { id: 3, title: 'Hours', completed_at, files },
        { id: 2, title: 'Lost', completed_at },
        { id: 1, title: 'Broken', completed_at, files: [null] },
      ],
    }),
  );
  await render(<CompletedReportsPage />);
  await expect.element(page.getByRole('link', { name: 'Hours, PDF' })).toBeVisible();
  // Reports 2 and 1 account for the two matches: one has no `files`, and the other has a list that
  // holds just null.
  expect(page.getByText('Files missing').elements()).toHaveLength(2);
});
