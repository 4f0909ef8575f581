import { localize } from '@tovu/i18n';
import { delayPromiseTask } from '../../core/async/promiseUtils';
import { explainFailure } from '../../core/http/explainFailure';
import { messagePort } from '../../core/http/messagePort';
import type { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import { Modal } from '../modals/Modal';
import { ViewPopupService } from '../popups/ViewPopupService';
import { type CostCenterPopupProps, costCenterPopupSlot } from './costCenterPopupSlot';
import { CostCenterSelectConstants } from './costCenters';
import './texts';
import '../modals/texts';

/** The delay before a progress dialog opens, in ms. Usually, the user's rights are loaded earlier. */
const PROGRESS_DELAY = 100;

type Settled = 'costCenterProvider' | 'isSearchAvailable' | 'isTreeAvailable' | 'ccParams';

export interface BrowseOptions extends Omit<CostCenterPopupProps, Settled | 'isDefaultList'> {
  popupId: string;
  provider: CostCenterProvider;
  includePTO?: boolean;
  /** Returns the parameters for the list of cost centers. */
  buildParams: (provider: CostCenterProvider) => Record<string, unknown>;
  /** Called when the popup for browsing cost centers has closed, and also if it can't open. */
  onClose?: () => void;
}

/**
 * Opens the popup for browsing cost centers, with the views that the user may use. Rejects if the popup's
 * code can't be loaded.
 */
export async function browseCostCenters({
  popupId,
  provider,
  includePTO,
  buildParams,
  onCCSelect,
  onClose,
  ...props
}: BrowseOptions) {
  provider.includePTO = includePTO;
  const ccParams = buildParams(provider);
  const opening = Promise.allSettled([provider.getRights(), costCenterPopupSlot.load?.()]);
  showProgress(opening);
  const [answer, part] = await opening;
  const refuse = (reason: string) => {
    messagePort.error({ content: reason });
    onClose?.();
  };
  if (answer.status === 'rejected') {
    console.error(answer.reason);
    return refuse(explainFailure(answer.reason).join(' '));
  }
  if (part.status === 'rejected') throw part.reason;
  const { value: rights } = answer;
  const { value: Popup } = part;
  const isSearchAvailable = Boolean(rights.canSearch);
  const isTreeAvailable = Boolean(rights.canUseTreeSearch);
  if (!isSearchAvailable && !isTreeAvailable) return refuse(localize('core.noCostCentersToBrowse'));
  if (!Popup) return onClose?.();

  return ViewPopupService.showPopup({
    id: popupId,
    onAfterClose: onClose,
    componentElement: (
      <Popup
        {...props}
        isSearchAvailable={isSearchAvailable}
        isTreeAvailable={isTreeAvailable}
        costCenterProvider={provider}
        rowKeyType={CostCenterSelectConstants.ROW_KEY_TYPE}
        ccParams={rights.rootId ? { ...ccParams, TreeRootId: rights.rootId } : ccParams}
        isDefaultList={rights.isDefaultList}
        onCCSelect={(selected) => {
          // Closes the popup later, since it is still handling the click on the selected cost center.
          setTimeout(() => ViewPopupService.close(popupId));
          onCCSelect(selected);
        }}
      />
    ),
  });
}

function showProgress(promise: Promise<unknown>) {
  let close = () => {};
  delayPromiseTask({
    promise,
    delay: PROGRESS_DELAY,
    beforeCallback() {
      close = Modal.progress({
        id: 'browse_cost_centers',
        title: localize('core.IN_PROGRESS'),
        content: localize('core.processing'),
      });
    },
    afterCallback: () => close(),
  });
}
