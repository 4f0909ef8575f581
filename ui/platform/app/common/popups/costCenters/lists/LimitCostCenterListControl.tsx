import { localize } from '@tovu/i18n';
import { type ReactNode, useMemo, useRef, useState } from 'react';
import type { LookupTableSearch } from '../../../../../components/lookups/lookupTable';
import {
  SingleSelectLookup,
  type SingleSelectLookupProps,
} from '../../../../../components/lookups/SingleSelectLookup';
import type { SelectionPopupMethods } from '../../../../../components/lookups/selectionPopup/SelectionPopup';
import { useSuggestions } from '../../../../../components/lookups/useSuggestions';
import { Modal } from '../../../../../components/modals/Modal';
import { ViewPopupService } from '../../../../../components/popups/ViewPopupService';
import type { Query, RequestOptions } from '../../../../../core/http/requestTypes';
import { useEvent } from '../../../../../core/react/hooks/commonHooks';
import { parseQueryString } from '../../../../../core/text/addressQuery';
import { buildMessage } from '../../../../../core/text/messages';
import {
  type CostCenterList,
  type CostCenterListQuery,
  CostCenterService,
} from '../../../../../services/costCenters/CostCenterService';
import { EXPLAINED_IN_PLACE } from '../../../../../services/DataService';
import { buildCostCenterListTableSettings } from './buildCostCenterListTableSettings';
import { CreateCostCenterListPopup } from './CreateCostCenterListPopup';
import { confirmChange } from './confirmChange';
import { openListEditor } from './openListEditor';
import '../texts';

/** A selected list of cost centers, or a selected cost center. */
export interface LimitData {
  id?: string | number;
  name?: string;
  display_name?: string;
}

export interface LimitCostCenterListControlProps
  extends Pick<SingleSelectLookupProps, 'disabled' | 'errors' | 'isErrorIconShown'> {
  ccData: LimitData;
  ccIndex: string | number;
  ccLabel?: ReactNode;
  isDisabled?: boolean;
  isRequired?: boolean;
  isError?: boolean;
  canView?: boolean;
  canAdd?: boolean;
  canEdit?: boolean;
  /** Further query parameters for loading the saved lists of cost centers. */
  filter?: Query;
  /** Called when the user may have created, changed or deleted a saved list of cost centers. */
  onListsChange?: () => void;
  /** Called when the user has deleted any saved list of cost centers, not only the selected one. */
  onDelete?: () => void;
  /** Called with an empty record when no saved list of cost centers is selected any longer. */
  onChange: (list: LimitData, name: 'ccData') => void;
}

/** Selects a saved list of cost centers. The user can also create, edit and delete lists here. */
export function LimitCostCenterListControl({
  ccData,
  ccIndex,
  ccLabel,
  isDisabled,
  canView,
  canAdd,
  canEdit,
  filter,
  onListsChange,
  onDelete,
  onChange,
  ...field
}: LimitCostCenterListControlProps) {
  const popup = useRef<SelectionPopupMethods>(null);
  const reload = () => {
    popup.current?.handleSearch('');
    onListsChange?.();
  };
  const [renamed, setRenamed] = useState<CostCenterList>();

  const find = async (query: CostCenterListQuery, options?: RequestOptions) => {
    // The `id` in the page's address identifies the owner of the requested cost center lists.
    const { id } = parseQueryString(window.location.hash);
    const params = { ...(id && { owner_id: id }), ...filter };
    const { list, _total_count } = await CostCenterService.getCCList(
      ccIndex,
      { ...query, params },
      options,
    );
    const lists = list ?? [];
    const chosen = lists.find((each) => String(each.id) === String(ccData.id));
    if (chosen) setRenamed(chosen);
    return { lists, total: _total_count || lists.length };
  };
  const suggestions = useSuggestions(
    async (q) => {
      const { lists, total } = await find({ q });
      return { options: lists, total };
    },
    [ccIndex, filter],
  );
  const searchTable: LookupTableSearch = async ({ q, sorting, pagination }) => {
    // The table shows the error of a failed search itself, so the request opens no dialog for errors.
    const query = { q, pagination, sort: sorting?.[0] };
    const { lists, total } = await find(query, EXPLAINED_IN_PLACE);
    return { data: lists, pagination: { ...pagination, totalRows: total } };
  };

  const remove = async ({ id }: CostCenterList) => {
    const endProgress = Modal.progress({ title: localize('core.processing') });
    try {
      const deletion = CostCenterService.deleteCCList(id, { canShowOfflineModal: false });
      await confirmChange(deletion, () => CostCenterService.isCCListGone(id));
      if (String(id) === String(ccData.id)) onChange({}, 'ccData');
      reload();
      onDelete?.();
    } catch (error) {
      // Loads the cost center lists again, as the deletion may have worked. The user has seen the error.
      console.error(error);
      reload();
    } finally {
      endProgress();
    }
  };
  const handleEdit = useEvent(({ id, name, _links }: CostCenterList) =>
    openListEditor({
      ccIndex,
      listId: id,
      listName: name,
      onRefreshList: reload,
      canEdit: Boolean(_links?.edit),
    }),
  );
  const handleDelete = useEvent((list: CostCenterList) =>
    Modal.delete({
      title: buildMessage(localize('core.deleteValueQuestion'), list.name),
      content: buildMessage(localize('core.deleteValueConfirmation'), list.name),
      onOk: () => remove(list),
    }),
  );
  const tableSettings = useMemo(
    () =>
      buildCostCenterListTableSettings({
        canView,
        canAdd,
        onEdit: handleEdit,
        onDelete: handleDelete,
      }),
    [canView, canAdd, handleEdit, handleDelete],
  );
  // A stored cost center list may come with `display_name` in place of `name`.
  const stored = { ...ccData, name: ccData.name ?? ccData.display_name };
  const create = () =>
    ViewPopupService.showPopup({
      id: 'create_cost_center_list_popup',
      componentElement: (
        <CreateCostCenterListPopup ccIndex={ccIndex} canEdit={canEdit} onRefreshList={reload} />
      ),
    });

  return (
    <SingleSelectLookup
      {...field}
      {...suggestions}
      label={ccLabel}
      isReadOnly={isDisabled}
      value={ccData.id}
      chosenOption={renamed && String(renamed.id) === String(ccData.id) ? renamed : stored}
      listLabelFieldName="name"
      listValueFieldName="id"
      popupTitle={localize('employee.selectCostCenterList')}
      tableSettings={tableSettings}
      onTableSearch={searchTable}
      selectionPopupRef={popup}
      customButtonsConfig={
        canAdd
          ? [
              {
                id: 'CREATE_NEW_LIST',
                label: localize('actions.createNew'),
                primary: true,
                onClick: create,
              },
            ]
          : undefined
      }
      useNewFormat
      onChange={({ option }) => {
        const { id, name }: LimitData = option ?? {};
        onChange(id === undefined ? {} : { id, name, display_name: name }, 'ccData');
      }}
    />
  );
}
