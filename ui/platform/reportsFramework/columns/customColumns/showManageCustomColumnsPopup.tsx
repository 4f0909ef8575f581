import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { AvailableFields } from '../../model/columns/selectedColumns';
import type { CustomColumn, CustomColumnsSettings } from '../../model/reportRecords';
import type { CustomColumnModes } from './customColumnNames';

export interface ManageCustomColumnsProps {
  customColumns?: readonly CustomColumn[];
  /** The column to begin with. */
  initialFocusedColumnName?: string;
  /** What expressions can name. */
  fieldsProvider: () => Promise<Pick<AvailableFields, 'fields'>>;
  /**
   * Gets all columns under the names that they have in the popup, and the mode that each is to have;
   * `renameByModes` brings both together. The popup stays open until a promise ends well.
   */
  onSave: (columns: readonly CustomColumn[], modes: CustomColumnModes) => unknown;
  isAdvancedCustomColumnEnabled?: boolean;
  customColumnsSettings?: CustomColumnsSettings;
  isMobile?: boolean;
}

/** Opens the custom columns of a view. */
export const showManageCustomColumnsPopup = (props: ManageCustomColumnsProps) =>
  openPart(import('./ManageCustomColumnsPopupContainer'), ({ ManageCustomColumnsPopupContainer }) =>
    ViewPopupService.showPopup({
      baseId: 'manage-custom-columns',
      componentElement: <ManageCustomColumnsPopupContainer {...props} />,
    }),
  );
