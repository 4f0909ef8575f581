import { useState } from 'react';
import { InlineCostCenterTree, type TreeRowChoice } from './InlineCostCenterTree';

export function LargeBranch() {
  const [rows, setRows] = useState<TreeRowChoice[]>([]);
  return <InlineCostCenterTree ccIndex={2} selectedRows={rows} onSelectedRowChange={setRows} />;
}

const find = (selector: string) => document.querySelector<HTMLElement>(`[role=row] ${selector}`);

/** Measures the time from a click until the page has rendered its result, in ms. */
async function measurePress(selector: string) {
  const start = performance.now();
  find(selector)?.click();
  await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  return `${Math.round(performance.now() - start)} ms`;
}

const ARROW = '[aria-expanded]';

// Measurements that `npm run bench` runs, and whose results it prints.
Object.assign(window, {
  measurements: {
    async 'Opening a branch of 2,000 cost centers'() {
      while (!find(ARROW)) await new Promise((resolve) => setTimeout(resolve, 50));
      // The first click loads the branch from the service, which the measurement leaves out.
      find(ARROW)?.click();
      while (!find('[aria-expanded=true]')) await new Promise((resolve) => setTimeout(resolve, 50));
      find(ARROW)?.click();
      await new Promise((resolve) => setTimeout(resolve, 100));
      return measurePress(ARROW);
    },
    'Ticking it whole': () => measurePress('input'),
  },
});
