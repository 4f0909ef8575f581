import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { TableApi } from '../../contract/TableApi';

/** Opens the popup for the table's totals, and for the layout of its rows. */
export const openLayoutOptions = (tableApi: TableApi) =>
  openPart(import('./LayoutOptionsPopupContainer'), ({ LayoutOptionsPopupContainer }) =>
    ViewPopupService.showPopup({
      componentElement: <LayoutOptionsPopupContainer tableApi={tableApi} />,
    }),
  );
