/*
 * Loads one named list, or the items from which a new list can be made, and hands them to the
 * popup that edits them. Until the data is there, a loading popup takes its place. Whether `id` is
 * given decides the way in both directions: without it, the items come from the path for all items
 * and a save creates a list; with it, loading and saving both use the list's own path.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useState } from 'react';
import type { AvailableCurrentItem } from '../../../components/availableItems/availableItems';
import type { EditedPopupProps } from '../../../components/popups/useEditedPopup';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { createOnce } from '../../../services/createOnce';
import { LoadingPopup } from '../LoadingPopup';
import { useUpdateAfterClose } from '../useUpdateAfterClose';
import { DeliverWithPayrollItemPopup } from './DeliverWithPayrollItemPopup';
import {
  DeliverWithPayrollService,
  type NamedList,
  type NamedLists,
} from './DeliverWithPayrollService';
import {
  getListTitle,
  type ListPopupMode,
  PAYROLL_LISTS,
  type PayrollListType,
} from './payrollLists';
import './texts';

interface WireItem {
  id: number | string;
  display_name: string;
  inactive?: boolean;
}

/** A list of payroll types or pay period profiles while the user edits it. */
export interface EditedList {
  name: string;
  available: readonly AvailableCurrentItem[];
  selected: readonly AvailableCurrentItem[];
}

interface ItemContainerProps extends EditedPopupProps {
  type: PayrollListType;
  mode: ListPopupMode;
  /** The id of the edited list. `undefined` for a new list. */
  id?: NamedList['id'];
  /** Called when the popup closes, if the edited list may have been saved. */
  onUpdateList: () => unknown;
}

/**
 * Turns the server's `display_name` into `name` and keeps the other fields. A missing array
 * becomes an empty one, so the popup gets an array for both sides.
 */
const toItems = (items: readonly WireItem[] = []) =>
  items.map(({ display_name: name, ...item }) => ({ ...item, name }));

/** Shows, edits or creates a named list of payroll types or pay period profiles. */
export function DeliverWithPayrollItemContainer({
  type,
  mode,
  id,
  onUpdateList,
  ...props
}: ItemContainerProps) {
  const { path, getItemsPath } = PAYROLL_LISTS[type];
  // Held in state so that one creator serves every save of this popup. A new one for each render
  // would know nothing of an earlier attempt.
  const [create] = useState(() =>
    id === undefined
      ? createOnce(
          // Loads the saved lists of payroll types or pay period profiles. Without any, `items` may be
          // missing.
          async () =>
            (await DeliverWithPayrollService.getAvailableItems<Partial<NamedLists>>(path)).items ??
            [],
        )
      : undefined,
  );
  const load = useCallback(async (): Promise<EditedList> => {
    if (id === undefined) {
      const { items } = await DeliverWithPayrollService.getAvailableItems<{ items: WireItem[] }>(
        getItemsPath(),
      );
      // A new list starts without a name, with nothing selected.
      return { name: '', available: toItems(items), selected: [] };
    }
    const list = await DeliverWithPayrollService.getAvailableItems<{
      name: string;
      available?: WireItem[];
      selected?: WireItem[];
    }>(`${path}/${id}`);
    return {
      name: list.name,
      available: toItems(list.available),
      selected: toItems(list.selected),
    };
  }, [id, path, getItemsPath]);
  const loading = useAsync(load);

  const markWritten = useUpdateAfterClose(onUpdateList);
  const save = async ({ name, selected }: EditedList) => {
    // Comes before the request because a save that fails may still have changed the list on the
    // server.
    markWritten();
    const body = { name, selected: selected.map((item) => ({ id: item.id })) };
    if (create) {
      // The first attempt posts the list. If an earlier attempt has already made it, the same body
      // updates that list by its id, so trying again doesn't add a duplicate.
      await create(name, (madeId) =>
        madeId === undefined
          ? DeliverWithPayrollService.createItem(path, body)
          : DeliverWithPayrollService.updateItem(`${path}/${madeId}`, body),
      );
    } else await DeliverWithPayrollService.updateItem(`${path}/${id}`, body);
  };
  const title = getListTitle(type, mode);
  if (loading.data) {
    // The popup copies `opened` into its state when it mounts, so it must not be rendered before
    // the data has arrived.
    return (
      <DeliverWithPayrollItemPopup
        {...props}
        title={title}
        type={type}
        isReadOnly={mode === 'VIEW'}
        opened={loading.data}
        onSave={save}
      />
    );
  }
  return (
    <LoadingPopup
      title={title}
      loading={loading}
      width="wide"
      failureTitle={localize('reports.listNotLoaded')}
      close={props.close}
    />
  );
}
