import { localize } from '@tovu/i18n';
import { Modal } from '../modals/Modal';
import { ViewPopupService } from '../popups/ViewPopupService';
import { buildCostCenterListParams } from './buildCostCenterListParams';
import {
  type CostCenterPopupProps,
  type CostCenterProvider,
  costCenterPopupSlot,
} from './costCenterPopupSlot';
import { CostCenterSelectConstants } from './costCenters';
import './texts';
import '../modals/texts';

const POPUP_ID = '_cost_center_popup';

interface BrowseOptions
  extends Pick<
    CostCenterPopupProps,
    'isMultiSelect' | 'selectedItems' | 'selectedCCRows' | 'onCCSelect'
  > {
  provider: CostCenterProvider;
  includePTO?: boolean;
  /** Called in any case: when the popup has closed, or when none may open. */
  onClose: () => void;
}

/** Opens the popup of cost centers, as far as the user may see them. */
export async function browseCostCenters({
  provider,
  includePTO,
  onCCSelect,
  onClose,
  ...selection
}: BrowseOptions) {
  provider.includePTO = includePTO;
  const ccParams = buildCostCenterListParams(provider);
  const request = provider.getRights();
  Modal.progressAsync({
    promise: request,
    title: localize('core.IN_PROGRESS'),
    progressMessage: localize('core.processing'),
    delay: 100,
  });
  // The progress dialog reports a failure.
  const rights = await request.catch(() => null);
  const isSearchAvailable = Boolean(rights?.canSearch);
  const isTreeAvailable = Boolean(rights?.canUseTreeSearch);
  const Popup = isSearchAvailable || isTreeAvailable ? await costCenterPopupSlot.load?.() : null;
  if (!Popup) return onClose();

  return ViewPopupService.showPopup({
    id: POPUP_ID,
    onAfterClose: onClose,
    componentElement: (
      <Popup
        {...selection}
        {...{ isSearchAvailable, isTreeAvailable }}
        costCenterProvider={provider}
        rowKeyType={CostCenterSelectConstants.ROW_KEY_TYPE}
        ccParams={rights?.rootId ? { ...ccParams, TreeRootId: rights.rootId } : ccParams}
        isDefaultList={rights?.isDefaultList}
        onCCSelect={(selected) => {
          // The popup still handles the press that chose.
          setTimeout(() => ViewPopupService.close(POPUP_ID));
          onCCSelect(selected);
        }}
      />
    ),
  });
}
