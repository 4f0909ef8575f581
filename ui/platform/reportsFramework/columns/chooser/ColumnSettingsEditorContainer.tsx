import { Spinner } from '../../../components/display/Spinner';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import type { FieldsChange } from '../../model/changes/columnChanges';
import type { AvailableFields } from '../../model/columns/selectedColumns';
import type { CustomColumnsSettings, ReportColumn } from '../../model/reportRecords';

export interface ColumnSettingsEditorProps {
  selectedFieldsNames: readonly string[];
  columns: readonly ReportColumn[];
  /** All that the report could show. */
  fieldsProvider: () => Promise<AvailableFields>;
  /** The popup stays open until the report has the change. */
  onSave: (change: FieldsChange) => unknown;
  /** Offers custom columns. */
  showCustomSettings?: boolean;
  customColumnsSettings?: CustomColumnsSettings;
  isAdvancedCustomColumnEnabled?: boolean;
  /** Whether rows have their menu. */
  isRowActionsEnabled?: boolean;
  reportTitle?: string;
  /** How many columns may be pinned; without it, any number. */
  frozenColumnsLimit?: number;
  isCompactView?: boolean;
}

/** Chooses the columns of a report. */
export function ColumnSettingsEditorContainer({ close }: ColumnSettingsEditorProps & ShownInPopup) {
  return (
    <PopupWrapper onClose={() => close?.()}>
      <PopupWrapper.Body>
        <Spinner />
      </PopupWrapper.Body>
    </PopupWrapper>
  );
}
