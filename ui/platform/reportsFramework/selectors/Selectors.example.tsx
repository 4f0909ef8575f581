/*
 * Shows report parameter fields with sample values and measures how fast they respond. Samples are
 * collected from the folders of the kinds and pass through the same transformations as a report's
 * parameters when loaded, sent and saved. `Kinds` keeps separate state per field and lets one try
 * a round trip, whereas `InOneList` holds all fields in one state, as a list that reports changes
 * by name. The measurements are put on `window` and work on what is in the document at that time.
 */
import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ButtonsTabs, ButtonTab } from '../../components/display/ButtonsTabs';
import { measureTyping } from '../../components/formControls/measureTyping.example';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { nextFrame, round, timeEach } from '../../components/table/longTable/measureFrames.example';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import {
  loadedSelectors,
  toBeSavedSelectors,
  toBeSentSelectors,
} from '../model/selectors/selectorsTransform';
import { SelectorEditor } from './editors/SelectorEditor';
import { EntitiesListPopup } from './entities/EntitiesListPopup';
import type { SelectorSample, SelectorSamples } from './kinds/SelectorSample';
import { SelectorsList } from './SelectorsList';
import { getPillComponent } from './selectorComponents';
import { selectorsMap } from './selectorsMap';
import './Selectors.example.css';

const STATES = ['filled', 'empty', 'locked', 'odd'] as const;
type State = (typeof STATES)[number];

/**
 * `eager` makes the modules available at once, so that `samples` can be merged while this module
 * loads. Each must export `samples`.
 */
const modules = import.meta.glob<{ samples: SelectorSamples }>('./kinds/*/*Samples.ts', {
  eager: true,
});
const samples: SelectorSamples = Object.assign(
  {},
  ...Object.values(modules).map((module) => module.samples),
);

/**
 * Keeps the parameters' names but replaces each value with a text that isn't valid JSON, unless a
 * sample brings its own `odd` values.
 */
const toOdd = (parameters: SelectorSample['filled']) =>
  Object.fromEntries(Object.keys(parameters).map((name) => [name, '?,{']));

/** Creates a report's parameter field in the given state, as if it were loaded with the report. */
function load(type: string, state: State, stored?: Record<string, unknown>): ReportSelector {
  // A type without a sample still appears: its type serves as the label, and its options and
  // values are empty.
  const { label = type, options = {}, filled, odd } = samples[type] ?? { filled: {} };
  // Locked fields have the values of filled ones. They differ by `isDisabled`, which `Kind` sets.
  const values = { filled, locked: filled, empty: {}, odd: odd ?? toOdd(filled) };
  const name = String(options.name ?? type);
  const definition = { type, name, label, options, is_visible: true, parameters: {} };
  // The name links the definition to its values. `stored` takes precedence over the state's sample
  // even if it's an empty object, so a field saved without values loads empty.
  const [selector] = loadedSelectors([definition], [{ name, parameters: stored ?? values[state] }]);
  return selector ?? definition;
}

/** Converts numbers and booleans to texts: a saved view of a report returns all values as texts. */
const toTexts = (parameters: Record<string, unknown>) =>
  JSON.parse(JSON.stringify(parameters), (_, value) =>
    typeof value === 'number' || typeof value === 'boolean' ? String(value) : value,
  );

/** Each type of report parameter: the pill with its value, its field, and what would be sent. */
export function Kinds() {
  const [state, setState] = useState<State>('filled');
  return (
    <div className="x-selectors">
      <ButtonsTabs selectedTab={state} onTabChange={(id) => setState(id as State)}>
        {STATES.map((id) => (
          <ButtonTab key={id} id={id}>
            {id}
          </ButtonTab>
        ))}
      </ButtonsTabs>
      {[...selectorsMap.keys()].map((type) => (
        <Kind key={`${type} ${state}`} type={type} state={state} />
      ))}
    </div>
  );
}

function Kind({ type, state }: { type: string; state: State }) {
  // Loads the sample once per mount. The key in `Kinds` contains the state, so another tab mounts
  // the field anew and drops what was edited.
  const [selector, setSelector] = useState(() => load(type, state));
  const change = (parameters: ReportSelector['parameters']) =>
    setSelector((current) => ({ ...current, parameters }));
  // Computed from the current values at each render, so the text below follows every edit.
  const [sent] = toBeSentSelectors([selector]);
  const Pill = getPillComponent(selector, []);
  const isLocked = state === 'locked';
  return (
    <section className="x-selectors__kind" aria-label={type}>
      <h3>{type}</h3>
      <ul className="c-report-pills-list">
        {Pill && (
          <Pill
            selectorName={selector.name}
            label={selector.label}
            options={selector.options ?? {}}
            parameters={selector.parameters}
            isDisabled={isLocked}
            onChange={change}
            onShowFiltersPanel={() => {}}
          />
        )}
      </ul>
      <SelectorEditor
        selector={selector}
        isDisabled={isLocked}
        onChange={(_, parameters) => change(parameters)}
      />
      <div className="x-selectors__sent">
        <code>{JSON.stringify(sent?.parameters)}</code>
        <StyledButton
          label="Load back"
          onClick={() => {
            // Goes the way of a saved view: the values are converted for saving, turned into texts
            // and loaded again. For example, `{ count: 5, isOn: true }` comes back as `{ count:
            // '5', isOn: 'true' }`, which the field must be able to read.
            const [saved] = toBeSavedSelectors([selector]);
            setSelector(load(type, state, toTexts(saved?.parameters ?? {})));
          }}
        />
      </div>
    </section>
  );
}

/** All types of a report's parameter fields in one list, as in the filters panel. */
export function InOneList() {
  const [selectors, setSelectors] = useState(() =>
    [...selectorsMap.keys()].map((type) => load(type, 'filled')),
  );
  return (
    <SelectorsList
      selectors={selectors}
      onChange={(name, parameters) =>
        setSelectors((current) =>
          current.map((selector) =>
            selector.name === name ? { ...selector, parameters } : selector,
          ),
        )
      }
    />
  );
}

const findAll = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];

async function measureKeys() {
  // Waits until the code of all parameter fields has loaded.
  await new Promise((resolve) => setTimeout(resolve, 2000));
  // Takes the first enabled text field in the list, so `InOneList` has to be on the page.
  const [field] = findAll('.report-filter-selectors input[type=text]:enabled');
  if (!field) throw new Error('There is no field to type into.');
  field.focus();
  // Empties the field through the browser's editing commands, which fire input events as typing
  // does. Setting `value` directly would fire none.
  document.execCommand('selectAll');
  document.execCommand('delete');
  return measureTyping(field, '01312024');
}

/**
 * The ids run from 0 to 4999 and the names from 1. Id 41 gives "Machine 42" in "Hall 1", and each
 * of the 40 halls occurs 125 times.
 */
const ENTRIES = Array.from({ length: 5000 }, (_, id) => ({
  id,
  name: `Machine ${id + 1}`,
  place: `Hall ${id % 40}`,
}));
/**
 * Leaves out a checkbox in the table's head. "A tick there" clicks these boxes, so it needs the
 * window that `openMany` opens and leaves open.
 */
const findBoxes = () => findAll('.l-entities-list-popup tbody [type=checkbox]');

/**
 * Measures from the request for the window to the first checkbox in the document. It looks once
 * per frame, so the result is no finer than a frame.
 */
async function openMany() {
  const start = performance.now();
  ViewPopupService.showPopup({
    componentElement: (
      <EntitiesListPopup
        langConfig={{
          nEntitiesSelected: (count) => `Machines: ${count}`,
          browseAndSearchEntity: 'Machines',
          searchEntity: 'Search for machines',
        }}
        tableConfig={{
          columns: [
            { name: 'name', label: 'Name' },
            { name: 'place', label: 'Place' },
          ],
          rowKey: 'id',
          highlightColumns: ['name'],
        }}
        selectedEntities={[]}
        getDataFn={async () => ENTRIES}
        onApply={() => {}}
      />
    ),
  });
  while (!findBoxes().length) await nextFrame();
  return round(performance.now() - start);
}

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: {
    'A key among all kinds of parameters': measureKeys,
    'A window of 5,000 entries': openMany,
    'A tick there': () => timeEach(findBoxes().map((box) => () => box.click())),
  },
});
