/*
 * Measures what the pages cost: how many kilobytes of scripts come before a page is usable,
 * whether requests are repeated, whether a failed file is fetched again, and how many elements a
 * small change restyles. The figures come from the browser's own performance entries and traces
 * and from the request log of the simulated service. Most checks first make sure that something
 * was measured at all, since an empty measurement would otherwise pass.
 */
import { expect, test } from './journey';

test.beforeEach(({ request }) => request.post('/sandbox/reset'));

/**
 * A page is ready once its selector matches. An entry without kB gets no upper limit, because the
 * default is infinity.
 */
const PAGES = [
  { name: "the phone's start page", address: '/app/', ready: '.offline-landing', kB: 120 },
  { name: 'the region picker', address: '/app/', ready: '.region-selector', kB: 120 },
  { name: 'the site', address: '/ta/acme.home?demo=1', ready: '#_feature h1', kB: 200 },
  { name: 'the classic site', address: '/ta/acme.classic?demo=1', ready: '#host-menu a' },
  { name: 'the gallery', address: '/gallery/?page=Button&bare=1', ready: '.gallery__example' },
  { name: 'the frame', address: '/', ready: '[role=switch]' },
];

for (const { name, address, ready, kB = Number.POSITIVE_INFINITY } of PAGES) {
  test(`${name} has its styles in order, and needs little before it can be used`, async ({
    page,
  }) => {
    // Runs before the page's own scripts, so the moment when the selector first matches can't be
    // missed.
    await page.addInitScript((selector) => {
      const observer = new MutationObserver(() => {
        if (!document.querySelector(selector)) return;
        // Stops after the first match, so there is one mark.
        observer.disconnect();
        performance.mark('ready');
      });
      observer.observe(document, { childList: true, subtree: true });
    }, ready);
    await page.goto(address);
    await page.locator(ready).first().waitFor();
    const weight = await page.evaluate(() => {
      const [mark] = performance.getEntriesByName('ready');
      const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      // Counts scripts that had fully arrived before the mark. Without a mark the limit is 0, no
      // script counts, and the check for more than 0 fails.
      const scripts = files.filter(
        ({ name, responseEnd }) =>
          name.endsWith('.js') &&
          !name.endsWith('/sandbox/shell.js') &&
          responseEnd < (mark?.startTime ?? 0),
      );
      // Counts each script once, since it is loaded first and then imported from the cache.
      const sizes = new Map(scripts.map((file) => [file.name, file.encodedBodySize]));
      return [...sizes.values()].reduce((sum, size) => sum + size, 0);
    });
    expect(weight).toBeGreaterThan(0);
    // The sizes are bytes as transferred, compressed if the server does so. A sum of 119,500 gives
    // 119.5 and stays below 120.
    expect(weight / 1000).toBeLessThan(kB);

    // The style layers have the right order, whichever style sheet has loaded first.
    const layers = await page.evaluate(() => {
      const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules]);
      return rules.flatMap((rule) => {
        if (rule instanceof CSSLayerStatementRule) return [...rule.nameList];
        // Counts "components.base" as "components", the layer that contains it.
        return rule instanceof CSSLayerBlockRule ? [rule.name.replace(/\..*/, '')] : [];
      });
    });
    const order = ['reset', 'tokens', 'base', 'components', 'themed', 'utilities'];
    // The set keeps the first appearance of each name, and that is also what decides the order of
    // layers in CSS. Later repeats change nothing.
    expect([...new Set(layers)]).toEqual(order);

    // If the build has lost a style sheet, some icons have no image.
    const blankIcons = await page
      .locator('.c-icon')
      .evaluateAll((icons) =>
        icons.map((icon) => getComputedStyle(icon).maskImage).filter((image) => image === 'none'),
      );
    expect(blankIcons).toEqual([]);
  });
}

for (const user of [1001, 1002]) {
  test(`the site asks for everything once, and finds what was asked ahead: user ${user}`, async ({
    page,
    request,
  }) => {
    // The user must be chosen before the page is opened, since its first requests already depend
    // on it.
    await request.post('/sandbox/user', { data: { id: user } });
    await page.goto('/ta/acme.home?demo=1');
    await page.locator('.site-home-cards li').first().waitFor();
    const log: { method: string; path: string }[] = await (
      await request.get('/sandbox/requests')
    ).json();
    const reads = log.filter(({ method }) => method === 'GET').map(({ path }) => path);
    expect(reads).toContain('/ta/rest/ui/time/week');
    // Keeps the paths that occurred earlier in the list: in a, b, a the third has index 2 but is
    // first found at 0, so "a" is reported.
    expect(reads.filter((path, index) => reads.indexOf(path) < index)).toEqual([]);
    await request.post('/sandbox/user', { data: { id: 1001 } });
  });
}

for (const file of ['requisition', 'shared']) {
  test(`a page comes at the next try when a file named “${file}” was what failed`, async ({
    page,
    request,
  }) => {
    await page.goto('/ta/acme.home?demo=1');
    await page.getByRole('heading', { level: 1 }).waitFor();
    // Waits until nothing is loading any more, so that the fault is left for the request that the
    // change of page makes.
    await page.waitForLoadState('networkidle');
    const match = `GET /ta/client/en-US/${file}`;
    await request.post('/sandbox/faults', { data: [{ match, drop: true, times: 1 }] });
    // Begins to wait before the page changes, as the failure may come at once. Awaiting it below
    // proves that the file did fail before the heading appeared.
    const failed = page.waitForEvent('requestfailed', (failure) =>
      failure.url().includes(`/${file}`),
    );
    await page.evaluate(() => {
      location.hash = 'team/requisition';
    });
    await failed;
    await expect(page.getByRole('heading', { level: 1 })).toHaveText('Job requisition');
  });
}

interface TraceEvent {
  name: string;
  ts: number;
  args: { elementCount?: number };
}

/**
 * Routes with many elements, each with a selector that matches once its content is there.
 */
const LONG_PAGES = {
  'reports/library/people': '.reports-framework tbody td',
  'employee/home': 'input[name=first_name]:enabled',
  'team/hours': '#_feature tbody td',
};

for (const [route, ready] of Object.entries(LONG_PAGES)) {
  test(`a change in one place of ${route} restyles few elements`, async ({ page, browser }) => {
    await page.goto(`/ta/acme.home?demo=1#${route}`);
    await page.locator(ready).first().waitFor();
    // Switches off all other categories and records just layout work and the marks set below.
    const categories = ['-*', 'devtools.timeline', 'blink.user_timing'];
    await browser.startTracing(page, { categories });
    await page.evaluate(() => {
      // Reading a size makes the browser calculate the styles at once.
      const restyle = () => document.body.getBoundingClientRect();
      // Settles styles that were still pending, so they aren't counted as a result of the changes.
      restyle();
      performance.mark('changes begin');
      const added = document.createElement('i');
      document.querySelector('#_feature')?.append(added);
      // Without this, the browser could combine adding and removing into one calculation, or skip
      // both.
      restyle();
      added.remove();
      restyle();
      performance.mark('changes end');
    });
    const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(
      String(await browser.stopTracing()),
    );
    const readTime = (mark: string) => traceEvents.find(({ name }) => name === mark)?.ts ?? 0;
    const [begin, end] = [readTime('changes begin'), readTime('changes end')];
    // Takes the style calculations between the two marks, with the number of elements that each
    // one touched.
    const counts = traceEvents.flatMap(({ name, ts, args }) =>
      name === 'UpdateLayoutTree' && ts > begin && ts < end ? [args.elementCount ?? 0] : [],
    );
    // Fails for style rules such as `.part:has(.mark) > :last-child`, for which browsers restyle all last
    // children of the page at each change. Instead, `.part:has(.mark)` can set a variable that the child
    // uses.
    const most = Math.max(...counts);
    // Without matching events the maximum of nothing is minus infinity, which fails here.
    expect(most).toBeGreaterThan(0);
    expect(most).toBeLessThan(150);
  });
}
