/*
 * Writes small tables with writeWorkbook and writeCsv and checks the bytes that come out, so the
 * tests depend on the files' content and not on calls to a library. Workbooks go through
 * readWorkbook, which unzips them and turns the sheet into rows of texts and number-pattern pairs;
 * CSV files are decoded as text. The outcome also depends on User.locale, a shared setting that
 * some tests replace before they write and that is put back after each test.
 */
import { User } from '@tovu/runtime';
import { strFromU8, unzipSync } from 'fflate';
import { afterEach, expect, test } from 'vitest';
import type { WrittenTable } from '../contract/writtenTable';
import { writeCsv, writeWorkbook } from './writeTable';

const { locale } = User;
afterEach(() => {
  User.locale = locale;
});

/**
 * The last row holds the values that are no finite numbers: null and NaN end as blanks, while
 * infinity becomes the text "∞%". The EMPTY format is treated as NUMBER but still supplies "none"
 * for a missing value.
 */
const table: WrittenTable = {
  filename: 'Table 12-31-2024: hours [all]',
  columns: [
    { caption: 'Department' },
    { caption: 'Hours', format: { type: 'TIME' } },
    { caption: 'Pay', format: { type: 'MONEY', currencySymbol: '€', isUseCompDefaults: false } },
    { caption: 'Share', format: { type: 'PERCENT' } },
    { caption: 'People', format: { type: 'EMPTY', nullValue: 'none' } },
  ],
  rows: [
    ['<b>x</b> & "Łódź"', 8.2, -1234.5, 0.25, 3],
    ['=1+1', 7.5, 0, 1 / 3, null],
    ['007', null, Number.NaN, Number.POSITIVE_INFINITY, 1.23456],
  ],
};

/** The cells of a file's sheet as texts, with the pattern of their numbers. */
async function readWorkbook(file: Blob) {
  const files = unzipSync(new Uint8Array(await file.arrayBuffer()));
  const read = (name: string) => {
    const content = files[name];
    if (!content) throw new Error(`${name} is missing from ${Object.keys(files)}`);
    const parsed = new DOMParser().parseFromString(strFromU8(content), 'application/xml');
    expect(parsed.querySelector('parsererror')).toBeNull();
    return parsed;
  };
  const texts = [...read('xl/sharedStrings.xml').querySelectorAll('si')];
  const styles = read('xl/styles.xml');
  const patterns = new Map(
    [...styles.querySelectorAll('numFmt')].map((format) => [
      format.getAttribute('numFmtId'),
      format.getAttribute('formatCode'),
    ]),
  );
  const cellStyles = [...styles.querySelectorAll('cellXfs > xf')];
  return [...read('xl/worksheets/sheet1.xml').querySelectorAll('row')].map((row) =>
    [...row.querySelectorAll('c')].map((cell) => {
      const value = cell.querySelector('v')?.textContent ?? '';
      // With t="s", the cell holds an index into the shared texts, not the text itself.
      if (cell.getAttribute('t') === 's') return texts[Number(value)]?.textContent;
      const style = cellStyles[Number(cell.getAttribute('s'))];
      const pattern = patterns.get(style?.getAttribute('numFmtId') ?? '');
      return value && [Number(value), pattern];
    }),
  );
}

test('a spreadsheet gets numbers that read as on the page, and texts as they were typed', async () => {
  const [heads, ...rows] = await readWorkbook(await writeWorkbook(table));
  expect(heads).toEqual(['Department', 'Hours', 'Pay', 'Share', 'People']);
  // Spreadsheets count time in days, hence the division by 24. Decimals are chosen per value: 0.25
  // gets "0%" but 1/3 gets "0.000%". Blank cells aren't in the sheet, so the last row has three
  // entries instead of five.
  expect(rows).toEqual([
    [
      '<b>x</b> & "Łódź"',
      [8.2 / 24, '[h]:mm'],
      [-1234.5, '\\€0.00;\\-\\€0.00'],
      [0.25, '0%;\\-0%'],
      [3, '0;\\-0'],
    ],
    ['=1+1', [7.5 / 24, '[h]:mm'], [0, '\\€0;\\-\\€0'], [1 / 3, '0.000%;\\-0.000%'], 'none'],
    ['007', '∞%', [1.23456, '0.000;\\-0.000']],
  ]);
});

test('signs stand where the user’s language has them', async () => {
  User.locale = { ...locale, id: 'de-DE', currency_symbol: '€' };
  const [, cells] = await readWorkbook(
    await writeWorkbook({
      filename: '',
      columns: (['MONEY', 'PERCENT'] as const).map((type) => ({ caption: '', format: { type } })),
      rows: [[5, 0.25]],
    }),
  );
  // The underscore stands in for a no-break space, which would be invisible here.
  expect(cells).toEqual([
    [5, '0\\_\\€;\\-0\\_\\€'.replaceAll('_', '\u00a0')],
    [0.25, '0\\_%;\\-0\\_%'.replaceAll('_', '\u00a0')],
  ]);
});

test('hours below 0 make a column of decimal ones, as spreadsheets show no such time', async () => {
  const [, ...rows] = await readWorkbook(
    await writeWorkbook({
      filename: '',
      columns: [{ caption: 'Balance', format: { type: 'TIME', negativeNumberFormat: '(1)' } }],
      rows: [[-1.5], [8]],
    }),
  );
  // The -1.5 switches the format of the whole column, so 8 is also written as decimal hours and
  // isn't divided by 24.
  expect(rows).toEqual([[[-1.5, '0.00;\\(0.00\\)']], [[8, '0.00;\\(0.00\\)']]]);
});

test('a text file is written as the user’s own programs read it', async () => {
  User.locale = { ...locale, decimal_separator: ',', csv_field_delimiter: ';' };
  const bytes = new Uint8Array(await writeCsv(table).arrayBuffer());
  expect([...bytes.slice(0, 3)]).toEqual([0xef, 0xbb, 0xbf]);
  // The apostrophe before =1+1 keeps it a text. A third is cut to 15 significant digits, and the
  // last line break leaves an empty text at the end.
  expect(new TextDecoder().decode(bytes).split('\r\n')).toEqual([
    '"Department";"Hours";"Pay";"Share";"People"',
    '"<b>x</b> & ""Łódź""";"8:12";"-1234,5";"25%";"3"',
    '"\'=1+1";"7:30";"0";"33,3333333333333%";"none"',
    '"007";"";"";"∞%";"1,23456"',
    '',
  ]);
});

test('a table that no spreadsheet can hold says so', async () => {
  // One column more than the 16,384 a sheet can have.
  const columns = Array.from({ length: 16_385 }, () => ({ caption: '' }));
  await expect(writeWorkbook({ filename: '', columns, rows: [] })).rejects.toThrow('too large');
});
