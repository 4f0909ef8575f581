/*
 * Renders KPI cards as examples, a long list and a row of comparisons, and offers a measurement of
 * the long list on `window`. The list and the measurement share `listCards`, so both have the same
 * kind of data.
 */
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { KpiCard } from './KpiCard';
import { KpiCards } from './KpiChart';

/**
 * The amounts vary in length: the first card has $0 and the second $9,898.75. Cards 1, 8, 15 and
 * so on are colored.
 */
const listCards = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    dimensionLabel: `Employee ${i + 1}`,
    metricTitle: 'Sum of cost',
    metricValue: `$${(i * 7919 * 1.25).toLocaleString('en-US')}`,
    valueColor: i % 7 ? undefined : '#b3261e',
    cardTooltip: [{ measureName: 'Sum of hours', value: `${i * 8}:00` }],
  }));

export const ThousandCards = () => (
  <div style={{ height: 400 }}>
    <KpiCards cards={listCards(1000)} visibility={{ metricsTitle: true }} />
  </div>
);

const LABELS = {
  equal: 'as last year',
  notEqual: {
    core: '{difference} than last year',
    more: '{difference} more',
    less: '{difference} less',
  },
};

/**
 * The values lie below, at and above 40, which gives "1.5 less", the equal text and "1.25 more".
 */
export const Compared = () => (
  <div style={{ display: 'flex', gap: 8 }}>
    {[38.5, 40, 41.25].map((value) => (
      <KpiCard
        key={value}
        dimensionLabel="Office"
        metricLabel="Hours a week"
        value={value}
        comparisons={[{ value: 40, isColorReverse: true, descriptionLabels: LABELS }]}
      />
    ))}
  </div>
);

/** Measures the time from an empty element until the cards are laid out. */
async function measureCards() {
  const times: number[] = [];
  for (let run = 0; run < 7; run++) {
    const place = document.body.appendChild(document.createElement('div'));
    place.style.height = '400px';
    const root = createRoot(place);
    const cards = listCards(1000);
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    // Without `flushSync`, React would only schedule the rendering, and the clock would stop too
    // early.
    flushSync(() => root.render(<KpiCards cards={cards} />));
    // Reading the size forces the layout, so that its time is included.
    place.getBoundingClientRect();
    times.push(performance.now() - start);
    root.unmount();
    place.remove();
  }
  times.sort((a, b) => a - b);
  // Of seven sorted times, the one at index 3 is the median.
  return `${times[3]?.toFixed(0)} ms, ${times.at(-1)?.toFixed(0)} ms the slowest`;
}

// `npm run bench` runs these measurements and prints the results.
Object.assign(window, { measurements: { '1,000 cards of key figures': measureCards } });
