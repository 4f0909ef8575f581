import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import { listExamples } from '../../tools/examples.js';
import { findFaintRings } from './findFaintRings';
import { expect, test } from './journey';

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');
const RULES = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];
const LOOKS = ['', '&surface=dark', '&density=compact', '&buttons=classic&surface=dark'];
/**
 * Rows out of sight would be laid out one by one as they are checked. The thousands after the first
 * sections are like those before them.
 */
const LONG_TABLES = `.c-pivot-grid__table {
  :is(tbody, tr) { content-visibility: visible !important }
  tbody:nth-of-type(n + 11) { display: none !important }
}`;

test.beforeEach(({ page }) => page.emulateMedia({ reducedMotion: 'reduce' }));

async function openExamples(page: Page, query: string) {
  await page.goto(`/gallery/${query}&bare=1`);
  await page.locator('.gallery__example').first().waitFor();
  await page.evaluate(axe);
  await page.addStyleTag({ content: LONG_TABLES });
}

/** What keeps somebody from using a part of the page. */
function findBarriers(page: Page, place: string): Promise<string[]> {
  return page.evaluate(
    async ({ selector, values }) => {
      // What scrolls is known once it has been drawn, and can be reached by key from then on.
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      // Long tables draw their rows in steps, and cells name heads that may be among the next.
      const rules = { 'td-headers-attr': { enabled: !document.querySelector('[data-arriving]') } };
      // @ts-expect-error: axe is a global of the page.
      const results = await window.axe.run(selector, { runOnly: { type: 'tag', values }, rules });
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
          .map(({ html, failureSummary }) => `${id}: ${html.slice(0, 160)} ${failureSummary}`),
      );
    },
    { selector: place, values: RULES },
  );
}

for (const { page: name } of listExamples()) {
  test(`${name} is accessible in each look`, async ({ page }) => {
    const problems: string[] = [];
    for (const look of LOOKS) {
      await openExamples(page, `?page=${name}${look}`);
      const barriers = await findBarriers(page, '.gallery__surface');
      const rings = await findFaintRings(page);
      problems.push(...[...barriers, ...rings].map((problem) => `${look} ${problem}`));
    }
    expect(problems).toEqual([]);
  });
}

for (const [example, ...buttons] of [
  ['Modal', 'Error'],
  ['Modal', 'Session ends'],
  ['Modal', 'Typed confirmation'],
  ['Modal', 'Long text'],
  ['Popup', 'Many rows'],
  ['Popup', 'Open shift', 'Swap shift', 'Ask Bram Ødegård'],
  ['Popup', 'Filter employees'],
  ['ToastMessages', 'New role'],
  ['NavixAIPanel', 'Product help'],
  ['SplitButton', 'More actions'],
  ['Dates', 'Open calendar'],
  ['Pagination', 'Page'],
  ['Pagination2', '20 per page'],
  ['Pagination2', 'Page 3 of 62, more choices'],
  ['ChatInput', 'Show 4 more files'],
  ['Share', 'Share a view'],
  ['Wizard', 'Who works there'],
  ['TextEditor', 'Write'],
  ['TextEditor', 'Write', 'Insert image'],
  ['TextEditor', 'Write', 'Insert video'],
  ['Lookups', 'Choose two devices'],
  ['EntityLookups', 'Browse Employees'],
  ['TreeLookups', 'Browse Pages in the menu'],
  ['EmployeeLookupInput', 'Browse'],
  ['EmployeeLookupInput', 'Browse', 'Selected (8)'],
  ['AdvancedFilter', 'Edit filter'],
  ['Expressions', 'Change the expression'],
  ['CustomColumns', 'Custom columns'],
  ['Signatures', 'Sign'],
  ['Previews', 'Preview'],
  ['Messages', 'To whom one chooses', 'Send'],
  ['Messages', 'Documents'],
  ['Messages', 'Add tags'],
]) {
  test(`what "${buttons.at(-1)}" opens above the page is accessible`, async ({ page }) => {
    await openExamples(page, `?page=${example}`);
    const opened = page.locator('.c-toast, .popover, [role$="dialog"]');
    for (const [index, name] of buttons.entries()) {
      // The page below may have buttons of the same name.
      const place = index ? opened : page;
      await place.getByRole('button', { name, exact: true }).last().click();
    }
    await opened.last().waitFor();
    expect(await findBarriers(page, 'body')).toEqual([]);
  });
}

test('on a phone the list of examples is folded away until it is asked for', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await page.goto('/gallery/?page=Button');
  const link = page.getByRole('link', { name: 'Accordion' });
  await expect(page.getByRole('button', { name: 'Remove access' })).toBeVisible();
  await expect(link).toBeHidden();
  await page.getByRole('button', { name: 'Button', exact: true }).click();
  await link.click();
  await expect(page.getByRole('button', { name: 'Accordion' })).toBeVisible();
  await expect(link).toBeHidden();
});
