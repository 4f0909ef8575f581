/*
 * Renders one area of the table's layout as a list whose items can be dragged, moved by menu,
 * removed, edited or given another aggregation. Nothing here holds state: `FieldArea` gets the
 * items and the drop position from its parent and passes the other props on to each `AreaItem`. An
 * item looks up its field by unique name to decide on its label and buttons, then reports actions
 * through the handlers. Where an action can move the field, it adds the area as `from`, so that
 * the parent knows the origin.
 */
import { localize } from '@tovu/i18n';
import { type MouseEvent, memo, type ReactNode } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import type { DragStart } from '../../../components/dragging/useDragging';
import { classNames } from '../../../core/dom/domUtils';
import { joinLabel } from '../../../core/text/punctuation';
import { MEASURES_FIELD } from '../../contract/tableRecords';
import { isCalculated } from '../../rules/measureUtils';
import { getAreaTitle, getFieldLabel } from './fieldLabels';
import {
  AREA_TYPES,
  type FieldsListItem,
  type KnownFields,
  type MovedField,
  type TargetArea,
} from './fieldsListState';
import './texts';

/**
 * The actions that the areas have in common with the list of all fields, which receives the same
 * handlers from the popup.
 */
export interface ItemHandlers {
  /**
   * Called with the mouse or touch event and the item's id as a string.
   */
  startDrag: DragStart;
  /** Opens a menu with the positions to which the field can move. */
  onOpenMoves: (event: MouseEvent, moved: MovedField) => void;
  onEdit: (uniqueName: string) => void;
}

/**
 * `FieldArea` is memoized, so an area skips rendering only while all these props are identical to
 * the previous ones. Handlers created anew on each render would defeat that.
 */
interface FieldAreaProps extends ItemHandlers {
  area: TargetArea;
  items: readonly FieldsListItem[];
  /**
   * The table's fields by unique name. An item may name a field that isn't in here, and is then
   * shown with a note.
   */
  fields: KnownFields;
  /** The index at which a dragged field would be inserted. */
  dropIndex?: number;
  /**
   * Called on a double click. The popup answers by moving the field to the list of all fields.
   */
  onRemove: (moved: MovedField) => void;
  onOpenAggregations: (event: MouseEvent, item: FieldsListItem) => void;
  /** Shown next to the area's title, such as a button. */
  action?: ReactNode;
}

/** The fields of one area of the table, in their order. */
export const FieldArea = memo(function FieldArea({
  area,
  items,
  dropIndex,
  action,
  ...itemProps
}: FieldAreaProps) {
  const title = getAreaTitle(area);
  return (
    <section
      className={classNames('c-fields-area', `m-${area}`, { 'm-over': dropIndex !== undefined })}
      data-area-type={area}
      aria-label={title}
      tabIndex={-1}
    >
      <header className="c-fields-area__header">
        <h3 className="c-fields-area__title">{title}</h3>
        {action}
      </header>
      <ul className="c-fields-area__items" id={`${area}DropAreaBody`}>
        {items.map((item, index) => (
          <AreaItem
            key={item.id}
            {...itemProps}
            item={item}
            area={area}
            isDropBefore={dropIndex === index}
            isDropAfter={dropIndex === items.length && index === items.length - 1}
          />
        ))}
      </ul>
      {!items.length && (
        <p className="c-fields-area__hint">
          {localize('insights_explorer.fieldsList.dropField')}
          {area === AREA_TYPES.METRIC && (
            <> {localize('insights_explorer.fieldsList.metricNeeded')}</>
          )}
        </p>
      )}
    </section>
  );
});

/**
 * Leaves out what concerns the whole area. `dropIndex` is replaced by two flags, so an item
 * needn't know its own index or the number of items.
 */
interface AreaItemProps extends Omit<FieldAreaProps, 'items' | 'dropIndex' | 'action'> {
  item: FieldsListItem;
  /**
   * True for the item whose index equals `dropIndex`. With three items and a `dropIndex` of 1, the
   * second item is marked.
   */
  isDropBefore: boolean;
  /**
   * Covers a drop at the end, where no item follows that could be marked before. With three items
   * and a `dropIndex` of 3, the third is marked after. An empty area has no item to mark and shows
   * the drop by its `m-over` class alone.
   */
  isDropAfter: boolean;
}

/**
 * Chooses the buttons by the kind of field: a calculated metric gets the edit button, another
 * known field in the metrics area gets the aggregation menu, and a missing field gets neither. A
 * mouse can start dragging anywhere on the item, but touch only on the handle.
 */
function AreaItem({
  item,
  area,
  fields,
  isDropBefore,
  isDropAfter,
  startDrag,
  onOpenMoves,
  onEdit,
  onRemove,
  onOpenAggregations,
}: AreaItemProps) {
  const { uniqueName } = item.entry;
  // Undefined if the table no longer knows the field. The item stays in the list, so the user can
  // still move or remove it.
  const field = fields.get(uniqueName);
  const label = getFieldLabel(item, area, fields);
  // This entry stands for the metrics themselves and not for a field. It therefore gets no note
  // about a missing field, and a double click doesn't remove it.
  const isOfMetrics = uniqueName === MEASURES_FIELD;
  const canEdit = field !== undefined && isCalculated(field);
  const dragId = String(item.id);
  return (
    <li
      id={`dragItem-${item.id}`}
      className={classNames('c-pivot-drag-item', {
        'm-drop-before': isDropBefore,
        'm-drop-after': isDropAfter,
        'm-of-metrics': isOfMetrics,
      })}
      onMouseDown={(event) => startDrag(event, dragId)}
      onDoubleClick={({ target }) => {
        // Two quick clicks on a button also arrive here as a double click. `closest` finds the
        // button even if the target is the icon inside it, so those clicks don't remove the field.
        const isOnButton = (target as Element).closest('button');
        if (!isOfMetrics && !isOnButton) onRemove({ ...item, from: area });
      }}
    >
      <DragHandle
        label={label}
        onTouchStart={(event) => startDrag(event, dragId)}
        onClick={(event) => onOpenMoves(event, { ...item, from: area })}
      />
      <span className="c-pivot-drag-item__label" title={label}>
        {label}
        {!field && !isOfMetrics && (
          <span className="c-pivot-drag-item__note">
            {localize('insights_explorer.fieldsList.fieldGone')}
          </span>
        )}
      </span>
      {canEdit && <EditButton label={label} uniqueName={uniqueName} onEdit={onEdit} />}
      {area === AREA_TYPES.METRIC && field && !canEdit && (
        <IconButton
          iconName="icon-value"
          modifiers="m-small-icon"
          aria-haspopup="menu"
          ariaLabel={joinLabel(localize('insights_explorer.tooltips.selectAggregation'), label)}
          title={localize('insights_explorer.tooltips.selectAggregation')}
          onClick={(event) => onOpenAggregations(event, item)}
        />
      )}
    </li>
  );
}

/**
 * There is no mouse handler for dragging, as a mousedown on the handle bubbles up to the `li` of
 * `AreaItem`, which starts the drag.
 */
interface DragHandleProps {
  label: string;
  onTouchStart: (event: React.TouchEvent) => void;
  /**
   * The way to move a field without dragging. As the handle is a native button, Enter and Space
   * trigger it too.
   */
  onClick: (event: MouseEvent<HTMLButtonElement>) => void;
}

/** Dragging the handle moves its field. A click opens a menu with the same moves. */
export const DragHandle = ({ label, ...handlers }: DragHandleProps) => (
  <button
    type="button"
    className="c-pivot-drag-item__handle"
    aria-haspopup="menu"
    aria-label={localize('insights_explorer.fieldsList.move', { name: label })}
    {...handlers}
  >
    <i className="icon icon-drag-and-drop" aria-hidden="true" />
  </button>
);

/**
 * The accessible label adds the metric's name, so that the edit buttons of several metrics can be
 * told apart, while the tooltip names just the action.
 */
export const EditButton = ({
  label,
  uniqueName,
  onEdit,
}: Pick<ItemHandlers, 'onEdit'> & { label: string; uniqueName: string }) => (
  <IconButton
    iconName="icon-edit"
    modifiers="m-small-icon"
    ariaLabel={joinLabel(localize('reports.pivotPopups.editFields.editCalculatedMetric'), label)}
    title={localize('reports.pivotPopups.editFields.editCalculatedMetric')}
    data-unique-name={uniqueName}
    onClick={() => onEdit(uniqueName)}
  />
);
