/*
 * Describes the lookup table in which the user picks a saved list: its columns and a menu of
 * actions for each row. It keeps no state and changes nothing itself, but hands the row's list to
 * `onEdit` or `onDelete`.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import type { LookupTableSettings } from '../../../../../components/lookups/lookupTable';
import { ActionsPopover } from '../../../../../components/popovers/menus/ActionsPopover';
import type { TableColumn } from '../../../../../components/table/TableColumn';
import type { CostCenterList } from '../../../../../services/costCenters/CostCenterService';
import '../texts';

interface ListTableOptions {
  canView?: boolean;
  canAdd?: boolean;
  onEdit: (list: CostCenterList) => void;
  onDelete: (list: CostCenterList) => void;
}

/** The table of saved cost center lists, with the actions that the user may take on each list. */
export function buildCostCenterListTableSettings({
  canView,
  canAdd,
  onEdit,
  onDelete,
}: ListTableOptions): LookupTableSettings {
  const actions: TableColumn<CostCenterList> = {
    name: 'actions',
    label: localize('core.actions'),
    isWidthByContent: true,
    cellClasses: 'cell-actions center',
    // The two buttons follow different rules. Opening a list depends on `canView`, and the list's
    // `edit` link changes only the label. Deleting depends only on the list's own `delete` link,
    // so a list with empty `_links` can be viewed but not deleted.
    cellRender({ data: list }) {
      const editLabel = localize(list._links?.edit ? 'core.viewEdit' : 'core.view');
      const deleteLabel = localize('actions.delete');
      return (
        <ActionsPopover iconClasses="icon-more-actions" ariaLabel={localize('core.actions')}>
          <StyledButton
            label={editLabel}
            title={editLabel}
            disabled={!canView}
            trackingId="c8ac018b-3601-426f-b2dd-df04b0068a5a"
            onClick={() => onEdit(list)}
          />
          <StyledButton
            label={deleteLabel}
            title={deleteLabel}
            disabled={!list._links?.delete}
            trackingId="b699cc74-55cc-4c2b-8512-1ac56c5c337e"
            onClick={() => onDelete(list)}
          />
        </ActionsPopover>
      );
    },
  };
  // Either permission brings in the actions column. With `canAdd` alone, the button that opens a
  // list is there but disabled.
  return {
    rowKey: 'id',
    highlightColumns: ['name'],
    columns: [
      { name: 'name', label: localize('core.list'), isSortable: true },
      { name: 'num_items', label: localize('core.items'), isTransformOnMobile: true },
      ...(canView || canAdd ? [actions] : []),
    ],
  };
}
