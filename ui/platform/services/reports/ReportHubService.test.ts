/*
 * Checks that a response without categories rejects, and that unusable categories and reports are
 * dropped while the good ones stay.
 */
import { expect, test } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { ReportHubService } from './ReportHubService';

const report = { label: 'People', show_url: 'reports/library/people' };
const category = { id: 'people', label: 'People', reports: [report] };

test('an answer without the library is a failure; an odd record takes no other along', async () => {
  const odd = { ...category, reports: [null, {}, report] };
  // Each request takes the next answer. The cache forgets the first failure, so the second call
  // sends a new request.
  const answers = [{}, { categories: [{}, odd, null] }];
  fakeService(() => Response.json(answers.shift()));
  await expect(ReportHubService.loadCategories()).rejects.toThrow();
  expect(await ReportHubService.loadCategories()).toEqual({ categories: [category] });
});
