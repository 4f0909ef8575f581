import { spawn } from 'node:child_process';
import { gzipSync } from 'node:zlib';
import { installPackages } from './install.js';

installPackages();
const { findBrowser, installBrowser } = await import('./browser.js');
installBrowser();
(await import('./build.js')).build();
const { chromium } = await import('playwright');

const port = 4200;
const site = `http://localhost:${port}`;
const server = spawn('npx', ['tsx', 'sandbox/server.ts'], {
  env: { ...process.env, PORT: String(port), NODE_ENV: 'production' },
  detached: true,
});
await new Promise((started) => server.stdout.once('data', started));
const browser = await chromium.launch({ executablePath: findBrowser() });

/** What a page loads before `ready` is there, compressed, and how long that takes. */
async function measurePage(name, address, ready) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const weight = { script: 0, stylesheet: 0 };
  page.on('response', async (response) => {
    const type = response.request().resourceType();
    if (!(type in weight) || response.url().includes('/sandbox/shell.js')) return;
    weight[type] += gzipSync(await response.body()).length;
  });
  const start = performance.now();
  await page.goto(site + address);
  await page.locator(ready).first().waitFor();
  const time = Math.round(performance.now() - start);
  const kB = (bytes) => `${(bytes / 1000).toFixed(1)} kB`;
  print(name, `${kB(weight.script)} script, ${kB(weight.stylesheet)} style, ${time} ms`);
  await page.close();
}

/** Runs the measurements that a gallery page offers as `window.measurements`. */
async function measureExamples(pageId) {
  const page = await browser.newPage();
  await page.goto(`${site}/gallery/?page=${pageId}&bare=1`);
  await page.waitForFunction(() => window.measurements);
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
  await measurePage('Phone start page', '/app/', 'html[data-connection]');
  await measureExamples('Speed');
} finally {
  await browser.close();
  process.kill(-server.pid);
}
