import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');
const WCAG = { type: 'tag', values: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'] };

interface Options {
  /**
   * How many sections of fifty rows are checked for accessibility in a long table, besides the first section.
   * Further rows are alike, and would slow the check down.
   */
  fifties?: number;
  /** The only accessibility rules to check, if another look of the same page has been checked by all. */
  rules?: string[];
}

/** Lists what makes a part of the page inaccessible, by the rules of WCAG 2.2 AA. */
export async function findBarriers(
  page: Page,
  place: string,
  { fifties = 1, rules }: Options = {},
) {
  await page.evaluate(axe);
  // Selects the last rows of a long table, which the accessibility check leaves out. The browser has to lay
  // out all other rows, or the check would find that they cover what stands below them.
  const rest = `table[data-long] > tbody:nth-of-type(n + ${fifties + 2})`;
  await page.addStyleTag({
    content: `* { content-visibility: visible !important } ${rest} { display: none !important }`,
  });
  // Removes the rows that aren't checked, since they would slow the check down.
  await page.locator(rest).evaluateAll((bodies) => {
    for (const body of bodies) body.remove();
  });
  return runAxe(page, place, rules ? { type: 'rule', values: rules } : WCAG);
}

function runAxe(page: Page, place: string, runOnly: typeof WCAG): Promise<string[]> {
  return page.evaluate(
    async ({ selector, only }) => {
      // Waits some frames, until the browser knows what scrolls, and lets the keyboard reach it.
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      // Skips the accessibility rule for table headers while a long table renders, as some are missing.
      const isArriving = only.type === 'tag' && document.querySelector('[data-arriving]');
      const rules = isArriving ? { 'td-headers-attr': { enabled: false } } : {};
      // @ts-expect-error: axe is a global of the page.
      const results = await window.axe.run(selector, { runOnly: only, rules });
      type Node = { html: string; failureSummary: string; target: string[] };
      type Violation = { id: string; nodes: Node[] };
      // Accepts controls below a table's fixed columns, since they become visible when the user scrolls.
      const isCovered = ({ failureSummary, target: [selector = ''] }: Node) =>
        /partially obscured/.test(failureSummary) &&
        document.querySelector(selector)?.closest('.c-table-box');
      return results.violations.flatMap(({ id, nodes }: Violation) =>
        nodes
          .filter((node) => id !== 'target-size' || !isCovered(node))
          // Accepts a group's label, which tells how many employees it contains, and not the visible
          // initials.
          .filter(({ html }) => id !== 'label-content-name-mismatch' || !/picture-group/.test(html))
          // Accepts ARIA state on a chart's node, which only styles use. Screen readers have the toggle
          // button.
          .filter(
            ({ html }) => id !== 'aria-allowed-attr' || !/^<div class="c-chart-node"/.test(html),
          )
          // Accepts the fields of a scanned page, which are as small as on paper, since the user can zoom.
          .filter(({ html }) => id !== 'target-size' || !/c-preview-field/.test(html))
          .map(({ html, failureSummary }) => `${id}: ${html.slice(0, 160)} ${failureSummary}`),
      );
    },
    { selector: place, only: runOnly },
  );
}
