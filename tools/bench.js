import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { measurePeer } from './benchPeer.js';
import { findBrowser, installBrowser } from './browser.js';
import { build } from './build.js';
import { listExamples } from './examples.js';
import { installPackages } from './install.js';
import { startSandbox } from './sandbox.js';

installPackages();
installBrowser();
await build();
// Imported only now, since the packages may not have been installed before.
const { chromium } = await import('playwright');

const { address: site, stop } = await startSandbox();
const browser = await chromium.launch({
  executablePath: findBrowser(),
  // Lets the measurements collect the garbage before they read how much memory is used.
  args: ['--js-flags=--expose-gc', '--enable-precise-memory-info'],
});

/** A mid-range phone with a weak signal. */
const SLOW_PHONE = {
  cpu: { rate: 4 },
  network: { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 90_000 },
};

/**
 * What a page loads until `ready` is rendered, compressed, and how long that takes besides its fixed waits.
 * Then the time on a slow phone, with the first paint and the layout shift.
 */
async function measurePage(name, address, ready, fixedWaits = 0) {
  const { time, files } = await loadPage(address, ready);
  const kB = (type) => {
    const sizes = files.map((file) => (file.type === type ? file.size : 0));
    return `${(sizes.reduce((sum, size) => sum + size, 0) / 1000).toFixed(1)} kB ${type}`;
  };
  const weight = `${kB('script')}, ${kB('stylesheet')} in ${files.length} files`;
  print(name, `${weight}, ${time - fixedWaits} ms`);
  const slow = await loadPage(address, ready, SLOW_PHONE);
  const sight = `something after ${slow.firstPaint} ms, layout shift ${slow.shift.toFixed(3)}`;
  print('  on a slow phone', `${slow.time - fixedWaits} ms, ${sight}`);
  return files.map(({ url }) => url.split('/').at(-1));
}

async function loadPage(address, ready, throttling) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  if (throttling) {
    const devTools = await context.newCDPSession(page);
    await devTools.send('Network.enable');
    await devTools.send('Network.emulateNetworkConditions', throttling.network);
    await devTools.send('Emulation.setCPUThrottlingRate', throttling.cpu);
  }
  const files = [];
  const weigh = async (response) => {
    const type = response.request().resourceType();
    const isClient = !response.url().includes('/sandbox/shell.js');
    if (!isClient || !['script', 'stylesheet'].includes(type)) return;
    files.push({ type, url: response.url(), size: gzipSync(await response.body()).length });
  };
  const weighed = [];
  const listen = (response) => weighed.push(weigh(response));
  page.on('response', listen);
  await page.addInitScript(watch, ready);
  await page.goto(site + address, { waitUntil: 'commit' });
  // Waits with a single call within the page, since repeated calls would slow the page down.
  const { time, loaded } = await page.evaluate(() => window.whenReady);
  page.off('response', listen);
  await Promise.all(weighed);
  const looks = await page.evaluate(readLooks);
  await context.close();
  return { time, files: files.filter(({ url }) => loaded.includes(url)), ...looks };
}

/** Runs in the page: notes when the element is rendered, and which files have loaded by then. */
function watch(selector) {
  window.whenReady = new Promise((resolve) => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector(selector)) return;
      observer.disconnect();
      const loaded = performance.getEntriesByType('resource').map(({ name }) => name);
      requestAnimationFrame(() =>
        setTimeout(() => resolve({ time: Math.round(performance.now()), loaded })),
      );
    });
    observer.observe(document, { childList: true, subtree: true });
  });
}

/** Runs in the page: reads the time of the first paint, and the layout shift. */
function readLooks() {
  const [paint] = performance.getEntriesByName('first-contentful-paint');
  return new Promise((resolve) => {
    // Reports no shift after half a second, since the observer is called only if something has moved.
    setTimeout(() => resolve({ firstPaint: Math.round(paint?.startTime), shift: 0 }), 500);
    new PerformanceObserver((list) => {
      const shift = list.getEntries().reduce((sum, { value }) => sum + value, 0);
      resolve({ firstPaint: Math.round(paint?.startTime), shift });
    }).observe({ type: 'layout-shift', buffered: true });
  });
}

/** What the help loads on the home page, compressed: before the page can be used, and after that. */
async function measureHelp() {
  const page = await browser.newPage();
  const sizes = { before: 0, after: 0 };
  let time = 'before';
  const weighed = [];
  const weigh = async (response, key) => {
    const { length } = gzipSync(await response.body());
    sizes[key] += length / 1000;
  };
  page.on('response', (response) => {
    if (/\/(help|startHelp|startSupportPanel|startProductFeedback)-/.test(response.url())) {
      weighed.push(weigh(response, time));
    }
  });
  const isAsked = page.waitForResponse(/personal-experience\/settings/);
  await page.goto(`${site}/ta/acme.home?demo=1`, { waitUntil: 'commit' });
  await page.locator('.site-home-cards li').first().waitFor();
  time = 'after';
  await isAsked;
  await Promise.all(weighed);
  const [before, after] = [sizes.before, sizes.after].map((size) => size.toFixed(1));
  print('Help on the home page', `${before} kB before it can be used, ${after} kB after`);
  await page.close();
}

/** How long the site takes from a click in its menu to the page, once the page's code has loaded. */
async function measurePageChange() {
  const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
  await page.goto(`${site}/ta/acme.home?demo=1`);
  await page.getByRole('heading', { level: 1 }).waitFor();
  const times = [];
  for (const name of ['Timesheet', 'Time off', 'Timesheet', 'Time off', 'Timesheet']) {
    times.push(
      await page.evaluate(async (label) => {
        const menu = document.getElementById('site-menu');
        const findLink = () =>
          [...menu.querySelectorAll('a')].find((link) => link.textContent === label);
        for (const button of menu.querySelectorAll('[aria-expanded="false"]')) button.click();
        await new Promise((resolve) => setTimeout(resolve, 300));
        const start = performance.now();
        findLink().click();
        while (document.querySelector('#_feature h1')?.textContent !== label) {
          await new Promise((resolve) => requestAnimationFrame(resolve));
        }
        return performance.now() - start;
      }, name),
    );
  }
  print('Page change on the site', `${Math.round(Math.max(...times.slice(2)))} ms at most`);
  await page.close();
}

/** How long the sandbox takes to sort 60,000 rows and return a page, once the rows are calculated. */
async function measureReportPages() {
  const page = await browser.newPage();
  await page.goto(`${site}/ta/acme.home?demo=1`);
  await page.getByRole('heading', { level: 1 }).waitFor();
  const times = await page.evaluate(async () => {
    const token = /XSRF-TOKEN=([^;]+)/.exec(document.cookie)?.[1] ?? '';
    const headers = { 'Content-Type': 'application/json', 'X-XSRF-TOKEN': token };
    const taken = [];
    for (const [number, column] of ['Day', 'Person', 'Cost', 'CostCenter', 'Hours'].entries()) {
      const orders = [{ field_name: column, is_descending: true }];
      const body = JSON.stringify({ orders, page: { number: number * 100, size: 100 } });
      const start = performance.now();
      const answer = await fetch('/ta/rest/ui/reports/DETAILED_HOURS/execution', {
        ...{ method: 'POST', headers, body },
      });
      if (!answer.ok) throw new Error(await answer.text());
      await answer.json();
      taken.push(performance.now() - start);
    }
    return taken;
  });
  print('A page of Detailed hours', `${Math.round(Math.max(...times.slice(1)))} ms at most`);
  await page.close();
}

/** What the assistant loads when the user opens it, besides what the site's pages have loaded already. */
async function measureAssistant() {
  const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
  await page.goto(`${site}/ta/acme.home?demo=1`);
  // Waits until the page has loaded the code that each page loads ahead.
  await page.getByRole('button', { name: 'Help' }).waitFor();
  await page.waitForLoadState('networkidle');
  const files = [];
  const listen = (response) => {
    if (response.request().resourceType() === 'script') files.push(response.body());
  };
  page.on('response', listen);
  await page.getByRole('button', { name: 'Navix AI' }).click();
  await page.getByRole('dialog', { name: 'Navix AI' }).getByText('Ask me about').waitFor();
  await page.waitForLoadState('networkidle');
  page.off('response', listen);
  const sizes = (await Promise.all(files)).map((body) => gzipSync(body).length);
  const kB = sizes.reduce((sum, size) => sum + size, 0) / 1000;
  print('Opening the assistant', `${kB.toFixed(1)} kB script in ${sizes.length} files`);
  await page.close();
}

/** Lists the loaded files that should only load when needed, such as charts, popups and settings. */
function listEarly(names) {
  const isEarly = (name) =>
    // Code that only opens a chart or popup may load early, and so may constants, as both are tiny.
    /^(?!show|open|ChartsViewMode).*(chart|insight|explore|pivot|popup)/i.test(name) ||
    /Editors-|FiltersPanel|ColumnFilter(LabelValue)?-|customFilter|settingsForms|SettingsButton-/.test(
      name,
    );
  return names.filter(isEarly).join(', ') || 'nothing';
}

/** Measures a report until its rows are rendered. */
async function measureReport() {
  const names = await measurePage(
    'A report of the library',
    '/ta/acme.home?demo=1#reports/library/people',
    '.reports-framework tbody td',
  );
  print('  of what can wait', listEarly(names));
}

/** What a lookup loads when the user browses. Charts, the pivot explorer and reports' popups can wait. */
async function measureLookup() {
  const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
  await page.goto(`${site}/ta/acme.home?demo=1#team/assignments`);
  await page.getByRole('button', { name: 'New assignment' }).click();
  const browse = page.getByRole('button', { name: /^Browse.*People/ });
  await browse.waitFor();
  await page.waitForLoadState('networkidle');
  const files = [];
  const listen = (response) => {
    if (response.request().resourceType() === 'script') files.push(response);
  };
  page.on('response', listen);
  await browse.click();
  await page.getByRole('dialog').getByRole('checkbox').first().waitFor();
  await page.waitForLoadState('networkidle');
  const bodies = await Promise.all(files.map((file) => file.body()));
  const kB = bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1000;
  const names = files.map((file) => file.url().split('/').at(-1));
  const weight = `${kB.toFixed(1)} kB script in ${files.length} files`;
  print('Browsing in a lookup', `${weight}, ${listEarly(names)} of what can wait`);
  await page.close();
}

/**
 * Measures the pivot explorer, which groups a report's rows, with two years of hours: how long it takes to
 * render after the last response, and how much memory it leaks.
 */
async function measureExplorer() {
  const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
  const show = async (hash, ready) => {
    await page.evaluate((next) => {
      location.hash = next;
    }, hash);
    await page.locator(ready).first().waitFor();
  };
  const openExplorer = () =>
    show(
      'reports/library/detailed_hours?exploreReportKey=DETAILED_HOURS&exploreSettingsId=-1',
      EXPLORED,
    );
  const leave = () => show('team/assignments', 'h1:has-text("Assignments")');
  const readMemory = () =>
    page.evaluate(async () => {
      // Collects the garbage several times, since each round frees more of what is no longer used.
      for (let round = 0; round < 5; round++) {
        await new Promise((resolve) => setTimeout(resolve, 400));
        window.gc();
      }
      return performance.memory.usedJSHeapSize / 1e6;
    });

  await page.addInitScript(watch, EXPLORED);
  await page.goto(`${site}/ta/acme.home?demo=1`);
  await page.getByRole('heading', { level: 1 }).waitFor();
  // Measures within the page, since each call from this script takes a while, too.
  const times = page.evaluate(async (rendered) => {
    const shown = await window.whenReady;
    while (document.querySelectorAll(rendered).length < 3) await new Promise(requestAnimationFrame);
    const pages = performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('/DETAILED_HOURS/execution'));
    return {
      table: Math.round(shown.time - pages.at(-1).responseEnd),
      charts: Math.round(performance.now() - shown.time),
    };
  }, RENDERED_CHART);
  await openExplorer();
  const { table, charts } = await times;
  print('Explorer, from the last page to the table', `${table} ms`);
  print('  from the table to its three charts', `${charts} ms`);
  await leave();
  const before = await readMemory();
  for (let opened = 0; opened < 20; opened++) {
    await openExplorer();
    await leave();
  }
  const more = (await readMemory()) - before;
  print('  memory after it was opened and left 20 times', `${more.toFixed(1)} MB more`);
  await page.close();
}
const EXPLORED = '.c-pivot-grid tbody td';
const RENDERED_CHART = '.c-explore-charts-list .c-analytics-chart:has(path, .c-kpi-card)';

/** Runs the measurements that a gallery page offers as `window.measurements`. */
async function measureExamples(pageId) {
  const page = await browser.newPage();
  await page.goto(`${site}/gallery/?page=${pageId}&bare=1`);
  await page.locator('.gallery__example').first().waitFor();
  const figures = await page.evaluate(async () => {
    const results = {};
    for (const [name, measure] of Object.entries(window.measurements)) {
      results[name] = await measure();
    }
    return results;
  });
  for (const [name, figure] of Object.entries(figures)) print(name, figure);
  await page.close();
}

function print(name, figure) {
  console.log(`${name.padEnd(44)} ${figure}`);
}

try {
  await measurePage('Phone start page', '/app/', '.offline-landing');
  await measurePage('Phone start page with the region picker', '/app/', '.region-selector', 3000);
  await measurePage('Site home page', '/ta/acme.home?demo=1', '.site-home-cards li');
  await measurePage(
    'Site page that asks for whom',
    '/ta/acme.home?demo=1#team/timesheets',
    '.site-job select',
  );
  await measureHelp();
  await measurePage(
    'My profile, until its first section is there',
    '/ta/acme.home?demo=1#employee/home',
    'input[name=first_name]:enabled',
  );
  await measurePageChange();
  await measureReportPages();
  await measureReport();
  await measureExplorer();
  await measureLookup();
  await measureAssistant();
  for (const { page, file } of listExamples()) {
    if (readFileSync(file, 'utf8').includes('measurements')) await measureExamples(page);
  }
  if (process.argv.includes('--peer')) await measurePeer(browser, print);
} finally {
  await browser.close();
  stop();
}
