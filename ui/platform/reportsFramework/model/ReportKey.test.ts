/*
 * Checks that a key and its text convert into each other, and that setting an id or a URI replaces
 * the other one.
 */
import { expect, test } from 'vitest';
import { ReportKey } from './ReportKey';

test.each<[ConstructorParameters<typeof ReportKey>[0], string]>([
  [{ reportId: 42 }, '42'],
  [{ reportId: 42, subId: 'Detail' }, '42;;Detail'],
  [{ reportURI: '/lookup/EmployeeLookup' }, ';|lookup|EmployeeLookup;'],
  [{ reportURI: '/lists', subId: 'PAY;CATEGORY' }, ';|lists;PAY;CATEGORY'],
])('%o has a text, and is read from it', (parts, text) => {
  const key = new ReportKey(parts);
  expect(key.toString()).toBe(text);
  const read = ReportKey.createFromString(text);
  // The id is read back as the string '42', but `isEqual` compares texts, so it matches the number
  // 42.
  expect(read.isEqual(key)).toBe(true);
  expect(read.getReportURI()).toBe(parts.reportURI);
});

test('a report has an id or a place, and only one of them', () => {
  expect(() => ReportKey.createFromString('')).toThrow('Neither reportId nor reportURI');
  expect(() => ReportKey.createFromString('42;|a;')).toThrow('Both reportId and reportURI');
  const key = new ReportKey({ reportId: 42 });
  expect(key.setReportURI('/a').toString()).toBe(';|a;');
  // Setters change the key itself, so this call starts with the URI '/a' and has to clear it.
  expect(key.setReportId(7).toString()).toBe('7');
});
