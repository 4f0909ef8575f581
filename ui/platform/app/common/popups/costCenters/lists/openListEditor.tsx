/*
 * Opens the editor of a saved list as a popup, under one fixed id, and passes the props on
 * unchanged.
 */
import { ViewPopupService } from '../../../../../components/popups/ViewPopupService';
import {
  CostCenterEditListPopup2,
  type CostCenterEditListPopup2Props,
} from './CostCenterEditListPopup2';

export const openListEditor = (props: CostCenterEditListPopup2Props) =>
  ViewPopupService.showPopup({
    id: 'cost_center_edit_list_popup',
    componentElement: <CostCenterEditListPopup2 {...props} />,
  });
