import { KpiCard } from './KpiCard';
import { KpiCards } from './KpiChart';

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
