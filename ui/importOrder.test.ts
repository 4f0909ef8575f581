/*
 * Keeps the client and the sandbox's service in layers by reading their sources as text and
 * comparing the places of files. The folder lists are joined into one array, `places`, in which a
 * lower index means a lower layer. `listImports` turns each import of a file into a path,
 * `findPlace` turns paths into indexes, and an import is refused if its index is higher than that
 * of its file. A new folder must be added to the lists at a place after all that it imports.
 */
import { expect, test } from 'vitest';

/** All folders of the client, lowest first: each may import only what stands before it. */
const FOLDERS = {
  'platform/runtime': '.',
  'platform/core': `
    UiConstants i18n async numbers text collections shell dates storage dom CoreUtils session
    scrolling unsavedChanges socket transformers filters http errors events navigation user react device
    connection router pageState navigators PlatformServices`,
  'platform/services': `
    texts DataService AnswerCache createOnce encodeQuery lookups address announcements employees documents files
    PreferencesService MapCredentialsService LoginAsService quickLinks recentlyVisited costCenters
    expressions advancedFilter selectorLists messages screenMetadata aiAgents supportPanel productFeedback reports`,
  'platform/components': `
    LibraryConstants styles icons colorMode density touchScreen wrappers theming buttons people
    display links messages popups popovers buttonRows formControls modals selection layout
    speech phoneVerification colors dragging comboBoxes nationalIds contactData slides cards tabs
    sorting pagination table availableItems
    timesheetTable notes markdown chat share eventsCalendar hierarchyChart map
    lookups lookupsReportBased costCenters customFields files landing fatItem
    objectScroller responsiveHeadPill employeeLinks popupLayouts advanceTable table2 pageLayout globalPanel sections
    treeLookups
    workspace wizard hub quickActions recentlyVisited datedRows pictureEditor
    expressions advancedFilter employeesSelector textEditor messageTags
    ButtonsIndex index`,
  'platform/charts': '.',
  'platform/forms': '.',
  'platform/app/common/popups/costCenters': '.',
  'platform/fluentForms': 'texts frame kinds view form listPages saving popup',
  'platform/app/common/popups/documents': '.',
  'platform/app/common/popups/email': '.',
  'platform/app/common/popups/editorLinks': '.',
  'platform/navixAI/components': 'feedback aiAgentsChat navixAIPanel',
  'platform/orvantis': `contract formats rules engine files data controls popups charts/kpi charts/draw
    chartSettings charts table grid tableArea globalPanelHeader`,
  'platform/reportsFramework': `
    model widgets converters reportCharts/model api selectors filters columns popups insightsExplorer header
    reportTable reportCharts boundComponents owner report`,
  'platform/app/common/supportPanel': '.',
  'platform/app': 'container shell',
  start: '.',
};

/**
 * The folders of the sandbox's service, lowest first. They may also import the client, which never imports
 * them. Folders after `Service` may use that class, which holds all data and connections.
 */
const SERVICE_FOLDERS = `
  refusals clock lists compressAnswers portraits speech tickets writeTextPdf
  data dayFormats drawPaper payPeriods readChanges
  requestLog faults sessions sockets jobs
  reports/files reports/reportRecords createData Service
  people signIn keySets listLookupRows selections incidentRows
  readChecklists letters timeOff approvals stints timesheet readTeamHours punches
  pages
  reports/engine reports/customColumns reports/selectors reports/nameView reports/views reports/charts reports/explorer
  reports/runReport reports/detailedHours reports/monthlyHours reports/payrollRegister reports/people
  reports/succession reports/timeOff reports/turnover reports/w2 reports/whoIsIn reports/lookups
  reports/reportCatalog reports/createRun reports/downloads reports/outbox reports/completedReports
  reports/exports reports/schedules reports/guidedAnalysis reports/debugData reports/describeReport
  startJob agents desk routes createService`;

/**
 * Packages that are really folders of the client. Their imports are checked like relative ones,
 * while other packages are left out.
 */
const PACKAGES: Record<string, string> = {
  '@tovu/runtime': '/ui/platform/runtime/index',
  '@tovu/i18n': '/ui/platform/core/i18n/index',
};

/**
 * Splits a list at any white space, so line breaks in it mean nothing. A "." stands for the
 * layer's folder as a whole: `platform/charts` gives `/ui/platform/charts`, while `i18n` in
 * `platform/core` gives `/ui/platform/core/i18n`.
 */
const listPlaces = (layer: string, folders: string) =>
  folders
    .trim()
    .split(/\s+/)
    .map((folder) => (folder === '.' ? layer : `${layer}/${folder}`));

/**
 * The order of this array is the rule that the tests check. It begins with `/ui/platform/runtime`
 * at 0, `core/UiConstants` at 1, `core/i18n` at 2 and `core/async` at 3, so `async` may import
 * `i18n`, but not the reverse. Since the first match counts, a subfolder with its own place, such
 * as `charts/kpi`, must stand before its parent `charts`. `mergeChanges` stands between client and
 * service, so the service may import it, but the client may not.
 */
const places = [
  ...Object.entries(FOLDERS).flatMap(([layer, folders]) => listPlaces(`/ui/${layer}`, folders)),
  '/sandbox/mergeChanges',
  ...listPlaces('/sandbox/service', SERVICE_FOLDERS),
];

/**
 * Loads the files as plain strings, so none of them runs. The keys are paths from the root, such
 * as `/ui/start/...`, the same form that `places` has. Tests, examples and type declarations are
 * left out, so they may import from any folder.
 */
const sources = import.meta.glob<string>(
  [
    '/ui/**/*.{ts,tsx}',
    '!/ui/**/*.{test,example}.{ts,tsx}',
    '!/ui/**/*.d.ts',
    '/sandbox/service/**/*.ts',
    '!/sandbox/service/tests/**',
  ],
  { query: '?raw', import: 'default', eager: true },
);

/** The index of a file's folder in `places`, or -1. A folder may only import what stands before it. */
const findPlace = (path: string) =>
  places.findIndex((place) => path.startsWith(`${place}/`) || path.replace(/\.\w+$/, '') === place);

/** The paths of a file's imports, except for external packages. */
function listImports(path: string, source: string) {
  // Finds `from '...'`, `import '...'` and `import('...')`, and so also imports of types and those
  // that load on demand. It relies on single quotes: an import in double quotes wouldn't be seen.
  return [...source.matchAll(/(?:from|import)\s*\(?\s*'([^']+)'/g)].flatMap(([, name = '']) => {
    // An empty array disappears in `flatMap`, which drops external packages from the result.
    if (!name.startsWith('.')) return PACKAGES[name] ?? [];
    // The URL only serves to resolve "." and "..", and its host doesn't matter. In
    // `/ui/platform/components/popups/A.tsx`, `../tabs/TabsSet` becomes
    // `/ui/platform/components/tabs/TabsSet`.
    return new URL(name, `http://client${path}`).pathname;
  });
}

test('every folder has its place in the order', () => {
  // Lists the files without a place, so that a failure shows which folders to add above.
  expect(Object.keys(sources).filter((path) => findPlace(path) < 0)).toEqual([]);
});

test('imports only go down', () => {
  // Files of one folder share an index, so they may import each other. A target without a place is
  // reported as well, since its -1 would otherwise pass as the lowest of all.
  const upward = Object.entries(sources).flatMap(([path, source]) =>
    listImports(path, source)
      // Leaves out the files with the client's texts, which import nothing.
      .filter((target) => !target.startsWith('/resources/'))
      .filter((target) => findPlace(target) < 0 || findPlace(target) > findPlace(path))
      .map((target) => `${path} imports ${target}`),
  );
  expect(upward).toEqual([]);
});

// Windows and macOS take "./WeekTotals" and "./weekTotals" for one file, and open the first they find.
test('no two files of a folder differ only in upper and lower case', () => {
  // Compares whole paths without their extensions, so `a.ts` beside `A.tsx` is reported, and so is
  // `a.ts` beside `a.tsx`.
  const names = Object.keys(sources).map((path) => path.replace(/\.\w+$/, '').toLowerCase());
  // `indexOf` gives the first file of that name, so only the later ones are listed.
  expect(names.filter((name, place) => names.indexOf(name) < place)).toEqual([]);
});
