/*
 * Exports the employee report through the running service and reads the files back, as well as
 * what is delivered or kept for later. An export runs as a job: exportPeople starts it, waits
 * until it is done, and returns functions that ask the job for a download address and load it. One
 * job can yield several formats, which differ by the query. Spreadsheets are checked in their raw
 * XML, CSV and PDF as text. No hook in this file resets the service between tests.
 */
import { inflateRawSync } from 'node:zlib';
import { expect, test, vi } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();

const REPORT = '/ui/reports/PEOPLE';

/** Exports employees by job, and returns functions to load the files. */
async function exportPeople(settings: object = {}, user = 1001) {
  const browser = await TestBrowser.signIn(user);
  const view = await browser.get(`${REPORT}/settings/-1`);
  // Later entries win: the view's settings, then the defaults of these tests, then those of the
  // caller. A list such as `fields` is replaced as a whole, not merged.
  const { headers } = await browser.call('POST', `${REPORT}/export`, {
    ...view.settings,
    id: 5,
    name: 'Jobs / 2027',
    groups: [{ level: 0, name: 'Job', label: 'Job', field_names: ['Job'] }],
    fields: ['Name', 'Number', 'HiredOn', 'Rate', 'Hours'],
    ...settings,
  });
  const job = headers.location ?? '';
  // The expectation throws while the job is unfinished, and waitFor repeats it for up to three
  // seconds.
  await vi.waitFor(async () => expect((await browser.get(job)).status).toBe('done'), 3000);
  const getAddress = async (query: string): Promise<string> =>
    (await browser.get(`${job}/data?${query}`)).download;
  /** Loads a file without a session, like the window that opens it. */
  const fetchFile = async (query: string) => {
    const response = await fetch(await getAddress(query));
    expect(response.status).toBe(200);
    return Buffer.from(await response.arrayBuffer());
  };
  return { browser, job, getAddress, fetchFile };
}

/** Reads a file from a compressed archive. */
function unpack(archive: Buffer, name: string) {
  // In a ZIP entry, the two bytes before the name give the length of an extra field after it, and
  // the data starts behind both. The first match is the entry itself, as the archive's directory
  // comes at the end. Inflating stops where the stream ends, so the size isn't needed, but the
  // entry must be deflated, not merely stored.
  const place = archive.indexOf(name);
  const start = place + name.length + archive.readUInt16LE(place - 2);
  return inflateRawSync(archive.subarray(start)).toString();
}

test('a spreadsheet has amounts, days and hours as numbers, and the rest as it is read', async () => {
  const { fetchFile } = await exportPeople();
  const file = await fetchFile('export_type=Xlsx&show_header=1');
  // The skipped rows are the title and the heading of the first group.
  const [, head, , first] =
    unpack(file, 'xl/worksheets/sheet1.xml').match(/<row .*?<\/row>/g) ?? [];
  const texts = unpack(file, 'xl/sharedStrings.xml');
  expect(texts).toContain('Jörg Weißmüller');
  // The mark t="s" means that the cell holds an index into the shared strings; without it the
  // value is a number. The quantifier has to be lazy, since a greedy one would swallow the mark
  // and count texts as numbers.
  const readKinds = (row = '') =>
    [...row.matchAll(/<c [^>]*?(t="s")?><v>/g)].map(([, text]) => !text);
  expect(new Set(readKinds(head))).toEqual(new Set([false]));
  expect(readKinds(first).slice(0, 5)).toEqual([false, false, true, true, true]);

  // This user's employees include a name with markup, whose "<" must be escaped in the XML to
  // remain text.
  const tester = await exportPeople({}, 1122);
  const other = await tester.fetchFile('export_type=Xlsx&show_header=1');
  expect(unpack(other, 'xl/sharedStrings.xml')).toContain('Ada &lt;img src=x');
});

test('a spreadsheet has the groups, their totals, and the header and footer if they are wanted', async () => {
  const { fetchFile } = await exportPeople();
  /** The texts in the first cells of all lines. */
  const listLines = async (header: number) => {
    const file = await fetchFile(`export_type=Xlsx&show_header=${header}`);
    const texts = unpack(file, 'xl/sharedStrings.xml').match(/(?<=<t[^>]*>)[^<]*/g) ?? [];
    // Matches just the first cell of a row. Its number is the place of its text in the shared
    // strings, which works because these lines begin with a text.
    const firsts = unpack(file, 'xl/worksheets/sheet1.xml').matchAll(
      /<row [^>]*><c [^>]*><v>(\d+)/g,
    );
    return [...firsts].map(([, index]) => texts[Number(index)]);
  };
  const lines = await listLines(1);
  expect(lines.slice(0, 3)).toEqual(['Jobs / 2027', 'Name', 'Job: Buyer']);
  expect(lines.indexOf('Total Buyer') + 1).toBe(lines.indexOf('Job: Controller'));
  expect(lines.slice(-2)).toEqual(['Total', expect.stringMatching(/^Created on /)]);
  // Without the header, the title and the creation line are gone, but the column names stay.
  expect(await listLines(0)).toEqual(lines.slice(1, -1));
});

test('own money has its currency, and hours have a total beside those of the currencies', async () => {
  // This column is defined by its format alone, and its amounts keep the currency of the rate.
  const custom_column = { data_type: 'zmoney', expression: 'Rate * 160', do_sum: true };
  const formats = [{ field_name: 'CustomColumn0', format: { format_string: '', custom_column } }];
  const fields = ['Name', 'Hours', 'CustomColumn0'];
  const { fetchFile } = await exportPeople({ fields, formats, groups: [] });
  const file = await fetchFile('export_type=Xlsx&show_header=1');
  expect(unpack(file, 'xl/styles.xml')).toContain('[$INR] #,##0.00');
  const lines = (await fetchFile('export_type=CSV&use_unicode=1')).toString().trim().split(/\r?\n/);
  const totals = lines.filter((line) => line.startsWith('"Total'));
  const isFilled = (cell = '') => /\d/.test(cell);
  expect(
    totals.map((line) => {
      // Splitting between the quotes leaves one before the first cell, hence '"Total'. The plain
      // total has hours but no amount, and the currency lines have the reverse.
      const cells = line.split('","');
      return [cells[0], isFilled(cells[1]), isFilled(cells.at(-1))];
    }),
  ).toEqual([
    ['"Total', true, false],
    ['"Total EUR', false, true],
    ['"Total INR', false, true],
    ['"Total USD', false, true],
  ]);
});

test('a PDF lies sideways, and each group begins on a new page', async () => {
  const { fetchFile } = await exportPeople();
  // The word boundary leaves out "/Type /Pages", the node above the pages.
  const countPages = (file: Buffer) => file.toString('latin1').match(/\/Type \/Page\b/g)?.length;
  const [whole, broken] = [
    await fetchFile('export_type=PDF&show_header=1&page_break_group=0'),
    await fetchFile('export_type=PDF&show_header=1&page_break_group=1'),
  ];
  // This is A4 in points, with the long side across.
  expect(whole.toString('latin1')).toMatch(/MediaBox \[0 0 841\.89 595\.28\]/);
  expect(countPages(whole)).toBeLessThan(10);
  expect(countPages(broken)).toBe(11);
}, 20_000);

test('text files follow the view’s settings and the user’s programs', async () => {
  const formats = [
    { field_name: 'Number', format: { char_limit: 9, padding: '*' } },
    { field_name: 'Rate', format: { export: false } },
  ];
  const extra_settings = { column_names: false, show_totals: false, export_dash_as: '~' };
  const { fetchFile } = await exportPeople({ formats, groups: [], extra_settings });
  // Buffer's toString keeps the byte order mark, so the pattern expects it. The padding fills
  // HV-0001 up to nine characters, with two asterisks.
  const unicode = (await fetchFile('export_type=CSV&use_unicode=1')).toString();
  expect(unicode).toMatch(/^\uFEFF"Amélie Novak","HV-0001\*\*","03\/02\/2009",/);
  // Programs read these files, so they have no title above the rows.
  const older = (await fetchFile('export_type=CSV&use_unicode=0&show_header=1')).toString('latin1');
  expect(older).toMatch(/^"Amélie Novak"/);
});

test('a report goes to a destination or into a folder of the drive, and nowhere twice', async () => {
  const { browser, job, getAddress } = await exportPeople();
  const deliver = (destination_id: number) =>
    browser.call('POST', `${job}/deliver`, { destination_id, num_copies: '2', show_header: true });
  expect((await deliver(99)).status).toBe(400);
  expect((await deliver(1)).status).toBe(200);
  const drive = 'drive_folder_id=reports&google_access_token=secret&send_to_google_drive=1';
  // Loading this address is what sends the file to the drive.
  await fetch(await getAddress(`export_type=GoogleSheets&${drive}`));
  // toMatchObject also compares the length of lists, so a trace of the refused delivery or a
  // repeated one would show here. The slash of the view's name is missing from the file names.
  const sent = await callSandbox('GET', 'outbox');
  expect(sent).toMatchObject([
    { kind: 'printer', copies: 2, run_as: 1001, files: [{ name: 'Jobs 2027.pdf' }] },
    { kind: 'drive', to: 'reports', files: [{ name: 'Jobs 2027.xlsx' }] },
  ]);
  // The token travels in a query, and the service's list of requests must not keep it.
  expect(JSON.stringify(await callSandbox('GET', 'requests'))).not.toContain('secret');
}, 20_000);

test('what was made in the background lies among the completed reports, for its owner', async () => {
  const browser = await TestBrowser.signIn();
  const view = await browser.get(`${REPORT}/settings/-1`);
  await browser.call('POST', `${REPORT}/scheduled`, { ...view.settings, id: 5, name: 'Slow one' });
  const listTitles = async (reader: TestBrowser) =>
    (await reader.get('/ui/reports/completed')).reports.map(
      ({ title }: { title: string }) => title,
    );
  expect(await listTitles(browser)).toEqual([]);
  // Moving the service's clock past the run saves the test a real wait.
  await callSandbox('POST', 'clock', { now: new Date(Date.now() + 60_000).toISOString() });
  expect(await listTitles(browser)).toEqual(['Slow one']);
  expect(await listTitles(await TestBrowser.signIn(1002))).toEqual([]);

  // The session that ordered the report ends here, and the report must outlast it.
  await browser.visit(`/ta/acme.login?logout=1&ActiveSessionId=${browser.sessionId}`);
  const [report] = (await (await TestBrowser.signIn()).get('/ui/reports/completed')).reports;
  const files: { label: string; download: string }[] = report.files;
  const csv = await fetch(files.find(({ label }) => label === 'CSV')?.download ?? '');
  expect(await csv.text()).toContain('Jörg Weißmüller');
  await callSandbox('POST', 'clock', {});
});
