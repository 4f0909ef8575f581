import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { expect, type Page, test } from '@playwright/test';

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');
const RULES = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];
const LOOKS = {
  light: '',
  'on a dark surface': '&surface=dark',
  compact: '&density=compact',
  'in the older look on a dark surface': '&buttons=classic&surface=dark',
};

test.beforeEach(({ page }) => page.emulateMedia({ reducedMotion: 'reduce' }));

async function openExamples(page: Page, query: string) {
  await page.goto(`/gallery/${query}&bare=1`);
  await page.locator('.gallery__example').first().waitFor();
  await page.evaluate(axe);
}

/** What keeps somebody from using a part of the page. */
function findBarriers(page: Page, place: string): Promise<string[]> {
  return page.evaluate(
    async ({ selector, values }) => {
      // What scrolls is known once it has been drawn, and can be reached by key from then on.
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      // @ts-expect-error: axe is a global of the page.
      const results = await window.axe.run(selector, { runOnly: { type: 'tag', values } });
      type Violation = { id: string; nodes: { html: string; failureSummary: string }[] };
      return results.violations.flatMap(({ id, nodes }: Violation) =>
        nodes
          // A group says how many people it stands for, not whose initials there is room for.
          .filter(({ html }) => id !== 'label-content-name-mismatch' || !/picture-group/.test(html))
          .map(({ html, failureSummary }) => `${id}: ${html.slice(0, 160)} ${failureSummary}`),
      );
    },
    { selector: place, values: RULES },
  );
}

for (const [name, settings] of Object.entries(LOOKS)) {
  test(`every example is accessible: ${name}`, async ({ page }) => {
    test.setTimeout(180_000);
    await page.goto('/gallery/');
    const links = page.getByRole('navigation', { name: 'Components' }).getByRole('link');
    await links.nth(1).waitFor();
    const addresses = await links.evaluateAll((all) =>
      all.map((a) => a.getAttribute('href') ?? ''),
    );
    const problems: string[] = [];
    for (const address of addresses.filter((href) => href.startsWith('?'))) {
      await openExamples(page, address + settings);
      const barriers = await findBarriers(page, '.gallery__surface');
      problems.push(...barriers.map((barrier) => `${address} ${barrier}`));
    }
    expect(problems).toEqual([]);
  });
}

test('what opens above the page is accessible', async ({ page }) => {
  const problems: string[] = [];
  for (const [example, ...buttons] of [
    ['Modal', 'Error'],
    ['Modal', 'Session ends'],
    ['Modal', 'Typed confirmation'],
    ['Modal', 'Long text'],
    ['Popup', 'Many rows'],
    ['Popup', 'Open shift', 'Swap shift', 'Ask Bram Ødegård'],
    ['Popup', 'Filter employees'],
    ['ToastMessages', 'New role'],
    ['SplitButton', 'More options'],
    ['Dates', 'Open calendar'],
  ]) {
    await openExamples(page, `?page=${example}`);
    for (const name of buttons)
      await page.getByRole('button', { name, exact: true }).last().click();
    await page.locator('.c-toast, [role="menu"], [role$="dialog"]').last().waitFor();
    const barriers = await findBarriers(page, 'body');
    problems.push(...barriers.map((barrier) => `${example}, ${buttons.at(-1)}: ${barrier}`));
  }
  expect(problems).toEqual([]);
});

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
