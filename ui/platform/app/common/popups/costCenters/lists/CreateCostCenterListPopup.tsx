import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Modal } from '../../../../../components/modals/Modal';
import { NamePopup } from '../../../../../components/popupLayouts/NamePopup';
import { POPUP_WIDTH } from '../../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../../components/popups/ViewPopupService';
import { explainFailure } from '../../../../../core/http/explainFailure';
import { LeaveGuard } from '../../../../../core/unsavedChanges/LeaveGuard';
import { CostCenterListService } from '../../../../../services/costCenters/CostCenterListService';
import { CostCenterService } from '../../../../../services/costCenters/CostCenterService';
import { createOnce } from '../../../../../services/createOnce';
import { EXPLAINED_IN_PLACE } from '../../../../../services/DataService';
import { openListEditor } from './openListEditor';
import '../texts';

interface CreateCostCenterListPopupProps {
  ccIndex: string | number;
  canEdit?: boolean;
  onRefreshList?: () => void;
}

/** Asks for the name of a new list, and goes on to fill it. */
export function CreateCostCenterListPopup({
  ccIndex,
  canEdit,
  onRefreshList,
  close,
  ref,
}: CreateCostCenterListPopupProps & ShownInPopup & { ref?: Ref<object> }) {
  const [failures, setFailures] = useState<readonly string[]>([]);
  const isSaved = useRef(false);
  useImperativeHandle(ref, () => ({
    componentClose: () => (isSaved.current ? undefined : LeaveGuard.leavePopup()),
  }));

  const [createOne] = useState(() =>
    createOnce(async () => {
      const { list = [] } = await CostCenterService.getCCList(ccIndex, {}, EXPLAINED_IN_PLACE);
      return list;
    }),
  );
  const create = async (name: string) => {
    setFailures([]);
    const endProgress = Modal.progress({ id: 'MODAL_ID', title: localize('core.processing') });
    try {
      const update = { name, treeIndex: ccIndex, ids: [] };
      const listId = await createOne(name, async (madeId) => {
        if (madeId === undefined) return CostCenterListService.createList(update);
        await CostCenterListService.updateList(madeId, update, EXPLAINED_IN_PLACE);
        return madeId;
      });
      isSaved.current = true;
      openListEditor({ canEdit, listId, ccIndex, listName: name, onRefreshList });
      close?.();
    } catch (error) {
      console.error(error);
      setFailures(explainFailure(error));
      // The list may have been made all the same.
      onRefreshList?.();
    } finally {
      endProgress();
    }
  };
  return (
    <NamePopup
      title={localize('core.addList')}
      width={POPUP_WIDTH.SMALL}
      fieldName="listName"
      failures={failures}
      onSave={create}
      onClose={() => close?.()}
    />
  );
}
