/*
 * Renders a side panel with a table of charts, buttons that act on the selected rows, and a footer
 * to save or cancel. The panel keeps no list or selection of its own: each action goes to a
 * callback, and the result comes back as new `charts` and `selectedIds`. The number of shown
 * charts is compared with the limit and passed to the column builder, which blocks further
 * toggles. After a changed list is rendered, an effect checks whether the keyboard focus got lost
 * and puts it on a button that still works.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, type RefObject, useEffect, useMemo, useRef } from 'react';
import { IconButton } from '../../components/buttons/IconButton';
import { InlineMessages } from '../../components/messages/InlineMessages';
import type { InlineMessageItem } from '../../components/messages/messageKinds';
import { EditedPopupButtons } from '../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../components/popups/EditedPopupReasons';
import { SidePanel } from '../../components/popups/SidePanel';
import type { useEditedPopup } from '../../components/popups/useEditedPopup';
import { Toggle2 } from '../../components/selection/Toggle2';
import { Table } from '../../components/table/Table';
import type { TableColumn } from '../../components/table/TableColumn';
import {
  type ChartId,
  canMoveSelectionDown,
  canMoveSelectionUp,
  isChartSelected,
} from './chartSettingsListUtils';
import './ManageChartsPanel.css';
import './texts';

/** A chart in the list where users show, hide, sort and delete a view's charts. */
export interface ManagedChart {
  id: ChartId;
  title: string;
  icon?: string;
  /** The accessible name of the button that opens the chart's settings, if the title isn't enough. */
  ariaLabel?: string;
  /**
   * Shown charts count towards `maxChartsPerReport`, hidden ones don't.
   */
  isShown: boolean;
  /**
   * Disables the button that opens the chart's settings. The chart can still be selected, moved
   * and toggled.
   */
  isLocked?: boolean;
  /**
   * One such chart in the selection disables deleting for the whole selection.
   */
  isKept?: boolean;
  /** Shown after the chart's title. */
  note?: ReactNode;
}

interface RowHandlers {
  onOpen: (id: ChartId) => void;
  onDisplayChange: (id: ChartId, isShown: boolean) => void;
}

interface ManageChartsPanelProps extends RowHandlers {
  title: string;
  charts: readonly ManagedChart[];
  selectedIds: readonly ChartId[];
  popup: ReturnType<typeof useEditedPopup>;
  /**
   * While this is true, the panel's body is inert, saving is disabled and the focus isn't moved.
   */
  isDeleting: boolean;
  isSaveDisabled?: boolean;
  /**
   * An infinite number means no limit: the message about it is left out and no toggle gets
   * blocked.
   */
  maxChartsPerReport: number;
  message?: InlineMessageItem;
  trackingIds?: Partial<Record<'open' | 'remove' | 'cancel' | 'save', string>>;
  onSelect: (ids: ChartId[]) => void;
  /**
   * Gets -1 to move the selection up and 1 to move it down.
   */
  onMove: (by: 1 | -1) => void;
  onDelete: () => void;
  /**
   * Without it, the panel has no button to add a chart.
   */
  onAdd?: () => void;
  onSave: () => void;
}

/** The list in which the charts of a view are shown, hidden, sorted and deleted. */
export function ManageChartsPanel({
  title,
  charts,
  selectedIds,
  popup,
  isDeleting,
  isSaveDisabled = false,
  maxChartsPerReport,
  message,
  trackingIds = {},
  ...on
}: ManageChartsPanelProps) {
  // Taken out of `on` because that object is new on each render and would defeat the `useMemo`
  // below.
  const { onOpen, onDisplayChange } = on;
  // With a limit of 3 and 3 charts shown, hidden charts can't be switched on until one is hidden.
  // `>=` also covers a list that already exceeds the limit.
  const isFull = charts.filter(({ isShown }) => isShown).length >= maxChartsPerReport;
  const columns = useMemo(
    () => buildColumns({ onOpen, onDisplayChange }, isFull, trackingIds.open),
    [onOpen, onDisplayChange, isFull, trackingIds.open],
  );
  const root = useRef<HTMLDivElement>(null);
  useKeptFocus(root, charts, isDeleting);
  // Selected ids that are no longer in the list drop out here, so they alone don't enable the
  // delete button.
  const selected = charts.filter((chart) => isChartSelected(chart, selectedIds));
  const toButton = (key: string, isAllowed: boolean, onClick: () => void) => ({
    ariaLabel: localize(key),
    title: localize(key),
    isDisabled: !isAllowed,
    onClick,
  });
  return (
    <SidePanel isDynamicFooterSupported={false}>
      <SidePanel.Header title={title} onClose={popup.askToClose} />
      <SidePanel.Body>
        <div ref={root} className="c-manage-charts" inert={isDeleting || popup.isApplying}>
          <EditedPopupReasons popup={popup} />
          <InlineMessages>
            {Number.isFinite(maxChartsPerReport) && (
              <InlineMessages.StaticInfo>
                {localize('reports.maxChartsOnReport', [maxChartsPerReport])}
              </InlineMessages.StaticInfo>
            )}
            {message && <InlineMessages.Messages messages={[message]} />}
          </InlineMessages>
          {on.onAdd && (
            <IconButton iconName="icon-plus" modifiers="m-left-offset" onClick={on.onAdd}>
              {localize('core.addNew')}
            </IconButton>
          )}
          <Table
            rowKey="id"
            columns={columns}
            data={charts}
            isSelectableRows
            isHeaderFixed
            selectedRows={selectedIds}
            onRowSelectionChange={(ids) => on.onSelect(ids as ChartId[])}
          />
          <div className="c-manage-charts__controls">
            <IconButton
              {...toButton(
                'reports.delete',
                selected.length > 0 && !selected.some(({ isKept }) => isKept),
                on.onDelete,
              )}
              iconName="icon-delete"
              trackingId={trackingIds.remove}
            />
            <IconButton
              {...toButton('core.moveUp', canMoveSelectionUp(charts, selectedIds), () =>
                on.onMove(-1),
              )}
              iconName={{ iconName: 'icon-field-dpd', modifiers: 'm-rotate-180' }}
            />
            <IconButton
              {...toButton('core.moveDown', canMoveSelectionDown(charts, selectedIds), () =>
                on.onMove(1),
              )}
              iconName="icon-field-dpd"
            />
          </div>
        </div>
      </SidePanel.Body>
      <SidePanel.Footer>
        <EditedPopupButtons
          popup={popup}
          applyLabel={localize('actions.save')}
          isApplyDisabled={isDeleting || isSaveDisabled}
          cancelTrackingId={trackingIds.cancel}
          applyTrackingId={trackingIds.save}
          onApply={on.onSave}
        />
      </SidePanel.Footer>
    </SidePanel>
  );
}

/** Moves the focus to the next button if the focused one gets disabled, such as "Move up" at the top. */
function useKeptFocus(
  root: RefObject<HTMLElement | null>,
  charts: readonly ManagedChart[],
  isDeleting: boolean,
) {
  // The list for which the focus was last checked. It starts with the first list, so opening the
  // panel doesn't move the focus.
  const shown = useRef(charts);
  useEffect(() => {
    // Returns before the list is noted while deleting, so a list that changes meanwhile is handled
    // once `isDeleting` is false. Until then the body is inert, and its buttons couldn't take the
    // focus.
    if (isDeleting || shown.current === charts) return;
    shown.current = charts;
    const { activeElement } = document;
    // The focus falls back to the body when the focused element is removed. If it is on any other
    // element that isn't disabled, it stays there.
    if (activeElement !== document.body && !activeElement?.matches(':disabled')) return;
    const find = (selector: string) => [
      ...(root.current?.querySelectorAll<HTMLElement>(selector) ?? []),
    ];
    // Focuses the last enabled button of the controls, an arrow button if possible.
    const next = find('.c-manage-charts__controls button:enabled').at(-1);
    // With no enabled button in the controls, as when nothing is selected, the first enabled one
    // in the panel's body gets the focus.
    (next ?? find('button:enabled')[0])?.focus();
  }, [root, charts, isDeleting]);
}

/**
 * Stands outside the component, so that all it depends on comes in as arguments, which are also
 * the dependencies of the `useMemo`.
 */
const buildColumns = (
  { onOpen, onDisplayChange }: RowHandlers,
  isFull: boolean,
  trackingId?: string,
): TableColumn<ManagedChart>[] => [
  {
    name: 'name',
    label: localize('core.name'),
    cellRender: ({ data: { id, title, icon, ariaLabel, isLocked, note } }) => (
      <div className="c-manage-charts__name">
        <IconButton
          iconName={icon}
          title={title}
          ariaLabel={ariaLabel}
          modifiers="m-left-offset"
          isDisabled={isLocked}
          trackingId={trackingId}
          onClick={() => onOpen(id)}
        >
          {title}
        </IconButton>
        {note}
      </div>
    ),
  },
  {
    name: 'display',
    label: localize('core.display'),
    isWidthByContent: true,
    // Only switching on is blocked by a full view. A shown chart can still be hidden, which makes
    // room for another.
    cellRender: ({ data: { id, title, isShown } }) => (
      <Toggle2
        size="small"
        title={localize('reports.showChart', [title])}
        checked={isShown}
        disabled={isFull && !isShown}
        onChange={(isOn) => onDisplayChange(id, isOn)}
      />
    ),
  },
];
