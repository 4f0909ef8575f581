/*
 * Checks that pay period profiles are requested again after a failure but not after a success, and
 * which refused date ranges are reported through `messagePort`.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { messagePort } from '../../core/http/messagePort';
import { PayPeriodsService } from './PayPeriodsService';

afterEach(() => vi.restoreAllMocks());

test('profiles are kept once they have come, even none', async () => {
  User.set({ company: { id: 42 } });
  vi.spyOn(messagePort, 'error').mockReturnValue(undefined);
  fakeService(() => Response.json({}, { status: 500 }));
  // The failure has to come first: the service is one shared object, and it stops asking once it
  // has stored profiles.
  await expect(PayPeriodsService.getPayPeriods()).rejects.toBeTruthy();
  const requests = fakeService(() => Response.json({ items: [] }));
  // An empty array is truthy, so it counts as stored, and the two calls send one request.
  expect(await PayPeriodsService.getPayPeriods()).toEqual([]);
  expect(await PayPeriodsService.getPayPeriods()).toEqual([]);
  expect(requests.map(({ url }) => url.replace(/.*(?=\/v2)/, ''))).toEqual([
    '/v2/companies/42/lookup/pay-period-profiles?include_emp_profile=true',
  ]);
});

// The code comes from the first error in the body, not from the HTTP status, which is 400 in each
// row. `null` becomes 0 through `Number`, so it isn't taken for a missing period and opens a
// dialog.
test.each([
  [17420, 0],
  [400, 0],
  [500, 1],
  [null, 1],
])('a refusal with the code %s opens %i dialogs', async (code, dialogs) => {
  const error = vi.spyOn(messagePort, 'error').mockReturnValue(undefined);
  const body = { errors: [{ code, message: 'No' }] };
  const requests = fakeService(() => Response.json(body, { status: 400 }));
  const asked = PayPeriodsService.getDateRange(7, { key: 'date', value: '2027-03-15' });
  await expect(asked).rejects.toMatchObject({ status: 400, responseJSON: body });
  expect(requests[0]?.url).toMatch(/\/ui\/lookup\/pay-periods\?profile_id=7&date=2027-03-15$/);
  expect(error).toHaveBeenCalledTimes(dialogs);
});
