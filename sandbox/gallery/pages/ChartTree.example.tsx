/*
 * Shows a chart beside its editable JSON, and provides measurements of how charts perform. Each
 * edit is parsed at once: a valid tree goes to the chart, and an error goes to the status line.
 * The measurements bypass React and call `createChart` directly, in a container of their own. They
 * are put on `window` as named functions, each of which returns a readable result.
 */
import { useState } from 'react';
import { ChartInner } from '../../../ui/platform/charts/ChartInner';
import type { ChartOptions } from '../../../ui/platform/charts/ChartOptions';
import { kindSamples, stateSamples } from '../../../ui/platform/charts/samples/chartSamples';
import './ChartTree.css';

/**
 * If both sets have a sample of the same name, the one from `stateSamples` wins.
 */
const samples = { ...kindSamples, ...stateSamples };
/**
 * Returns undefined for a missing tree, as `JSON.stringify` does, so callers add a fallback.
 */
const write = (tree?: ChartOptions) => JSON.stringify(tree, null, 2);

/**
 * Returns the parsed tree, or the error as a string, which is how `change` tells them apart. The
 * text `null` gives an empty tree.
 */
function read(text: string): ChartOptions | string {
  try {
    return JSON.parse(text) ?? {};
  } catch (error) {
    return String(error);
  }
}

/** Draws a chart from JSON in the service's format, which the user can edit. */
export function ChartFromTree() {
  const [text, setText] = useState(write(samples.Column) ?? '');
  const [tree, setTree] = useState<ChartOptions>(samples.Column ?? {});
  const [problem, setProblem] = useState('');
  const change = (next: string) => {
    setText(next);
    const result = read(next);
    setProblem(typeof result === 'string' ? result : '');
    // While the text is invalid, the chart keeps the last tree that could be parsed.
    if (typeof result !== 'string') setTree(result);
  };
  return (
    <div className="chart-tree">
      <div className="chart-tree__source">
        <label>
          Sample
          <select
            defaultValue="Column"
            onChange={({ target }) => change(write(samples[target.value]) ?? '')}
          >
            {Object.keys(samples).map((name) => (
              <option key={name}>{name}</option>
            ))}
          </select>
        </label>
        <label>
          Tree
          <textarea
            rows={18}
            spellCheck={false}
            value={text}
            onChange={({ target }) => change(target.value)}
          />
        </label>
        <p role="status">{problem}</p>
      </div>
      <ChartInner chartOptions={tree} />
    </div>
  );
}

/**
 * The formula gives the same uneven columns in each run, from 0 to 100: 0, 37, 74, 10 and so on.
 */
const MANY: ChartOptions = {
  chart: { type: 'column' },
  series: [{ name: 'Hours', data: Array.from({ length: 1000 }, (_, i) => (i * 37) % 101) }],
};

/** Draws and destroys a chart `count` times. Returns the median time, in ms. */
async function measureCharts(options: ChartOptions, count: number) {
  const { createChart } = await import('../../../ui/platform/charts/ChartModules');
  const chartContainer = document.createElement('div');
  document.body.append(chartContainer);
  const times: number[] = [];
  for (let i = 0; i < count; i++) {
    const start = performance.now();
    const chart = createChart({ chartContainer, chartOptions: options });
    // The clock stops before the wait for the next frame, so the time covers `createChart` alone.
    times.push(performance.now() - start);
    await new Promise(requestAnimationFrame);
    chart.destroy();
  }
  chartContainer.remove();
  // With 15 runs this takes index 7, the middle one. With 100 runs it takes index 50, the upper of
  // the two middle times. No runs give 0.
  return times.sort((a, b) => a - b)[count >> 1] ?? 0;
}

/**
 * Browsers expose `gc` only on request, and not all have `performance.memory`; without the latter,
 * the result is 0.
 */
function measureMemory() {
  globalThis.gc?.();
  return performance.memory?.usedJSHeapSize ?? 0;
}

window.measurements = {
  'A chart of 1,000 columns': async () => `${(await measureCharts(MANY, 15)).toFixed(1)} ms`,
  '100 charts opened and closed': async () => {
    // A first round loads the modules and fills caches, so that their memory isn't counted as left
    // behind by the 100 charts.
    await measureCharts(samples.Line ?? {}, 20);
    const before = measureMemory();
    const time = await measureCharts(samples.Line ?? {}, 100);
    const left = Math.round((measureMemory() - before) / 1000);
    return `${time.toFixed(1)} ms each, ${left} kB left`;
  },
};
