/*
 * Checks `setup` and `manifest` together, from hand-made references or the page's JSON to what
 * `ask` returns and what is logged. Nothing here undoes a registration, and the first one of a
 * type answers, so the test that asks for extensions must run before the others that register the
 * same types. `console.debug` is mocked throughout, since the log is the visible result of several
 * steps. The body is emptied after a test, so that `#modules` finds the JSON of the current one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ask } from '../events/ask';
import { Event } from '../events/Event';
import { emptyEachPart } from '../objects/emptyEachPart';
import { $headers } from '../stores/headers';
import { StaticConverterRef, StaticLayoutRef } from './extensionRefs';
import { manifest } from './manifest';
import { setup } from './setup';
import { StaticWidgetRef } from './widgetRefs';

/**
 * Keeps the first argument of a call, which is the whole line with its channel.
 */
const getLog = () => vi.mocked(console.debug).mock.calls.map(([line]) => line);

beforeEach(() => {
  vi.spyOn(console, 'debug').mockReturnValue();
});
afterEach(() => {
  vi.restoreAllMocks();
  document.body.replaceChildren();
});

test('extensions are found by name, and the first setup answers for all', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const widget = { id: 'w1', name: 'Hours', Component: () => null };
  const broken = new Error('broken');
  setup({
    reports: {
      converters: [
        new StaticConverterRef('pay-grade2', () => 'converter'),
        new StaticConverterRef('PayGrade', () => 'never'),
        new StaticConverterRef('broken', () => {
          // The loader runs when the converter is requested, not at registration, so this one
          // still counts as registered.
          throw broken;
        }),
      ],
      layouts: [new StaticLayoutRef('CARDS', () => 'layout')],
    },
    dashboards: { widgets: [new StaticWidgetRef(widget)] },
  });
  // Comes second for converters, so `late` is not found below.
  setup({ reports: { converters: [new StaticConverterRef('late', () => 'late')] } });

  expect(await ask(Event.LoadExtReportConverter, 'pay-grade2')).toBe('converter');
  expect(await ask(Event.LoadExtReportLayout, { type: 'CARDS' })).toBe('layout');
  expect(await ask(Event.LoadExtDashboardWidget, 'w1')).toBe(widget);
  // An extension that exists but fails to load passes on its own error, not `NOT_FOUND`.
  await expect(ask(Event.LoadExtReportConverter, 'broken')).rejects.toBe(broken);
  for (const name of ['PayGrade', 'late']) {
    await expect(ask(Event.LoadExtReportConverter, name)).rejects.toEqual({
      key: 'NOT_FOUND',
      message: `Extension was not found: ${name}`,
    });
  }
  expect(error.mock.calls).toEqual([['Cannot register PayGrade. Name must be in kebab-case']]);
  expect(getLog()).toContain(
    "Setup::ReportFramework | ➕ Registering cell converter '<no-module> | pay-grade2'",
  );
  // Three were given, and `PayGrade` failed the name check.
  expect(getLog()).toContain('Setup::ReportFramework | 2 converters have been registered');
  expect(getLog()).toContain(
    "Setup::Dashboard | ➕ Registering widget '<no-module> | id: w1 | name: Hours'",
  );
});

test('headers of later calls go over the earlier ones', () => {
  setup({ api: { headers: { 'Accept-Language': 'en-US', 'X-Container': '1' } } });
  setup({ api: { headers: { 'Accept-Language': 'de-DE' } } });
  expect($headers.get()).toEqual({ 'Accept-Language': 'de-DE', 'X-Container': '1' });
});

test('the manifest in the page becomes references, module by module', () => {
  // Both modules have a route under `hr/review`, with different views. That must give two bundles
  // with one path, but two skeleton keys, as the view is part of the key.
  const modules = [
    {
      name: 'hr',
      version: '1.0.0',
      routes: [{ baseUrl: 'hr/review', view: 'ReviewView', skeleton: { variant: 'form' } }],
      reports: { converters: { stars: './stars' }, layouts: { GRID: './grid' } },
      employeeQuickActions: { call: './call', mail: { path: './mail' } },
      dashboards: { widgets: { Mood: { id: 'w7', path: './mood', icon: 'smile' } } },
    },
    {
      name: 'pay',
      version: '2.0.0',
      routes: [{ baseUrl: 'hr/review', view: 'PayView' }],
      hrActions: { raise: './raise' },
    },
  ];
  document.body.innerHTML = `<script type="application/json" id="modules">${JSON.stringify(modules)}</script>`;
  const configuration = manifest({ html: '#modules' });

  expect(configuration.bundles).toMatchObject([
    { module: 'hr', path: 'hr/review', version: '1.0.0' },
    { module: 'pay', path: 'hr/review', version: '2.0.0' },
  ]);
  // A path may be a plain string or an object with `path`; both become the same kind of reference.
  expect(configuration.employeeQuickActions).toMatchObject([
    { name: 'call', path: './call', displayName: 'hr | call' },
    { name: 'mail', path: './mail' },
  ]);
  expect(configuration.reports.layouts).toMatchObject([{ type: 'GRID', path: './grid' }]);
  // The key `Mood` becomes the widget's name.
  expect(configuration.dashboards.widgets).toMatchObject([
    { displayName: 'hr | id: w7 | name: Mood' },
  ]);
  expect(configuration.hrActions).toMatchObject([
    { name: 'raise', module: 'pay', version: '2.0.0' },
  ]);
  expect(configuration.skeleton).toEqual({
    'hr/review/ReviewView': { skeleton: { variant: 'form' } },
    'hr/review/PayView': { skeleton: undefined },
  });

  setup({ skeleton: configuration.skeleton });
  // The line for `ReviewView` comes earlier, so the last two are the missing skeleton and the
  // total, which leaves it out.
  expect(getLog().slice(-2)).toEqual([
    "Setup::Skeleton | ✖ No skeleton found for key 'hr/review/PayView'",
    'Setup::Skeleton | ✔ 1 skeleton registered',
  ]);
});

/**
 * Has each optional field of a module, so the cases below can spoil any of them.
 */
const full = {
  version: '1',
  routes: [{ baseUrl: 'extra/a', view: 'A', skeleton: { variant: 'form' } }],
  reports: {
    converters: { a: './a' },
    layouts: { A: './a' },
    extraColumnSettingsForms: { a: './a' },
  },
  employeeQuickActions: { a: './a', b: { path: './b' } },
  dashboards: { widgets: { A: { id: 'a', path: './a' } } },
  hrActions: { a: './a' },
  marketplaceProducts: { a: './a' },
};

test.each(emptyEachPart([{ name: 'extra', ...full }]))(
  'a module without $path takes no other away',
  ({ record }) => {
    // The intact module comes last, so an exception over the one before it would lose `hr` too.
    const modules = JSON.stringify([...record, { name: 'hr', ...full }]);
    document.body.innerHTML = `<script type="application/json" id="modules">${modules}</script>`;
    const configuration = manifest({ html: '#modules' });
    setup(configuration);
    const { bundles, reports, dashboards, employeeQuickActions, hrActions } = configuration;
    for (const refs of [
      bundles,
      reports.layouts,
      dashboards.widgets,
      employeeQuickActions,
      hrActions,
    ]) {
      // References follow the order of the modules, so the last belongs to `hr`, however many
      // `extra` still has.
      expect(refs.at(-1)).toMatchObject({ module: 'hr' });
    }
  },
);

// Four ways to get no modules: empty text is read as `[]`, `{}` isn't a list, `[broken` doesn't
// parse, and `null` isn't a module with a name.
test.each(['', '{}', '[broken', '[null]'])('a manifest of %j holds nothing', (text) => {
  document.body.innerHTML = `<script type="application/json" id="modules">${text}</script>`;
  const { bundles, reports, skeleton } = manifest({ html: '#modules' });
  expect([bundles, reports.converters, skeleton]).toEqual([[], [], {}]);
});
