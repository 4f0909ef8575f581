/*
 * Renders the resizer in a browser with the real report styles, since the result depends on
 * measured heights. The test first compares the two panes at 50 percent and then moves the handle
 * by keyboard.
 */
import { useRef } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { HorizontalResizer } from './HorizontalResizer';
import '../Report.css';

/**
 * The resizer measures its next sibling as the lower pane, so the charts must directly follow it.
 * The blocks of 2000 px are taller than the viewport and would squeeze or stretch the panes if the
 * styles let them.
 */
function Panes({ onChange }: { onChange: (percent: number) => void }) {
  const container = useRef<HTMLDivElement>(null);
  const top = useRef<HTMLDivElement>(null);
  return (
    <div ref={container} className="reports-framework m-table-and-charts">
      <div style={{ height: 2000 }}>Parameters and figures</div>
      <div ref={top} className="c-scrollable-grid-data-table" data-testid="rows" />
      <HorizontalResizer
        topRef={top}
        containerRef={container}
        topPercent={50}
        onTopPercentChange={onChange}
      />
      <div className="c-report-chart-container" data-testid="charts">
        <div style={{ height: 2000 }} />
      </div>
    </div>
  );
}

test('rows and charts share the height that they have, however much stands above them', async () => {
  await page.viewport(1024, 768);
  const onChange = vi.fn();
  const screen = await render(<Panes onChange={onChange} />);
  const measure = () =>
    ['rows', 'charts'].map((id) => screen.getByTestId(id).element().clientHeight);
  const [rows = 0, charts] = measure();
  expect(rows).toBeGreaterThan(200);
  expect(charts).toBe(rows);

  (screen.getByRole('separator').element() as HTMLElement).focus();
  // Enter starts adjusting, two steps of 2 lead from 50 to 54, and the second Enter reports the
  // value.
  await userEvent.keyboard('{Enter}{ArrowDown}{ArrowDown}{Enter}');
  expect(onChange).toHaveBeenLastCalledWith(54);
  // `topPercent` is still 50 here, so the new height comes from the style that the resizer set
  // itself.
  expect(measure()[0]).toBeGreaterThan(rows);
});
