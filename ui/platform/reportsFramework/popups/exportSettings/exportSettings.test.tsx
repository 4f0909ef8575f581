/*
 * Tests the export settings popup in a browser, and the functions behind its state directly. The
 * direct tests check how settings become form values and how a selection merges with hidden rows.
 * The others open the popup through `open`, act as a user would and then inspect either the fields
 * or what the mocked handlers received.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { fakeColumn } from '../../model/columns/fakeColumn';
import type { ReportColumn } from '../../model/reportRecords';
import { ExportExtraSettingsPopupContainer } from './ExportExtraSettingsPopupContainer';
import {
  type ExtraExportSettings,
  ExportExtraSettingsStateService as steps,
} from './ExportExtraSettingsStateService';

setUpPopupPage();
afterEach(() => void vi.restoreAllMocks());

/**
 * `more` replaces whole properties, so a `format` given there has to repeat `export: true` if the
 * column is to start out selected.
 */
const column = (name: string, more?: Partial<ReportColumn>) =>
  fakeColumn(name, { exportable: true, format: { export: true }, ...more });
/**
 * These give five rows: Photo isn't exportable, and Hours is replaced by Hours_0 and Hours_1.
 * Three of them start out selected, as both children have `export: false`.
 */
const columns = [
  column('Gross'),
  column('Net pay'),
  column('Photo', { exportable: false }),
  column('Mail', { format: { export: true, label: 'Internet' } }),
  column('Hours', {
    repeatableColumns: [0, 1].map((index) =>
      column(`Hours_${index}`, { index, parentName: 'Hours', format: { export: false } }),
    ),
  }),
];

/**
 * By default the popup opens with valid settings, so that a test has to cause an error itself. The
 * apply handler resolves to a recognizable object, which shows whether its result, and not the
 * form's values, reaches the second handler.
 */
function open(extraExportSettings: ExtraExportSettings = { default_dash: true }) {
  const onApplyExtraSettings = vi.fn(async () => ({ font_size: '9' }));
  const onAfterApplyExtraSettings = vi.fn();
  ViewPopupService.showPopup({
    componentElement: (
      <ExportExtraSettingsPopupContainer
        columns={columns}
        onApplyExtraSettings={onApplyExtraSettings}
        onAfterApplyExtraSettings={onAfterApplyExtraSettings}
        extraExportSettings={{ ...extraExportSettings }}
      />
    ),
  });
  return { onApplyExtraSettings, onAfterApplyExtraSettings };
}
const button = (name: string) => page.getByRole('button', { name, exact: true });
const tab = (name: string) => page.getByRole('tab', { name });

// `isEmpty` holds only if there is neither the default symbol nor a text. In the last case the
// default wins although a text is present. Fields that a case doesn't list aren't compared.
test.each<[ExtraExportSettings, object]>([
  [{}, { isDefault: false, isEmpty: true }],
  [
    { default_dash: false, export_dash_as: '–' },
    { isDefault: false, isEmpty: false, custom: '–' },
  ],
  [
    { default_dash: true, export_dash_as: '–' },
    { isDefault: true, isEmpty: false },
  ],
])('empty cells of %o are %o', (settings, dash) => {
  expect(steps.convertInputSettingsToUI(settings).dash.value).toMatchObject(dash);
});

test('what a search hides keeps its choice', () => {
  const opened = steps.buildInitialState({ columns });
  expect(opened.selectedRows).toEqual(['Gross', 'Net pay', 'Mail']);
  // The search shows Gross and Mail, so Net pay is selected but hidden.
  const searched = { ...opened, selectedRows: ['Net pay'], filteredRows: ['Gross', 'Mail'] };
  // Net pay is kept because it was selected before, and its presence in the reported names has no
  // effect. Hidden names come first, which is why it precedes Gross in the result.
  const all = steps.changeRowSelection(searched, ['Gross', 'Net pay', 'Mail']);
  expect(all.selectedRows).toEqual(['Net pay', 'Gross', 'Mail']);
  // An empty report clears just the two rows in sight.
  expect(steps.changeRowSelection(all, []).selectedRows).toEqual(['Net pay']);
});

test('a custom text for empty cells can’t be none', async () => {
  const { onApplyExtraSettings, onAfterApplyExtraSettings } = open();
  await page.getByRole('radio', { name: 'Custom' }).click();
  await button('Apply').click();
  await expect.element(page.getByText('Custom text is required.')).toBeVisible();
  expect(onApplyExtraSettings).not.toHaveBeenCalled();
  // A single blank is a valid text: validation rejects only an empty or absent one and doesn't
  // trim.
  await page.getByRole('textbox', { name: 'Custom text' }).fill(' ');
  await button('Apply').click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(onApplyExtraSettings).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      extraExportSettings: expect.objectContaining({ default_dash: false, export_dash_as: ' ' }),
    }),
  );
  // The applied settings are passed on, since the report's props may still be the old ones.
  expect(onAfterApplyExtraSettings).toHaveBeenCalledExactlyOnceWith({ font_size: '9' });
});

test('a column stays in sight while the name is changed by which it was found', async () => {
  const { onApplyExtraSettings } = open();
  await tab('Columns to export').click();
  // The query is part of "Net pay" and, ignoring case, of Mail's custom label "Internet".
  await page.getByRole('searchbox').or(page.getByPlaceholder('Search')).first().fill('net');
  await expect.element(page.getByRole('checkbox')).toHaveLength(3);
  const label = page.getByRole('textbox', { name: 'Custom label, Mail' });
  // The new label no longer contains "net", so the row would vanish while being edited if matches
  // were computed again after each change.
  await label.fill('E-mail');
  await expect.element(label).toHaveValue('E-mail');
  await page.getByRole('textbox', { name: 'Character limit, Mail' }).fill('12');
  await button('Apply').click();
  // The popup starts applying without handing a promise to the click, so the call has to be waited
  // for.
  await vi.waitFor(() => expect(onApplyExtraSettings).toHaveBeenCalledOnce());
  // The mock is declared without parameters, so the type of its recorded arguments has to be
  // forced.
  const [[{ columnsSettingsUpdates }]] = onApplyExtraSettings.mock.calls as never as [
    [ReturnType<typeof steps.convertToExternalFormat>],
  ];
  // Updates cover the rows that the search hides as well, in column order.
  expect(
    columnsSettingsUpdates.map(({ column: { name }, newFormat }) => [name, newFormat.export]),
  ).toEqual([
    ['Gross', true],
    ['Net pay', true],
    ['Mail', true],
    ['Hours_0', false],
    ['Hours_1', false],
  ]);
  // Index 2 is Mail, as Photo was filtered out. The limit has to arrive as the number 12, not as
  // the typed text.
  expect(columnsSettingsUpdates[2]?.newFormat).toMatchObject({ label: 'E-mail', char_limit: 12 });
});

test('a filling can be a sign or a blank, which has a name', async () => {
  open();
  await tab('Columns to export').click();
  const padding = page.getByRole('combobox', { name: 'Padding, Gross' });
  await padding.click();
  await userEvent.keyboard('0');
  await expect.element(padding).toHaveValue('0');
  await padding.clear();
  await page.getByRole('option', { name: 'Space' }).click();
  await expect.element(padding).toHaveValue('Space');
  // The blank is displayed by its name, yet one Backspace removes all of it, because it stands for
  // a single character.
  await userEvent.keyboard('{End}{Backspace}');
  await expect.element(padding).toHaveValue('');
});
