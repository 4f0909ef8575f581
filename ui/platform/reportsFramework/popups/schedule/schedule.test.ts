/*
 * Checks the path from a stored schedule to the popup's values and back, without rendering
 * anything. A record is read into a preset, opened as complete form values and stored again, and
 * the result has to equal the record it began with. The tables below check which expiration choice
 * a stored record leads to and when a file name is long enough.
 */
import { expect, test } from 'vitest';
import { getExpirationOptionId, toStoredExpiration } from './expirationOptions';
import { checkFileName } from './scheduleChecks';
import {
  openDeliveryDestination,
  openMyCompletedReports,
  readSchedule,
  type StoredSchedule,
  storeDeliveryDestination,
  storeMyCompletedReports,
} from './scheduleRecords';

const report = {
  name: 'Overtime',
  exportSettings: { export_types: [] },
  isMyCompletedReportsSchedulable: true,
  isDeliveryDestinationsSchedulable: true,
};
const expiration = { expiration_date: '2027-06-30', expiration_type: 'EXPIRABLE' };
const delivered: StoredSchedule = {
  enabled: true,
  days: null,
  times: null,
  interval: { interval: 2, start: '08:00', end: '16:00' },
  days_profile: { id: 3 },
  delivery_config: {
    destination_id: 4,
    file_name: 'Hours',
    file_extension: 'PDF',
    num_copies: 2,
    show_header: true,
  },
  ...expiration,
};
/**
 * The fifth time lies beyond the three that a user can enter, so the round trip also shows that
 * such a time survives an edit.
 */
const completed: StoredSchedule = {
  enabled: true,
  delivery_config: null,
  days_profile: null,
  days: ['MONDAY'],
  times: ['07:00', null, null, null, '23:00'],
  ...expiration,
};

test('a stored schedule is the same when it is saved again', () => {
  const ofFiles = readSchedule({ ...report, schedule: delivered });
  expect(ofFiles.currentScheduleOption).toBe('DELIVERY_DESTINATION');
  const opened = openDeliveryDestination(ofFiles.deliveryDestinationSchedule, {});
  expect(storeDeliveryDestination(true, opened, expiration)).toEqual(delivered);

  const ofReports = readSchedule({ ...report, schedule: completed });
  expect(ofReports.currentScheduleOption).toBe('MY_COMPLETED_REPORTS');
  const reopened = openMyCompletedReports(ofReports.myCompletedReportsSchedule);
  expect(storeMyCompletedReports(true, reopened, expiration)).toEqual(completed);
  // An option with nothing but a type is enough here: the stored date makes the choice
  // `specificDate`, so the date comes from the field and not from the option.
  expect(toStoredExpiration(reopened, () => ({ type: 'EXPIRABLE' }) as never)).toEqual(expiration);
});

test('a schedule whose target is no longer offered begins anew, with the name of the view', () => {
  const { currentScheduleOption, deliveryDestinationSchedule } = readSchedule({
    ...report,
    schedule: delivered,
    isDeliveryDestinationsSchedulable: false,
  });
  expect(currentScheduleOption).toBeUndefined();
  expect(deliveryDestinationSchedule).toEqual({ fileName: 'Overtime' });
});

// A stored date doesn't matter once the type is `NEVER_EXPIRE`, because the type is looked at
// first.
test.each([
  ['NEVER_EXPIRE', '2027-06-30', 'neverExpire'],
  ['EXPIRABLE', '2027-06-30', 'specificDate'],
  [null, null, 'quarter'],
])('%s until %s is the choice %s', (expirationType, expirationDate, id) => {
  expect(getExpirationOptionId({ expirationType, expirationDate })).toBe(id);
});

// The second name has three characters, but only two are left once it is trimmed.
test.each([
  ['   ', false],
  ['ab ', false],
  ['abc', true],
])('"%s" as the name of a file passes: %s', (name, isRight) => {
  expect(checkFileName(name) === null).toBe(isRight);
});
