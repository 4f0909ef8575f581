import { resolve } from 'node:path';
import { rspack } from '@rspack/core';

const root = resolve(import.meta.dirname, '..');
const outDir = resolve(root, 'dist/online/@modules');

/** The parts of the sandbox's site that are built apart from the client, with their exports by path. */
const MODULES = {
  insights: {
    'reports/insights': './sandbox/site/modules/insights/view.tsx',
    'actions/requestTimeOff': './sandbox/site/modules/insights/requestTimeOff.tsx',
  },
  columns: {
    'forms/jobDetails': './sandbox/site/modules/columns/JobDetailsForm.tsx',
    'converters/imageView': './sandbox/site/modules/columns/imageView.tsx',
    'layouts/timeDotBoard': './sandbox/site/modules/columns/TimeDotBoard.tsx',
  },
};

/** Packages that the client provides, so that a page has only one instance of each. */
const SHARED = [
  'react',
  'react/jsx-runtime',
  'react-dom',
  'react-dom/client',
  '@tovu/runtime',
  '@tovu/i18n',
];

/** Builds each separate part of the site as its own team would, with a bundler of its own. */
export async function buildModules() {
  await Promise.all(Object.entries(MODULES).map(([name, exposes]) => buildModule(name, exposes)));
}

function buildModule(name, exposes) {
  const compiler = rspack({
    context: root,
    mode: 'production',
    entry: {},
    output: { path: resolve(outDir, name), uniqueName: name, publicPath: 'auto', clean: true },
    resolve: { extensions: ['.tsx', '.ts', '.js'] },
    module: {
      rules: [
        {
          test: /\.tsx?$/,
          loader: 'builtin:swc-loader',
          options: {
            jsc: {
              target: 'es2022',
              parser: { syntax: 'typescript', tsx: true },
              transform: { react: { runtime: 'automatic' } },
            },
          },
        },
        { test: /\.css$/, type: 'css' },
      ],
    },
    plugins: [
      new rspack.container.ModuleFederationPluginV1({
        name,
        filename: 'remoteEntry.js',
        library: { type: 'var', name },
        exposes,
        shared: Object.fromEntries(
          SHARED.map((shared) => [
            shared,
            { singleton: true, import: false, requiredVersion: false },
          ]),
        ),
      }),
    ],
  });
  return new Promise((finish, fail) => {
    compiler.run((error, stats) => {
      const reason = error ?? (stats?.hasErrors() && new Error(stats.toString('errors-only')));
      compiler.close(() => (reason ? fail(reason) : finish()));
    });
  });
}
