import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { formatDate } from '../../../ui/platform/core/dates/dateFormatUtils';
import { formatMoney } from '../../../ui/platform/core/numbers/currencyUtils';

declare global {
  interface Window {
    /** What `npm run bench` runs and prints. */
    measurements?: Record<string, () => string | Promise<string>>;
  }
}

const CELLS = 100_000;

function time(task: (index: number) => unknown) {
  const start = performance.now();
  for (let index = 0; index < CELLS; index++) task(index);
  return `${Math.round(performance.now() - start)} ms`;
}

const day = (index: number) => `2027-${String((index % 12) + 1).padStart(2, '0')}-15`;

window.measurements = {
  '100,000 texts with a parameter': () =>
    time((index) => localize('core.validationErrors.required', { fieldLabel: index })),
  '100,000 amounts': () => time((index) => formatMoney(index / 7)),
  '100,000 dates': () => time((index) => formatDate(day(index))),
};

/** What a table looks up for each of its cells. */
export function CellFormats() {
  const [results, setResults] = useState<Record<string, string>>({});
  const measure = async () => {
    for (const [name, run] of Object.entries(window.measurements ?? {})) {
      const figure = await run();
      setResults((others) => ({ ...others, [name]: figure }));
    }
  };
  return (
    <>
      <button type="button" className="btn btn-secondary" onClick={measure}>
        Measure
      </button>
      <dl className="formats__list">
        {Object.entries(results).map(([name, figure]) => (
          <div key={name}>
            {name}: {figure}
          </div>
        ))}
      </dl>
    </>
  );
}
