/*
 * Renders item names as a selectable table and, separately, the messages that go with it. The
 * items arrive already filtered and sorted; the search text serves to highlight matches and to
 * tell the table that a search is active. Selection is controlled by the owner, so a tick shows up
 * only once the new ids come back as `selectedIds`.
 */
import { localize } from '@tovu/i18n';
import { Children, type ReactNode, useMemo } from 'react';
import { HighlightedText } from '../display/HighlightedText';
import { InlineMessages } from '../messages/InlineMessages';
import type { TableColumn } from '../table/TableColumn';
import { TableWithSearchNoDataMessage } from '../table/TableWithSearchNoDataMessage';
import type { AvailableCurrentItem, ItemId, Items } from './availableItems';
import './AvailableItems.css';
import './texts';

interface ItemsTableProps {
  label: string;
  items: Items;
  /** The text by which the items were searched. Highlighted in their names. */
  searchValue: string;
  /**
   * May contain ids that have no row in `items`, because a search can hide ticked items.
   */
  selectedIds: readonly ItemId[];
  isViewMode?: boolean;
  tableClasses?: string;
  onSelectionChange: (ids: ItemId[]) => void;
}

/** A table of item names, whose rows can be selected. */
export function ItemsTable({
  label,
  items,
  searchValue,
  selectedIds,
  isViewMode = false,
  tableClasses = 'div-table-no-padding',
  onSelectionChange,
}: ItemsTableProps) {
  // The cells close over `searchValue`, so it must be a dependency, or the highlighting would stay
  // at an earlier text.
  const columns = useMemo(
    (): TableColumn<AvailableCurrentItem>[] => [
      {
        name: 'name',
        label,
        cellRender: ({ data }) => (
          <>
            <HighlightedText text={data.name} highlight={searchValue} />
            {data.new && <em className="m-green"> {localize('core.NEW')}</em>}
          </>
        ),
      },
    ],
    [label, searchValue],
  );
  // In view mode the rows can't be selected and no handler is passed. The cast of the ids relies
  // on `rowKey` being 'id'.
  return (
    <div className="l-items-selection__content m-with-desktop-footer">
      <TableWithSearchNoDataMessage
        columns={columns as readonly TableColumn[]}
        data={items}
        rowKey="id"
        isSearched={searchValue !== ''}
        isSelectableRows={!isViewMode}
        selectedRows={selectedIds}
        onRowSelectionChange={
          isViewMode ? undefined : (ids: unknown[]) => onSelectionChange(ids as ItemId[])
        }
        tableClasses={tableClasses}
      />
    </div>
  );
}

/** Messages about the items that the user moves between two lists. Renders nothing if there are none. */
export const ItemsMessages = ({ messages }: { messages?: ReactNode }) =>
  Children.toArray(messages).length > 0 && (
    <div className="l-items-selection__inline-messages">
      <InlineMessages>{messages}</InlineMessages>
    </div>
  );
