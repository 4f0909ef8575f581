/*
 * Runs the cards and the print service in a browser, with real charts, and reads the result from
 * the `.printable` element in the page. Printing draws the charts asynchronously, so the print
 * tests wait for the call of `window.print` before they look at that element. The tests share the
 * print mock and the list of live charts, which are reset around each test.
 */
import { createRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { ReportDataMode } from '../../services/reports/reportTypes';
import { createChart } from '../ChartModules';
import { listCharts } from '../liveCharts';
import { ChartCard } from './ChartCard';
import { ChartPrintService } from './ChartPrintService';
import { PivotCard } from './PivotCard';

/**
 * Keeps the print dialog from opening. `mockClear` below resets the call count but keeps this
 * empty implementation.
 */
const print = vi.spyOn(window, 'print').mockImplementation(() => {});
beforeEach(() => print.mockClear());
afterEach(() => {
  for (const chart of listCharts()) chart.destroy();
});

/**
 * The style rules would recolour the page's paragraphs and hide its body if they leaked out.
 */
const report = `<html><head><style>p { color: rgb(1, 2, 3) } body { display: none }</style></head>
  <body><p onclick="alert(1)">Hours</p><script>alert(1)</script></body></html>`;

/** Two cards with a chart and one without. */
async function showCards() {
  const cards = createRef<HTMLDivElement>();
  await render(
    <div ref={cards}>
      <ChartCard title="People">
        <div className="place" />
      </ChartCard>
      <ChartCard title="A table" />
      <ChartCard title="Overtime" onTitleClick={() => {}}>
        <div className="place" />
      </ChartCard>
    </div>,
  );
  // The charts need their elements, so they are created after the render. The card `A table` has
  // no `.place`, so it gets no chart and must not show up in print.
  for (const place of cards.current?.querySelectorAll<HTMLElement>('.place') ?? []) {
    createChart({
      chartContainer: place,
      chartOptions: { series: [{ type: 'column', data: [1] }] },
    });
  }
  return cards;
}

test.each([
  [ReportDataMode.CHARTS, ['People', 'Overtime']],
  [ReportDataMode.DATA, ['Hours']],
  [ReportDataMode.DATA_CHARTS, ['Hours', 'People', 'Overtime']],
])('printing %s shows %s', async (viewMode, expected) => {
  const reportsFrameworkRef = await showCards();
  ChartPrintService.printChartsByReportRef({
    viewMode,
    reportsFrameworkRef,
    additionalContent: report,
  });
  await vi.waitFor(() => expect(print).toHaveBeenCalledTimes(1));
  const blocks = [...(document.querySelector('.printable')?.children ?? [])];
  const texts = blocks.map((block) => (block.shadowRoot ?? block).textContent?.trim());
  // The text of a shadow root includes its style rules, so only the last line counts: `Hours` for
  // the report, the title for a chart.
  expect(texts.map((text) => text?.split('\n').at(-1)?.trim())).toEqual(expected);
  const pictures = blocks.flatMap((block) => [...block.querySelectorAll('img')]);
  // An image that hasn't loaded has a natural width of 0, so this also shows that the pictures
  // were ready. `every` holds for an empty list too, hence the count below: 0 for `DATA`, 2 for
  // the others.
  expect(pictures.every(({ naturalWidth }) => naturalWidth === 700)).toBe(true);
  expect(pictures).toHaveLength(expected.filter((text) => text !== 'Hours').length);
});

test("a report's own styles are kept, and don't reach the page", async () => {
  document.body.insertAdjacentHTML('beforeend', '<p id="outside">x</p>');
  const reportsFrameworkRef = await showCards();
  ChartPrintService.printChartsByReportRef({
    viewMode: ReportDataMode.DATA,
    reportsFrameworkRef,
    additionalContent: report,
  });
  await vi.waitFor(() => expect(print).toHaveBeenCalledTimes(1));
  const text = document.querySelector('.printable > div')?.shadowRoot?.querySelector('p');
  const outside = document.getElementById('outside');
  const getColor = (element?: Element | null) => element && getComputedStyle(element).color;
  expect(getColor(text)).toBe('rgb(1, 2, 3)');
  expect(text?.hasAttribute('onclick')).toBe(false);
  expect(getColor(outside)).not.toBe('rgb(1, 2, 3)');
  expect(getComputedStyle(document.body).display).not.toBe('none');
  outside?.remove();
});

test('a single card is printed by itself, and tiles wherever they are', async () => {
  const cards = await showCards();
  // Single mode takes the element itself as the card, since a search inside it wouldn't find it.
  const card = cards.current?.lastElementChild as HTMLElement;
  ChartPrintService.printChartsByReportRef({
    viewMode: ReportDataMode.CHARTS,
    isSingleChartMode: true,
    reportsFrameworkRef: { current: card },
  });
  await vi.waitFor(() => expect(print).toHaveBeenCalledTimes(1));
  expect(document.querySelector('.printable')?.textContent).toBe('Overtime');
  card.setAttribute('data-tile', '');
  ChartPrintService.printChartsByDataAttribute();
  // The count goes on from the first print of this test, hence 2.
  await vi.waitFor(() => expect(print).toHaveBeenCalledTimes(2));
  expect(document.querySelectorAll('.printable img')).toHaveLength(1);
});

test('a hidden pivot table keeps what it holds', async () => {
  const screen = await render(
    <PivotCard isVisible={false}>
      <input defaultValue="typed" />
    </PivotCard>,
  );
  const card = screen.container.querySelector('.c-pivot-card') as HTMLElement;
  expect(getComputedStyle(card).display).toBe('none');
  expect(card.querySelector('input')?.value).toBe('typed');
});
