import { readFileSync, rmSync } from 'node:fs';
import { installBrowser } from './browser.js';
import { build } from './build.js';
import { installPackages } from './install.js';
import { run } from './run.js';

installPackages();
installBrowser();

const REPORTS = 'test-results';
const counts = { passed: 0, failed: 0 };

/** Each step runs only when the ones before it passed. */
const steps = {
  types: () => {
    run('npx', ['tsc', '-p', 'tsconfig.json']);
    run('npx', ['tsc', '-p', 'tsconfig.node.json']);
  },
  lint: () => run('npx', ['biome', 'check', '--error-on-warnings', '.']),
  tests: () => {
    const report = `${REPORTS}/tests.json`;
    try {
      run(
        'npx',
        ['vitest', 'run', '--reporter=default', '--reporter=json', `--outputFile=${report}`],
        { env: { ...process.env, NODE_ENV: 'test' } },
      );
    } finally {
      const { numPassedTests, numFailedTests, numFailedTestSuites } = readReport(report);
      counts.passed += numPassedTests ?? 0;
      counts.failed += numFailedTests || numFailedTestSuites || 0;
    }
  },
  build,
  journeys: () => {
    const report = `${REPORTS}/journeys.json`;
    try {
      run('npx', ['playwright', 'test', '--reporter=list,json'], {
        env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_NAME: report },
      });
    } finally {
      const { stats } = readReport(report);
      counts.passed += stats?.expected ?? 0;
      counts.failed += stats?.unexpected ?? 0;
    }
  },
};

function readReport(path) {
  try {
    return JSON.parse(readFileSync(path, 'utf8'));
  } catch {
    return {};
  }
}

rmSync(REPORTS, { recursive: true, force: true });
let failedStep;
for (const [name, step] of Object.entries(steps)) {
  console.log(`\n— ${name}`);
  try {
    await step();
  } catch {
    failedStep = name;
    break;
  }
}
if (failedStep) {
  console.log(`\nStopped at: ${failedStep}`);
  counts.failed ||= 1;
}
console.log(`\n${counts.passed} passed, ${counts.failed} failed`);
process.exit(failedStep ? 1 : 0);
