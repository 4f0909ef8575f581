/*
 * Offers the choice of columns for column-based reports. A click loads the editor's module on
 * demand, then shows the editor in a popup, and the editor saves through the report's own action.
 */
import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { getReportTitle } from '../../api/getReportTitle';
import type { OwnedReport } from '../../api/useReport';
import { isCompactPreferred } from '../../model/rowDensity';
import { createAction } from './ReportAction';
import '../texts';

export const addRemoveColumnsAction = createAction({
  id: 'ADD_REMOVE_COLUMNS',
  labelKey: 'reports.selectReportColumns',
  // `Boolean` is essential: `createAction` leaves the entry out only if the result is exactly
  // `false`, so a plain `undefined` would keep it in the menu.
  isVisible: ({ getState }) => Boolean(getState().isColumnBased),
  triggerAction: (report) => void chooseColumns(report),
});

const chooseColumns = (report: OwnedReport) =>
  openPart(
    import('../../columns/chooser/ColumnSettingsEditorContainer'),
    ({ ColumnSettingsEditorContainer }) => {
      // Read after the module has loaded, not at the click, so the editor starts from the columns
      // as they are when it opens.
      const state = report.getState();
      // The instance id becomes part of the popup's id, which keeps two reports on one page apart.
      const { uniqueReportInstanceId } = report.getHost();
      ViewPopupService.showPopup({
        id: `${uniqueReportInstanceId}_ADD_REMOVE_COLUMNS`,
        componentElement: (
          <ColumnSettingsEditorContainer
            selectedFieldsNames={state.fields}
            columns={state.columns}
            fieldsProvider={report.actions.fieldsProvider}
            showCustomSettings={state.showCustomSettings}
            customColumnsSettings={state.customColumnsSettings}
            isAdvancedCustomColumnEnabled={state.isAdvancedCustomColumnEnabled}
            reportTitle={getReportTitle(report)}
            isRowActionsEnabled={state.show_actions_menu}
            frozenColumnsLimit={state.frozenColumnsLimit}
            isCompactView={isCompactPreferred()}
            onSave={report.actions.onSaveReportColumnSettings}
          />
        ),
      });
    },
  );
