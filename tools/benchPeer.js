import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { run } from './run.js';

const PEER = 'ag-grid-community';
/** The version of the grid to which the class names in `measureGrid` belong. */
const VERSION = 36;

/**
 * Measures another grid library in the same way as the client's long table, to compare the two. The library
 * isn't part of the project, but is installed in a temporary folder.
 */
export async function measurePeer(browser, print) {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  try {
    run('npm', ['install', '--prefix', folder, '--no-audit', '--no-fund', `${PEER}@${VERSION}`]);
    const page = await browser.newPage();
    await page.setContent('<div id="grid" style="height: 700px"></div>');
    await page.addScriptTag({
      path: join(folder, 'node_modules', PEER, 'dist', `${PEER}.min.js`),
    });
    const figures = await page.evaluate(measureGrid);
    for (const [name, time] of Object.entries(figures)) {
      print(`${PEER}: ${name}`, `${Math.round(time)} ms`);
    }
    await page.close();
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Runs in the page. The measured grid library renders only the visible rows and columns. */
async function measureGrid() {
  const time = (act) =>
    new Promise((resolve) => {
      const { port1, port2 } = new MessageChannel();
      requestAnimationFrame(() => {
        const start = performance.now();
        port1.onmessage = () => resolve(performance.now() - start);
        port2.postMessage(null);
        act();
      });
    });
  const find = (selector) => document.querySelector(selector);
  const pause = () => new Promise((resolve) => setTimeout(resolve, 500));

  const names = Array.from({ length: 30 }, (_, index) => `day${index}`);
  const rowData = Array.from({ length: 500 }, (_, row) =>
    Object.fromEntries(names.map((name, day) => [name, `${(row + day) % 9}:15`])),
  );
  const start = performance.now();
  window.agGrid.createGrid(find('#grid'), {
    columnDefs: names.map((field, index) => ({
      ...{ field, width: 70, pinned: index === 0 ? 'left' : undefined },
    })),
    rowData,
    rowSelection: { mode: 'multiRow' },
  });
  while (!find('.ag-row')) await new Promise(requestAnimationFrame);
  await time(() => {});
  const first = performance.now() - start;

  await pause();
  const ticks = [];
  for (let row = 0; row < 15; row++) {
    ticks.push(await time(() => find(`[row-index="${row}"] input`).click()));
  }
  const all = await time(() => find('.ag-header input').click());
  await pause();
  const frames = [];
  for (let step = 1; step <= 60; step++) {
    frames.push(
      await time(() => {
        find('.ag-grid-viewport').scrollTo(step * 20, step * 250);
      }),
    );
  }
  return {
    'the first rows': first,
    'the slowest frame while scrolling': Math.max(...frames),
    'a tick': ticks.sort((a, b) => a - b)[7],
    'a tick for all rows': all,
  };
}
