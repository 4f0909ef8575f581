/*
 * Checks in a browser how an agent's chart is exported and how much room it takes. A chart is
 * drawn some time after the render, so both tests wait until `findChart` finds it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { findChart } from '../../../../../charts/liveCharts';
import { AiAgentChart } from './AiAgentChart';

afterEach(() => {
  vi.restoreAllMocks();
});

// In the first row `:`, `/` and `?` are removed, which leaves "Sales Q1Q2", and camel case makes
// it `salesQ1Q2`. Without a title the fallback name is used.
test.each([
  [{ text: 'Sales: Q1/Q2?' }, 'Sales: Q1/Q2?', 'salesQ1Q2.png'],
  [undefined, undefined, 'aiAgentHighchart.png'],
])('a chart with the title %j is downloaded with it', async (title, written, file) => {
  const downloads: HTMLAnchorElement[] = [];
  // Collects the clicked link instead of following it, so that nothing is downloaded and its
  // attributes can be read.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (
    this: HTMLAnchorElement,
  ) {
    downloads.push(this);
  });
  const options = { title, series: [{ data: [1, 2] }] };
  const { container, getByRole } = await render(<AiAgentChart chartOptions={options} />);
  await vi.waitFor(() => expect(findChart(container)).toBeDefined());
  const chart = findChart(container);
  // The card shows the title, so the chart's own options must lack it; only the picture gets it,
  // through `toPng`.
  expect(chart?.options.title?.text ?? undefined).toBeUndefined();
  const toPng = vi.spyOn(chart as NonNullable<typeof chart>, 'toPng');
  await getByRole('button', { name: 'Actions' }).click();
  await getByRole('menuitem', { name: 'Download PNG' }).click();
  await vi.waitFor(() => expect(downloads[0]?.download).toBe(file));
  expect(downloads[0]?.href).toMatch(/^data:image\/png/);
  expect(toPng).toHaveBeenCalledWith({ title: written });
});

test('it keeps its room until it is drawn, so that nothing around it moves', async () => {
  // A set keeps each height once, so a single 240 at the end means that no other height was
  // measured.
  const heights = new Set<number>();
  const { container } = await render(
    <AiAgentChart chartOptions={{ chart: { height: 240 }, series: [{ data: [1, 2] }] }} />,
  );
  const place = container.querySelector('.c-ai-agent-highchart__chart') as HTMLElement;
  const observer = new MutationObserver(() => heights.add(place.clientHeight));
  observer.observe(place, { attributes: true, childList: true, subtree: true });
  await vi.waitFor(() => expect(findChart(container)).toBeDefined());
  // Empties the chart's element, as the chart itself does for a moment while it measures the element.
  findChart(container)?.destroy();
  heights.add(place.clientHeight);
  observer.disconnect();
  expect([...heights]).toEqual([240]);
});
