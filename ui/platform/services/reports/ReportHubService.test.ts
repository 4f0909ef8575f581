import { expect, test } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { ReportHubService } from './ReportHubService';

test('an answer without the library is a failure, and the next try asks again', async () => {
  const answers = [{}, { categories: [] }];
  fakeService(() => Response.json(answers.shift()));
  await expect(ReportHubService.loadCategories()).rejects.toThrow();
  expect(await ReportHubService.loadCategories()).toEqual({ categories: [] });
});
