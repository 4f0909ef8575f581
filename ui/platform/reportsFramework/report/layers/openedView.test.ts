/*
 * Checks how the opened view is put together from stored values, props and the address, and which
 * props are refused for a report inside a page.
 */
import { expect, test } from 'vitest';
import { a2hex } from '../../../core/text/hexText';
import { checkReportPlace, openViewInPage, openViewOfPage } from './openedView';

const HOURS = { reportURI: '/hours' };

// The rows remove one source after another: the stored 12 wins, then '7' from the props becomes
// the number 7, then 0 is falsy and gives way to the address's '9', and with nothing set the
// placeholder -3 remains.
test.each([
  [{ settingsId: 12 }, { settingsId: 7 }, { settingsId: '9' }, 12],
  [{}, { settingsId: '7' }, { settingsId: '9' }, 7],
  [{}, { settingsId: 0 }, { settingsId: '9' }, 9],
  [{}, {}, {}, -3],
])('kept %j, given %j and addressed %j, view %i opens', (saved, given, route, settingsId) => {
  expect(openViewInPage({ ...HOURS, ...given }, route, saved).settingsId).toBe(settingsId);
});

test('the parameters of the host come before those of the address', () => {
  const route = { srprms: a2hex('Team=3'), showCharts: 'true' };
  expect(openViewInPage(HOURS, route)).toMatchObject({
    parameters: { Team: '3' },
    initialReportMode: 'DATA_CHARTS',
  });
  // Parameters given as a function are called, and their result replaces the address's whole set
  // instead of being merged with it.
  const parameters = () => ({ Team: 4 });
  expect(openViewInPage({ ...HOURS, parameters }, route).parameters).toEqual({ Team: 4 });
  expect(openViewInPage(HOURS, { showCharts: 'yes' }).initialReportMode).toBeUndefined();
});

test('the address of a report’s own page says which it is', () => {
  // The id from the address stays text, while `settingsId` is converted to a number.
  const opened = openViewOfPage({ reportId: 7 }, { id: '42', settingsId: '15' });
  expect(opened).toMatchObject({ reportId: '42', settingsId: 15 });
  expect(openViewOfPage({ reportId: 7 }, {})).toMatchObject({ reportId: 7, settingsId: -3 });
});

test('a report inside a page has no id', () => {
  expect(() => checkReportPlace({ reportId: 7 })).toThrow(
    '"reportId" property is not supported (7)',
  );
  expect(() => checkReportPlace({})).toThrow('mandatory property is absent - "reportURI"');
  expect(checkReportPlace({ ...HOURS, subId: 'one' })).toBe(';|hours;one');
});
