/*
 * Gives the plugin of `shareFiles` a small module graph without running a real build, and checks
 * that the names of shared files don't depend on the order in which modules are listed. `planSite`
 * describes the graph, runs the `buildEnd` hook on it, and only then asks `findFile` for the file
 * of each shared module.
 */
import { expect, test } from 'vitest';
import { shareFiles } from './shareFiles.js';

const SOURCE = 'x'.repeat(30_000);

/** Plans the files for three pages, any two of which share a module. `order` is that of the modules. */
function planSite(order: readonly string[]) {
  // Each shared module has a different set of importers: `table` has team and time, `search` has
  // team and reports, `dates` has time and reports, and `core` has entry, home and team.
  const imports: Record<string, string[]> = {
    entry: ['core'],
    home: ['core'],
    team: ['core', 'table', 'search'],
    time: ['table', 'dates'],
    reports: ['search', 'dates'],
  };
  const site = shareFiles({
    entry: 'entry',
    home: 'home',
    early: /none/,
    pages: /team|time|reports|home/,
    mainPages: /none/,
    renderedAtOnce: /none/,
  });
  const getModuleInfo = (id: string) => ({
    id,
    code: SOURCE,
    isEntry: id === 'entry',
    importedIds: imports[id] ?? [],
    dynamicallyImportedIds: id === 'entry' ? ['home', 'team', 'time', 'reports'] : [],
    dynamicImporters: ['home', 'team', 'time', 'reports'].includes(id) ? ['entry'] : [],
  });
  const { buildEnd } = site.plugin as unknown as { buildEnd: (this: object) => void };
  buildEnd.call({ getModuleIds: () => order, getModuleInfo });
  return Object.fromEntries(
    ['core', 'table', 'search', 'dates'].map((id) => [id, site.findFile(id)]),
  );
}

test('files have the same names, in whatever order their modules were read', () => {
  const order = ['entry', 'home', 'team', 'time', 'reports', 'core', 'table', 'search', 'dates'];
  const names = planSite(order);
  // Four different names are needed first. Otherwise the comparison below would also pass if all
  // modules ended up with one name, or with none.
  expect(new Set(Object.values(names)).size).toBe(4);
  expect(planSite([...order].reverse())).toEqual(names);
});
