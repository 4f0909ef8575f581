/*
 * Checks which addresses the service requests for filter conditions, using a fake that records
 * requests and answers with an empty list.
 */
import { expect, test } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { AdvancedFilterService as service } from './AdvancedFilterService';

test('conditions ask for what their place and their table need', async () => {
  const requests = fakeService(() => Response.json({ items: [] }));
  await service.getFilterData('EmplDateBetween');
  await service.getFilterData('EmplDateBetween', 200);
  // An empty code is falsy, so it is left out and this request equals the first one.
  await service.getFilterData('EmplDateBetween', '');
  await service.getFilterDataFromLookups({
    endpointPath: 'product-statuses',
    type: 'Available Functionality',
    q: 'a b',
    pagination: { pageNumber: 2, rowsOnPage: 15 },
    sorting: [{ isDescending: true }],
  });
  await service.getFilterDataFromLookups({ endpointPath: 'countries', q: '', sorting: [] });
  // The split drops everything up to the REST prefix. The expected `a%20b` shows that the text is
  // encoded exactly once.
  expect(requests.map(({ url }) => url.split('/ta/rest/ui/')[1])).toEqual([
    'advanced-filters/EmplDateBetween',
    'advanced-filters/EmplDateBetween?code=200',
    'advanced-filters/EmplDateBetween',
    'lookup/product-statuses?page=2&size=15&q=a%20b&sort=-display_name&type=Available%20Functionality',
    'lookup/countries',
  ]);
});
