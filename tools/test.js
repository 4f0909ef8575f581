import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync, rmSync } from 'node:fs';
import { PassThrough } from 'node:stream';
import { installBrowser } from './browser.js';
import { installPackages } from './install.js';

installPackages();
installBrowser();

const TYPES = 'node_modules/typescript/bin/tsc';
const LINT = 'node_modules/@biomejs/biome/bin/biome';
const TESTS = 'node_modules/vitest/vitest.mjs';
const JOURNEYS = 'node_modules/@playwright/test/cli.js';

const REPORTS = 'test-results';
const env = {
  ...process.env,
  NODE_ENV: 'test',
  PLAYWRIGHT_JSON_OUTPUT_NAME: `${REPORTS}/journeys.json`,
  ...(process.stdout.isTTY && { FORCE_COLOR: '1' }),
};
/** The first failure stops all programs that are still running. */
const failure = new AbortController();

/** Runs programs one after the other, while other steps run. Stores their output until it is printed. */
function start(programs, previous) {
  const output = new PassThrough({ highWaterMark: Number.MAX_SAFE_INTEGER });
  const runAll = async () => {
    await previous?.done;
    for (const program of programs) await run(program, output);
  };
  return { output, done: runAll().finally(() => output.end()) };
}

async function run(program, output) {
  const options = { env, stdio: ['ignore', 'pipe', 'pipe'], signal: failure.signal };
  const child = spawn(process.execPath, program, options);
  child.stdout.pipe(output, { end: false });
  child.stderr.pipe(output, { end: false });
  const code = await new Promise((resolve) => {
    // Ignores the "error" of a stopped program, and waits until it is closed, since it may still write.
    child.on('error', () => {});
    child.on('close', resolve);
  });
  if (code !== 0) throw new Error(`${program[0]} has failed.`);
}

rmSync(REPORTS, { recursive: true, force: true });
const build = start([['tools/build.js']]);
const steps = {
  types: start([
    [TYPES, '-p', 'tsconfig.json'],
    [TYPES, '-p', 'tsconfig.node.json'],
  ]),
  lint: start([[LINT, 'check', '--error-on-warnings', '.']]),
  tests: start([
    [TESTS, 'run', '--reporter=default', '--reporter=json', `--outputFile=${REPORTS}/tests.json`],
  ]),
  build,
  journeys: start([[JOURNEYS, 'test', '--reporter=list,json']], build),
};

let failed;
for (const [name, { done }] of Object.entries(steps)) {
  done.catch(() => {
    failed ??= name;
    failure.abort();
  });
}

const print = async (name) => {
  console.log(`\n— ${name}`);
  steps[name].output.pipe(process.stdout, { end: false });
  await once(steps[name].output, 'end');
};
for (const name in steps) {
  await print(name);
  if (!failed) continue;
  if (failed !== name) await print(failed);
  console.log(`\nStopped at: ${failed}`);
  break;
}

/** The report of one step of the tests. A step that was stopped early has none. */
function readReport(name) {
  try {
    return JSON.parse(readFileSync(`${REPORTS}/${name}.json`, 'utf8'));
  } catch {
    return {};
  }
}
const { numPassedTests = 0, numFailedTests = 0, numFailedTestSuites = 0 } = readReport('tests');
const { expected = 0, flaky = 0, unexpected = 0 } = readReport('journeys').stats ?? {};
const failures = (numFailedTests || numFailedTestSuites) + unexpected;
console.log(
  `\n${numPassedTests + expected + flaky} passed, ${failures || (failed ? 1 : 0)} failed`,
);
process.exitCode = failed ? 1 : 0;
