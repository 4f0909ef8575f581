/*
 * Shows the export popups with made-up columns and file types, and measures typing in the export
 * settings. Both examples take their columns and settings from `useSettings`, which stands where a
 * report would otherwise keep them. The measurement at the end works on the page itself: it finds
 * the example's button by its text, so that example has to be rendered first.
 */
import { useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { measureTyping } from '../../../components/formControls/measureTyping.example';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import { INITIAL_REPORT_STATE } from '../../model/ReportState';
import type { ReportColumn } from '../../model/reportRecords';
import { ReportExportService } from '../../model/requests/ReportExportService';
import { ExportExtraSettingsPopupContainer } from '../exportSettings/ExportExtraSettingsPopupContainer';
import { ExportReportPopupContainer } from './ExportReportPopupContainer';

/**
 * Enough columns to make slow rendering noticeable. The first has a long name, and every third
 * one, from index 0, has `export: false`: 100 of the 300.
 */
const COLUMNS = Array.from({ length: 300 }, (_, index): ReportColumn => {
  const name = index
    ? `Column ${index}`
    : 'A column with a rather long name, as some companies have';
  return {
    name,
    label: name,
    data_type: 'STRING',
    server_data_type: 'varchar',
    isFixed: false,
    isVisible: true,
    exportable: true,
    format: { export: index % 3 > 0 },
  };
});
const TYPES = { CSV: 'CSV', CSV_NoQuoteMarks: 'CSV (no quote marks)', Xlsx: 'Excel', PDF: 'PDF' };

const useSettings = () => {
  const [extraExportSettings, setSettings] = useState<Record<string, unknown>>({
    show_header: true,
  });
  // Keeps the applied settings in the example's state and returns them as the result, with no
  // request to a service. A popup that is opened afterwards starts with them.
  const onApplyExtraSettings: ReportApiHandlers['onApplyExtraSettings'] = async (change) => {
    setSettings(change.extraExportSettings);
    return change.extraExportSettings;
  };
  return { columns: COLUMNS, extraExportSettings, onApplyExtraSettings };
};

/** Exports a file with the sandbox's employees. */
export function ExportOfPeople() {
  const settings = useSettings();
  // The popup gets the settings as they are at the click. `exportTypesExceedsLimit` comes after
  // the loaded assets in `onRunPreExport`, so the list given here wins over one that was loaded.
  // The second button uses this to put PDF over the limit.
  const open = (exportTypesExceedsLimit: string[], isDeliverToEnabled: boolean) =>
    ViewPopupService.showPopup({
      componentElement: (
        <ExportReportPopupContainer
          {...settings}
          isDeliverToEnabled={isDeliverToEnabled}
          isColumnBased
          showCustomSettings
          groupsCount={isDeliverToEnabled ? 2 : 0}
          exportSettings={{
            exportable: true,
            export_types: Object.entries(TYPES).map(([type, display_name]) => ({
              type,
              display_name,
            })),
          }}
          onRunPreExport={async () => ({
            ...(await ReportExportService.loadExportAssets('PEOPLE', INITIAL_REPORT_STATE)),
            exportTypesExceedsLimit,
          })}
          onDeliverCompleted={() => {}}
        />
      ),
    });
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8 }}>
      <StyledButton label="Export a file" onClick={() => open([], false)} />
      <StyledButton label="Export or deliver" onClick={() => open(['PDF'], true)} />
    </div>
  );
}

export function SettingsOf300Columns() {
  const settings = useSettings();
  return (
    <StyledButton
      label="Export settings"
      onClick={() =>
        ViewPopupService.showPopup({
          componentElement: <ExportExtraSettingsPopupContainer {...settings} />,
        })
      }
    />
  );
}

/**
 * Clicks the first element that matches the selector and has exactly this text.
 */
const press = async (selector: string, text: string) => {
  const find = () =>
    [...document.querySelectorAll<HTMLElement>(selector)].find((one) => one.textContent === text);
  // Looks again in each animation frame, since popups and tabs appear some time after the click
  // that opens them. There is no time limit: if the text never appears, this waits forever.
  while (!find()) await new Promise(requestAnimationFrame);
  find()?.click();
};

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: {
    'Typing in the settings of 300 columns to export': async () => {
      // These texts have to match the label of the button in `SettingsOf300Columns` and the title
      // of the tab in the popup.
      await press('button', 'Export settings');
      await press('[role="tab"]', 'Columns to export');
      // Lets the tab with its 300 columns settle, so that its first rendering isn't measured as
      // typing.
      await new Promise((resolve) => setTimeout(resolve, 1000));
      // Needs a column named "Column 3" in `COLUMNS`.
      return measureTyping('label-Column 3', 'Hours in the warehouse');
    },
  },
});
