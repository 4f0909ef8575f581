import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { TableApi } from '../../contract/TableApi';

/** Lets people choose the table's totals, and how its rows are laid out. */
export const openLayoutOptions = (tableApi: TableApi) =>
  openPart(import('./LayoutOptionsPopupContainer'), ({ LayoutOptionsPopupContainer }) =>
    ViewPopupService.showPopup({
      componentElement: <LayoutOptionsPopupContainer tableApi={tableApi} />,
    }),
  );
