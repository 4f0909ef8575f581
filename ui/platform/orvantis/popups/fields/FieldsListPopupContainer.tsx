/*
 * Lets the user arrange the table's fields in a draft and writes it to the table on applying.
 * `useFieldsList` holds the draft with its moves, focus and news; dragging, menus and double
 * clicks all change it through that model. The container connects the model to the popup's buttons
 * and to the table, while `FieldsList` renders the areas and the list of all fields. Calculated
 * metrics are the exception: their own popup changes the table directly, and the model reads the
 * table anew when that popup closes.
 */
import { localize } from '@tovu/i18n';
import type { MouseEvent } from 'react';
import { useLayoutEffect } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { AriaLiveRegion } from '../../../components/display/AriaLiveRegion';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { ActionsPopoverSeparator } from '../../../components/popovers/menus/ActionsPopoverSeparator';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { POPUP_WIDTH, PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useIsLessThanBreakPoint } from '../../../core/react/hooks/windowResizeHooks';
import type { TableApi } from '../../contract/TableApi';
import type { PivotSliceMeasure } from '../../contract/tableRecords';
import { AGGREGATION_CAPTIONS } from '../../rules/aggregationCaptions';
import { AllFields } from './AllFields';
import { FieldArea } from './FieldArea';
import { getAreaTitle } from './fieldLabels';
import {
  AREA_TYPES,
  canDropField,
  type FieldsListItem,
  listAggregations,
  type MovedField,
  TARGET_AREAS,
  writeLayout,
} from './fieldsListState';
import { openCalculatedMetric } from './openCalculatedMetric';
import { useFieldsDragging } from './useFieldsDragging';
import { type FieldsListModel, useFieldsList } from './useFieldsList';
import { useSharedMenu } from './useSharedMenu';
import './FieldsList.css';
import './texts';

/** In px. In narrower popups, the table's fields stand above the list of all fields, which may be long. */
const NARROW_WIDTH = 640;

/**
 * Both callbacks are optional. `tableApi` is read for the draft and written only in `apply`.
 */
export interface FieldsListProps {
  tableApi: TableApi;
  /** Called with the new metrics after the table's layout has changed. */
  onApply?: (metrics: readonly PivotSliceMeasure[], isChanged: boolean) => void;
  /** Opens guided analysis, which creates a view from the user's answers. If missing, it isn't offered. */
  onOpenGuidedAnalysis?: () => void;
}

/** Edits which fields the pivot explorer's table shows as rows, columns, filters and metrics. */
export function FieldsListPopupContainer({
  tableApi,
  onApply,
  onOpenGuidedAnalysis,
  ...popupProps
}: FieldsListProps & EditedPopupProps) {
  // The draft layout. Moving fields changes this model and not the table, so cancelling needs no
  // undo.
  const list = useFieldsList(tableApi);
  const popup = useEditedPopup(popupProps, list.isChanged);
  // Creates a metric if called without a name. `readAnew` is needed on closing because the other
  // popup may have added, changed or deleted a metric in the table behind this list.
  const editMetric = useEvent((uniqueName?: string) =>
    openCalculatedMetric({
      tableApi,
      uniqueName,
      onClose: list.readAnew,
    }),
  );
  // Can't be reached by the Apply button while the metrics area is empty, as the button is then
  // disabled.
  const apply = () =>
    popup.apply(() => {
      // Without changes, neither the table nor `onApply` is called, though the popup's apply has
      // still run.
      if (!list.isChanged) return;
      // Read at this moment rather than on opening, so that calculated metrics stored in the
      // meantime are part of the report that is written back.
      const report = tableApi.getReport();
      const slice = writeLayout(report.slice, list.layout);
      // Replaces only the slice and keeps the report's other properties. It has to precede
      // `onApply`, as a caller may read the new layout from the table there.
      tableApi.setReport({ ...report, slice });
      // The flag is always true here, because an unchanged list has returned above.
      onApply?.(slice.measures ?? [], true);
    });
  return (
    <PopupWrapper width={POPUP_WIDTH.XWIDE} isMaxHeight onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.pivotPopups.editFields.title')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        <FieldsList list={list} onEdit={editMetric} />
      </PopupWrapper.Body>
      <PopupWrapper.Footer modifiers="m-wrapped-view">
        <div className="c-fields-list__first-actions">
          <StyledButton
            label={localize('reports.pivotPopups.editFields.addCalculatedMetric')}
            trackingId="explorer-fields-add-calculated-metric"
            onClick={() => editMetric()}
          />
          {onOpenGuidedAnalysis && (
            <StyledButton
              label={localize('reports.guidedAnalysis.featureName')}
              trackingId="explorer-fields-feature-name"
              onClick={() => {
                // Drops the draft before guided analysis opens, so that the two don't compete for
                // the table's layout.
                popup.cancel();
                onOpenGuidedAnalysis();
              }}
            />
          )}
        </div>
        <EditedPopupButtons
          popup={popup}
          isApplyDisabled={!list.layout.metric.length}
          cancelTrackingId="explorer-fields-cancel"
          applyTrackingId="explorer-fields-apply"
          onApply={apply}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/**
 * The view gets the whole model, as nearly every part of it is needed for rendering or for a
 * handler.
 */
interface FieldsListViewProps {
  list: FieldsListModel;
  /** Opens the popup that edits a calculated metric. Without a name, the popup creates one. */
  onEdit: (uniqueName?: string) => void;
}

/**
 * Renders the draft and turns the user's actions into calls of the model. A single menu and a
 * single drag layer serve all items. Only the area that is the current drop target receives a
 * `dropIndex`; the others get undefined and show no marker.
 */
function FieldsList({ list, onEdit }: FieldsListViewProps) {
  const { fields, layout, focus, news } = list;
  const { target, startDrag, dragLayer } = useFieldsDragging(list);
  const { openMenu, menu } = useSharedMenu();
  // Decides on which side of the areas the list of all fields is rendered.
  const isNarrow = useIsLessThanBreakPoint(NARROW_WIDTH);
  // A moved item is rendered in another place, so the focus can be set only after the DOM has
  // changed. A layout effect does so before the browser paints. It depends on the `focus` object
  // and not on its selector, so a new object with the same selector focuses again.
  useLayoutEffect(() => {
    // Without a selector, or if nothing matches it, the focus stays where it is.
    if (focus.selector) document.querySelector<HTMLElement>(focus.selector)?.focus();
  }, [focus]);

  // The items are built when the menu opens, so they fit the layout of that moment.
  const openMoves = useEvent((event: MouseEvent, moved: MovedField) =>
    openMenu(event, getAreaTitle(moved.from), listMoves(list, moved)),
  );
  // Offers the aggregations that `listAggregations` returns for this item and marks its current
  // one. The item is changed by its id. An aggregation without a caption is shown under its raw
  // name.
  const openAggregations = useEvent((event: MouseEvent, item: FieldsListItem) =>
    openMenu(
      event,
      localize('insights_explorer.tooltips.selectAggregation'),
      listAggregations(layout, item, fields.get(item.entry.uniqueName)).map((aggregation) => (
        <StyledButton
          key={aggregation}
          noPresetStyles
          className={aggregation === item.entry.aggregation ? 'selected' : undefined}
          label={AGGREGATION_CAPTIONS[aggregation]?.caption ?? aggregation}
          onClick={() => list.setAggregation(item.id, aggregation)}
        />
      )),
    ),
  );
  // The list of all fields acts as the area for unused fields, so removing is a normal move there.
  const remove = useEvent((moved: MovedField) => list.move(moved, AREA_TYPES.ALL_MEASURES));
  // Spread into the list of all fields and into each area, so that a field behaves alike in both.
  const handlers = { fields, startDrag, onOpenMoves: openMoves, onEdit };

  // Built once and placed before or after the areas. The keys on it and on the areas let React
  // move the same elements when the window crosses 640 px; otherwise the list would be mounted
  // anew and lose its state.
  const allFields = (
    <AllFields
      key="all"
      {...handlers}
      activeNames={list.activeNames}
      onToggle={list.toggle}
      isOver={target?.area === AREA_TYPES.ALL_MEASURES}
    />
  );
  return (
    <div className="c-fields-list" id="pivotFieldsListContainer">
      <InlineMessages>
        <InlineMessages.Info onDismiss={() => {}}>
          {localize('insights_explorer.fieldsList.subtitle')}
        </InlineMessages.Info>
      </InlineMessages>
      <div className="c-fields-list__lists">
        {!isNarrow && allFields}
        <div key="areas" className="c-fields-list__areas">
          {TARGET_AREAS.map((area) => (
            <FieldArea
              key={area}
              {...handlers}
              area={area}
              items={layout[area]}
              dropIndex={target?.area === area ? target.index : undefined}
              onRemove={remove}
              onOpenAggregations={openAggregations}
              action={area === AREA_TYPES.METRIC && <AddMetricButton onEdit={onEdit} />}
            />
          ))}
        </div>
        {isNarrow && allFields}
      </div>
      {menu}
      {dragLayer}
      <AriaLiveRegion messages={news} />
    </div>
  );
}

/**
 * The arrow function matters: passing `onEdit` itself would hand it the click event as the
 * metric's name.
 */
const AddMetricButton = ({ onEdit }: Pick<FieldsListViewProps, 'onEdit'>) => (
  <IconButton
    iconName="icon-plus"
    modifiers="m-small-icon"
    ariaLabel={localize('reports.pivotPopups.editFields.addCalculatedMetric')}
    title={localize('reports.pivotPopups.editFields.addCalculatedMetric')}
    trackingId="explorer-fields-add-metric"
    onClick={() => onEdit()}
  />
);

/** The menu items for moving a field from its current position. */
function listMoves({ layout, fields, move }: FieldsListModel, moved: MovedField) {
  const { from, id } = moved;
  // Keeps the other areas that accept this field according to `canDropField`, in the order of
  // `TARGET_AREAS`.
  const areas = TARGET_AREAS.filter(
    (area) => area !== from && canDropField(layout, moved, area, fields),
  ).map((area) => (
    <StyledButton
      key={area}
      noPresetStyles
      label={localize('insights_explorer.fieldsList.moveTo', { area: getAreaTitle(area) })}
      onClick={() => move(moved, area)}
    />
  ));
  // A field in the list of all fields has no position to change and can't be removed, so the
  // target areas are its whole menu.
  if (from === AREA_TYPES.ALL_MEASURES) return areas;
  // Looks for the item's id, as the position may have changed since the item was rendered.
  const place = layout[from].findIndex((item) => item.id === id);
  // The index given to `move` is a gap in the list as it is before the move, like `dropIndex`.
  // With Region, City and Team, moving Region down from place 0 passes 2, the gap before Team, and
  // gives City, Region, Team. Passing 1 would mean the gap before City, where Region already
  // stands. Moving City up from place 1 passes 0. The first item can't go up and the last can't go
  // down, so these buttons are disabled there.
  return [
    <StyledButton
      key="up"
      noPresetStyles
      label={localize('insights_explorer.fieldsList.moveUp')}
      disabled={place === 0}
      onClick={() => move(moved, from, place - 1)}
    />,
    <StyledButton
      key="down"
      noPresetStyles
      label={localize('insights_explorer.fieldsList.moveDown')}
      disabled={place === layout[from].length - 1}
      onClick={() => move(moved, from, place + 2)}
    />,
    <ActionsPopoverSeparator key="areas" />,
    ...areas,
    canDropField(layout, moved, AREA_TYPES.ALL_MEASURES, fields) && (
      <StyledButton
        key="remove"
        noPresetStyles
        label={localize('insights_explorer.fieldsList.remove')}
        onClick={() => move(moved, AREA_TYPES.ALL_MEASURES)}
      />
    ),
  ];
}
