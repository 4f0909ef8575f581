/*
 * Joins the page settings and the choice of columns as two tabs of one popup. It keeps no state:
 * settings, rows and handlers come from the parent, and the popup object is shared by the close
 * request, the list of reasons and the footer's buttons, which also receive onApply.
 */
import { localize } from '@tovu/i18n';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { useEditedPopup } from '../../../components/popups/useEditedPopup';
import { Tab, TabsSet } from '../../../components/tabs/TabsSet';
import { AdvancedExportSettings, type AdvancedExportSettingsProps } from './AdvancedExportSettings';
import { ColumnsExportSettingsContainer } from './ColumnsExportSettingsContainer';
import type { ColumnExportRow } from './exportColumnsUtils';
import './texts';

/**
 * The advanced settings are inherited from the form that shows them, so both take the same props.
 */
interface ExportExtraSettingsPopupProps extends AdvancedExportSettingsProps {
  popup: ReturnType<typeof useEditedPopup>;
  columnsTableData: readonly ColumnExportRow[];
  selectedRows: readonly string[];
  onApply: () => void;
  onRowSelectionChange: (names: string[]) => void;
  onFilteringChange: (names: string[]) => void;
  onColumnsTableDataChange: (
    rowName: string,
    columnName: keyof ColumnExportRow,
    value: unknown,
  ) => void;
}

/**
 * Props that aren't named here are collected in columns and go to the second tab, so a new prop
 * for the popup itself must be taken out by name. Closing goes through askToClose, not straight to
 * the parent. A dash error also marks the advanced tab, which keeps it noticeable while the user
 * is on the columns tab.
 */
export const ExportExtraSettingsPopup = ({
  popup,
  onApply,
  extraExportSettings,
  isExtraFontSizeAllowed,
  onChangeExtraSettings,
  ...columns
}: ExportExtraSettingsPopupProps) => (
  <PopupWrapper width="wide" isMaxHeight onClose={popup.askToClose}>
    <PopupWrapper.Header title={localize('reports.exportSettings')} />
    <PopupWrapper.Body noPaddings>
      <EditedPopupReasons popup={popup} />
      <TabsSet selectedTab="advanced">
        <Tab
          id="advanced"
          label={localize('reports.advancedSettings')}
          indicator={extraExportSettings.dash.hasError ? 'error' : undefined}
          trackingId="report-export-settings-advanced"
        >
          <AdvancedExportSettings
            extraExportSettings={extraExportSettings}
            isExtraFontSizeAllowed={isExtraFontSizeAllowed}
            onChangeExtraSettings={onChangeExtraSettings}
          />
        </Tab>
        <Tab
          id="columns-to-export"
          label={localize('reports.columnsToExport')}
          trackingId="report-export-settings-columns"
        >
          <ColumnsExportSettingsContainer {...columns} />
        </Tab>
      </TabsSet>
    </PopupWrapper.Body>
    <PopupWrapper.Footer>
      <EditedPopupButtons popup={popup} onApply={onApply} />
    </PopupWrapper.Footer>
  </PopupWrapper>
);
