import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { AvailableFields } from '../../model/columns/selectedColumns';
import type { CustomColumn, CustomColumnsSettings } from '../../model/reportRecords';
import type { CustomColumnModes } from './customColumnNames';

export interface ManageCustomColumnsProps {
  customColumns?: readonly CustomColumn[];
  /** The custom column that is expanded when the popup opens. */
  initialFocusedColumnName?: string;
  /** Loads the columns that expressions can contain. */
  fieldsProvider: () => Promise<Pick<AvailableFields, 'fields'>>;
  /**
   * Called with all columns under their names in the popup, and with the mode of each column (basic or
   * advanced). `renameByModes` adapts the names to the modes. The popup stays open until the promise is
   * fulfilled.
   */
  onSave: (columns: readonly CustomColumn[], modes: CustomColumnModes) => unknown;
  isAdvancedCustomColumnEnabled?: boolean;
  customColumnsSettings?: CustomColumnsSettings;
  isMobile?: boolean;
}

/** Opens a popup in which the user edits the custom columns of a view. */
export const showManageCustomColumnsPopup = (props: ManageCustomColumnsProps) =>
  openPart(import('./ManageCustomColumnsPopupContainer'), ({ ManageCustomColumnsPopupContainer }) =>
    ViewPopupService.showPopup({
      baseId: 'manage-custom-columns',
      componentElement: <ManageCustomColumnsPopupContainer {...props} />,
    }),
  );
