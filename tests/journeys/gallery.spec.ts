import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { expect, test } from '@playwright/test';

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');
const RULES = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];
const LOOKS = { light: '', 'on a dark surface': '&surface=dark', compact: '&density=compact' };

for (const [name, settings] of Object.entries(LOOKS)) {
  test(`every example is accessible: ${name}`, async ({ page }) => {
    test.setTimeout(180_000);
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.goto('/gallery/');
    const links = page.getByRole('navigation', { name: 'Components' }).getByRole('link');
    await links.nth(1).waitFor();
    const addresses = await links.evaluateAll((all) => all.map((a) => a.getAttribute('href')));
    const problems: string[] = [];
    for (const address of addresses.filter((href) => href?.startsWith('?'))) {
      await page.goto(`/gallery/${address}${settings}&bare=1`);
      await page.locator('.gallery__example').first().waitFor();
      await page.evaluate(axe);
      const violations = await page.evaluate(async (values) => {
        // @ts-expect-error: axe is a global of the page.
        const results = await window.axe.run('.gallery__surface', {
          runOnly: { type: 'tag', values },
        });
        return results.violations.flatMap(
          (violation: { id: string; nodes: { html: string; failureSummary: string }[] }) =>
            violation.nodes.map(
              (node) => `${violation.id}: ${node.html.slice(0, 160)} ${node.failureSummary}`,
            ),
        );
      }, RULES);
      problems.push(...violations.map((violation: string) => `${address} ${violation}`));
    }
    expect(problems).toEqual([]);
  });
}
