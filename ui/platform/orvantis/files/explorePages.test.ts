/*
 * Runs the exports and the print service in a real page and checks what comes out, down to
 * computed styles and picture sizes. Replaced link clicks and object URLs put each saved file into
 * a shared list instead of a download, and the printing call is only counted. The page tests then
 * load the first saved file in a frame. The list is emptied before each test, and charts and
 * markup are cleared after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createChart } from '../../charts/ChartModules';
import { listCharts } from '../../charts/liveCharts';
import type { PrintedTable } from '../contract/writtenTable';
import { ExplorePrintService } from './ExplorePrintService';
import { exportElementAsHtml, exportKpiAsPng, exportTableAsHtml } from './exploreExportUtils';

const saved: { name: string; content: Blob }[] = [];
vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (
  this: HTMLAnchorElement,
) {
  // A link holds only an address, so the content comes from the map filled when that address was
  // made. The map is declared further down, which works because this runs only on a click.
  saved.push({ name: this.download, content: contents.get(this.href) ?? new Blob() });
});
const contents = new Map<string, Blob>();
/**
 * Keeps the real function before the spy replaces it; otherwise the replacement would call itself
 * without end.
 */
const createAddress = URL.createObjectURL.bind(URL);
vi.spyOn(URL, 'createObjectURL').mockImplementation((content) => {
  const address = createAddress(content);
  if (content instanceof Blob) contents.set(address, content);
  return address;
});
const print = vi.spyOn(window, 'print').mockImplementation(() => {});

beforeEach(() => {
  // Empties the same array, since the click handler keeps pushing into it.
  saved.length = 0;
  print.mockClear();
});
afterEach(() => {
  for (const chart of listCharts()) chart.destroy();
  document.body.replaceChildren();
});

/**
 * Both the first text and the text colour hold more than a plain value: one has markup, the other
 * a second declaration. The text has to come out as text, and the browser drops the colour as
 * invalid.
 */
const table: PrintedTable = {
  heads: [[{ text: 'Department', isHead: true }, { text: 'Hours' }]],
  lines: [
    {
      cells: [
        { text: '<img src=x onerror=alert(1)>', isHead: true, indent: 1 },
        {
          text: '8:12',
          align: 'right',
          format: { backgroundColor: '#ff0000', color: 'red;background:url(//x)' },
        },
      ],
    },
    { isTotal: true, cells: [{ text: 'Total' }, { text: '8:12' }] },
  ],
};

/** Opens the saved page in a frame, without the client's scripts and styles. */
async function openSavedPage() {
  const text = (await saved[0]?.content.text()) ?? '';
  const frame = document.createElement('iframe');
  frame.style.cssText = 'width:1000px;height:500px';
  frame.srcdoc = text;
  document.body.append(frame);
  // The frame loads its page later than this line runs, so the listener is still added in time.
  await new Promise((resolve) => frame.addEventListener('load', resolve));
  const page = frame.contentDocument;
  if (!page) throw new Error('The page can’t be read');
  return { text, page };
}

test('a saved table needs nothing but its file, and holds only text', async () => {
  await exportTableAsHtml(table, 'Hours & pay');
  expect(saved[0]?.name).toBe('Hours & pay.html');
  const { text, page } = await openSavedPage();
  expect(text.match(/url\((?!data:)/)).toBeNull();
  expect(page.querySelector('[src], [href]')).toBeNull();
  expect(page.title).toBe('Hours & pay');
  const [name, hours] = page.querySelectorAll('tbody tr:first-child > *');
  expect(name?.textContent).toBe('<img src=x onerror=alert(1)>');
  const look = hours && page.defaultView?.getComputedStyle(hours);
  expect(look?.backgroundColor).toBe('rgb(255, 0, 0)');
  expect(look?.textAlign).toBe('right');
  expect(look?.fontFamily).toContain('Figtree Variable');
  // The embedded font loads asynchronously, and the check below is false while a matching face is
  // still loading.
  await page.fonts.ready;
  expect(page.fonts.check('14px "Figtree Variable"')).toBe(true);
});

/**
 * Covers a layer order, a rule nested in a layer and a condition, and a rule that no card uses and
 * that must be left out.
 */
const SHEET = `
  @layer reset, components;
  @layer components { @media (width > 1px) { .c-kpi-card { color: var(--my-token); } } }
  .elsewhere { color: blue; }`;

/**
 * The variable is set on an element inside the page, not on the root, so its value is found only
 * if it is read from the exported element.
 */
function showCards() {
  document.body.innerHTML = `<style>${SHEET}</style>
    <div id="place" style="--my-token: rgb(1, 2, 3)">
      <div class="c-kpi-chart"><div class="c-kpi-chart__container"><div class="c-kpi-card">7</div></div></div>
    </div>`;
}

test('saved cards keep their looks, with the theme’s values', async () => {
  showCards();
  await exportElementAsHtml({ selector: '#place .c-kpi-chart', filename: 'cards.html' });
  // Matches no element, so it must end without saving a file.
  await exportElementAsHtml({ selector: '#nowhere' });
  expect(saved.map(({ name }) => name)).toEqual(['cards.html']);
  const { text, page } = await openSavedPage();
  const card = page.querySelector('.c-kpi-card');
  expect(card && page.defaultView?.getComputedStyle(card).color).toBe('rgb(1, 2, 3)');
  expect(text.includes('.elsewhere')).toBe(false);
});

test('cards are saved as a picture as wide as a page, and stay as they are', async () => {
  showCards();
  const before = document.body.innerHTML;
  await exportKpiAsPng('#place', 'Key figures');
  expect(saved[0]?.name).toBe('Key figures.png');
  const picture = await createImageBitmap(saved[0]?.content ?? new Blob());
  // The copy is 1000 px wide and drawn at a scale of 2. Its padding has to count towards that
  // width, or the result would be (1000 + 2 × 40) × 2 = 2160.
  expect(picture.width).toBe(2000);
  expect(document.body.innerHTML).toBe(before);
});

// Five cards are marked for printing, but four blocks remain: the table replaces the first card,
// and the KPI card without content is dropped.
test('a page is printed card by card, with the whole table first', async () => {
  document.body.innerHTML = `<main>
    <div data-print="true" data-chart-name="grid">A part of the table</div>
    <div data-print="true" data-chart-name="chart"><h3 data-chart-title title="Overtime"></h3><div id="chart"></div></div>
    <div data-print="false" data-chart-name="grid">Nothing yet</div>
    <div data-print="true" data-chart-name="kpi"><div class="c-kpi-chart"><div>Cards</div></div></div>
    <div data-print="true" data-chart-name="kpi">No cards</div>
    <div data-print="true" data-chart-name="grid"><div class="c-chart-card__body"><div>Numbers</div></div></div>
  </main>`;
  createChart({
    chartContainer: document.querySelector<HTMLElement>('#chart') ?? document.body,
    chartOptions: { series: [{ type: 'column', data: [1] }] },
  });
  const page = document.querySelector('main') ?? document.body;
  await ExplorePrintService.printALl(page, 'Hours', table);
  expect(print).toHaveBeenCalledTimes(1);
  const blocks = [...(document.querySelector('.printable')?.children ?? [])];
  // Looks into shadow roots, where the printed table is, and reports a table by name instead of
  // its cells.
  const read = (block: Element) =>
    [block, ...block.querySelectorAll('*')].flatMap((element) =>
      [...(element.shadowRoot ?? element).childNodes].flatMap((node) =>
        node instanceof Text
          ? (node.textContent?.trim() ?? [])
          : node.nodeName === 'TABLE'
            ? 'table'
            : [],
      ),
    );
  expect(blocks.map((block) => read(block).filter(Boolean))).toEqual([
    ['Insights Explorer: Hours', 'table'],
    ['Overtime'],
    ['Insights Explorer: Hours', 'Cards'],
    ['Insights Explorer: Hours', 'Numbers'],
  ]);
  expect(blocks[1]?.querySelector('img')?.naturalWidth).toBe(700);
});
