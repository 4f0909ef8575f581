import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { type ActionProps, createAction } from './ReportAction';
import '../texts';

/** Whoever opens the choice of columns hands over all of this: the view loses what is missing. */
export type AddRemoveColumnsProps = ActionProps<
  | 'columns'
  | 'customColumnsSettings'
  | 'fieldsProvider'
  | 'frozenColumnsLimit'
  | 'isAdvancedCustomColumnEnabled'
  | 'isCompactView'
  | 'isRowActionsEnabled'
  | 'onSaveReportColumnSettings'
  | 'reportTitle'
  | 'selectedFields'
  | 'showCustomSettings'
  | 'uniqueReportInstanceId',
  'isColumnBased'
>;

export const addRemoveColumnsAction = createAction<AddRemoveColumnsProps>({
  id: 'ADD_REMOVE_COLUMNS',
  labelKey: 'reports.selectReportColumns',
  isVisible: ({ isColumnBased }) => Boolean(isColumnBased),
  triggerAction: (props) =>
    openPart(
      import('../../columns/chooser/ColumnSettingsEditorContainer'),
      ({ ColumnSettingsEditorContainer }) =>
        ViewPopupService.showPopup({
          id: `${props.uniqueReportInstanceId}_ADD_REMOVE_COLUMNS`,
          componentElement: (
            <ColumnSettingsEditorContainer
              selectedFieldsNames={props.selectedFields}
              columns={props.columns}
              fieldsProvider={props.fieldsProvider}
              showCustomSettings={props.showCustomSettings}
              customColumnsSettings={props.customColumnsSettings}
              isAdvancedCustomColumnEnabled={props.isAdvancedCustomColumnEnabled}
              reportTitle={props.reportTitle}
              isRowActionsEnabled={props.isRowActionsEnabled}
              frozenColumnsLimit={props.frozenColumnsLimit}
              isCompactView={props.isCompactView}
              onSave={props.onSaveReportColumnSettings}
            />
          ),
        }),
    ),
});
