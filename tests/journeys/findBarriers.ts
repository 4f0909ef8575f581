import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');
const WCAG = { type: 'tag', values: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'] };

interface Options {
  /** How many rows of a long table are looked at, in fifties. Those behind them are like them. */
  fifties?: number;
  /** Only these rules, where the others have been checked in another look. */
  rules?: string[];
}

/** What keeps somebody from using a part of the page, by the rules of WCAG 2.2 AA. */
export async function findBarriers(
  page: Page,
  place: string,
  { fifties = 1, rules }: Options = {},
) {
  await page.evaluate(axe);
  // What is out of sight would be laid out bit by bit as it is checked, and lie over what follows.
  const rest = `table[data-long] > tbody:nth-of-type(n + ${fifties + 2})`;
  await page.addStyleTag({
    content: `* { content-visibility: visible !important } ${rest} { display: none !important }`,
  });
  // Rows that nobody looks at would cost as much as the others.
  await page.locator(rest).evaluateAll((bodies) => {
    for (const body of bodies) body.remove();
  });
  return runAxe(page, place, rules ? { type: 'rule', values: rules } : WCAG);
}

function runAxe(page: Page, place: string, runOnly: typeof WCAG): Promise<string[]> {
  return page.evaluate(
    async ({ selector, only }) => {
      // What scrolls is known once it has been drawn, and can be reached by key from then on.
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      // Long tables draw their rows in steps, and cells name heads that may be among the next.
      const isArriving = only.type === 'tag' && document.querySelector('[data-arriving]');
      const rules = isArriving ? { 'td-headers-attr': { enabled: false } } : {};
      // @ts-expect-error: axe is a global of the page.
      const results = await window.axe.run(selector, { runOnly: only, rules });
      type Node = { html: string; failureSummary: string; target: string[] };
      type Violation = { id: string; nodes: Node[] };
      // What a table's fixed columns cover comes out again when one scrolls.
      const isCovered = ({ failureSummary, target: [selector = ''] }: Node) =>
        /partially obscured/.test(failureSummary) &&
        document.querySelector(selector)?.closest('.c-table-box');
      return results.violations.flatMap(({ id, nodes }: Violation) =>
        nodes
          .filter((node) => id !== 'target-size' || !isCovered(node))
          // A group says how many people it stands for, not whose initials there is room for.
          .filter(({ html }) => id !== 'label-content-name-mismatch' || !/picture-group/.test(html))
          // The box of a chart's node has its state for style sheets; the button beside it says it.
          .filter(
            ({ html }) => id !== 'aria-allowed-attr' || !/^<div class="c-chart-node"/.test(html),
          )
          // The fields of a scanned page are where and as large as on the paper, which can be zoomed.
          .filter(({ html }) => id !== 'target-size' || !/c-preview-field/.test(html))
          .map(({ html, failureSummary }) => `${id}: ${html.slice(0, 160)} ${failureSummary}`),
      );
    },
    { selector: place, only: runOnly },
  );
}
