/*
 * Shows the column chooser in its different states and measures its speed with many columns. The
 * popups run on a fake report whose loading of columns each example controls, and the table stands
 * alone with its own ticks. The measurements drive the real popup through the DOM, so they depend
 * on its class names and on rows being rendered before they click.
 */
import { useState } from 'react';
import { Row } from '../../../components/buttons/exampleLayout';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { nextFrame, timeEach } from '../../../components/table/longTable/measureFrames.example';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';
import { fakeOwnedReport } from '../../api/fakeOwnedReport';
import { addRemoveColumnsAction } from '../../header/actions/addRemoveColumnsAction';
import { transformColumnsToUiFormat } from '../../model/columns/reportColumnsTransform';
import { ColumnSelectionTable } from './ColumnSelectionTable';
import { createItem, type Items } from './columnEditorItems';
import { ColumnFeedbackPanel } from './feedback/ColumnFeedbackPanel';

const column = (name: string, more: Partial<ServerColumn> = {}): ServerColumn => ({
  name,
  label: name,
  data_type: 'varchar',
  hideable: true,
  ...more,
});
/**
 * Covers the special kinds of column: one frozen on the left that can't be hidden, a custom one
 * with an expression, and a repeatable one.
 */
const SHOWN = [
  column('Name', { format: { freeze: { side: 'LEFT', order: 0 } }, hideable: false }),
  column('Job'),
  column('CustomColumn0', {
    format: { label: 'Net pay', custom_column: { expression: 'Pay * 0.7', data_type: 'zmoney' } },
  }),
  column('Hours', { repeatable: true }),
];
/**
 * The very long word shows what the list does with a label that hardly fits.
 */
const OTHERS = ['Hired on', 'Arbeitnehmerüberlassungsbescheinigung liegt vor', 'Pay', 'SSN'];
const listFields = (columns: ServerColumn[]) =>
  Object.fromEntries(columns.map((field) => [field.name, field]));
/**
 * All known columns, shown or not. Those missing from SHOWN are the ones left to add.
 */
const fields = listFields([...SHOWN, ...OTHERS.map((name) => column(name))]);

/**
 * The load function decides how the columns arrive: at once if it resolves, never if it stays
 * pending, or as a failure if it rejects.
 */
function open(load: () => Promise<void>, shown = SHOWN, known = fields) {
  const { report } = fakeOwnedReport(
    {
      reportTitle: 'People',
      columns: transformColumnsToUiFormat(shown),
      fields: shown.map(({ name }) => name),
      customColumnsSettings: {
        maxCustomColumnsPerReport: 10,
        maxAdvancedCustomColumnsPerReport: 5,
        maxAdvancedCustomColumnExpressionLength: 100,
      },
      showCustomSettings: true,
      isAdvancedCustomColumnEnabled: true,
      show_actions_menu: true,
      frozenColumnsLimit: 2,
    },
    {
      getActions: () => ({
        fieldsProvider: async () => {
          await load();
          return { fields: known };
        },
        // Saving takes a second, which leaves time to see the popup while it applies.
        onSaveReportColumnSettings: () => new Promise((resolve) => setTimeout(resolve, 1000)),
      }),
    },
  );
  addRemoveColumnsAction.triggerAction(report);
}

export const Popups = () => (
  <Row>
    <StyledButton label="Choose columns" onClick={() => open(async () => {})} />
    <StyledButton label="Which never come" onClick={() => open(() => new Promise(() => {}))} />
    <StyledButton
      label="Which can’t be loaded"
      onClick={() => open(() => Promise.reject(new Error('Down')))}
    />
    <StyledButton label="Request a column" onClick={() => ColumnFeedbackPanel.open()} />
  </Row>
);

/**
 * A format may be null in the server's data, but is passed on as undefined.
 */
const ITEMS = SHOWN.map(({ name, format }) => createItem(name, fields[name], format ?? undefined));

export function Table() {
  const [items, setItems] = useState<Items>(ITEMS);
  return (
    <div style={{ display: 'flex', height: 240, maxWidth: 480 }}>
      <ColumnSelectionTable
        title="Columns in the report"
        items={items}
        frozenColumnsLimit={2}
        onSelectToggle={({ names, selected }) =>
          setItems(items.map((item) => (names.includes(item.name) ? { ...item, selected } : item)))
        }
        onToggleFreeze={() => {}}
        onCustomColumnClick={() => {}}
      />
    </div>
  );
}

const MANY = Array.from({ length: 300 }, (_, index) => column(`Column ${index + 1}`));
/**
 * An empty selector finds the popup itself, which tells whether it is open.
 */
const findAll = (selector: string) => [
  ...document.querySelectorAll<HTMLElement>(`.edit-column-settings-popup ${selector}`),
];

async function openMany() {
  // Keeps a popup that is already open, so that the measurements can follow one another.
  if (findAll('').length) return;
  // 150 columns are in the report and the other 150 can be added.
  open(async () => {}, MANY.slice(0, 150), listFields(MANY));
  // The rows come some frames after opening, since the columns are loaded first.
  while (!findAll('tbody [type=checkbox]').length) await nextFrame();
}

/** Measures each search among 300 columns. Enter skips the pause after typing. */
async function measureSearch() {
  await openMany();
  const [input] = findAll('[type=search]');
  input?.focus();
  const search = () =>
    input?.dispatchEvent(new KeyboardEvent('keypress', { keyCode: 13, bubbles: true }));
  // Returns a function, so that the typing happens when timeEach calls it. The text "column 29"
  // gives nine steps, each searching for a longer text.
  const type = (character: string) => () => {
    document.execCommand('insertText', false, character);
    search();
  };
  const times = await timeEach([...'column 29'].map(type));
  // Empties the search again, so that a later measurement starts from the full lists.
  document.execCommand('selectAll');
  document.execCommand('delete');
  search();
  return times;
}

async function measureSteps() {
  await openMany();
  // Ticks the first column in the report, so that the arrow has something to move.
  findAll('.selected-columns tbody [type=checkbox]')[0]?.click();
  await nextFrame();
  // Looked up after a frame, when the tick has been rendered. The second button is the one that
  // moves down.
  const down = findAll('.reorder-controls button')[1];
  // From the top of 150 columns, 20 steps down don't reach the end.
  return timeEach(Array.from({ length: 20 }, () => () => down?.click()));
}

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: {
    'A key in the search among 300 columns': measureSearch,
    'A step of an arrow there': measureSteps,
  },
});
