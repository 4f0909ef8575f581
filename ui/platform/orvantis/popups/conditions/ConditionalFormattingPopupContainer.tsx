/*
 * Edits a copy of the table's formatting rules and writes it back only when the user applies it.
 * The rules are read into rows on opening; adding, removing, moving or changing one replaces the
 * row array, and the popup's buttons and closing logic learn from that whether something changed.
 * Applying turns the rows back into conditions and replaces the table's whole list. Actions that
 * would lose the keyboard focus first note where it should go, and a layout effect moves it there
 * after the next render.
 */
import { localize } from '@tovu/i18n';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { POPUP_WIDTH, PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import type { TableApi } from '../../contract/TableApi';
import { ConditionValue } from './ConditionValue';
import { listConditionMetrics } from './conditionMetrics';
import {
  type ConditionRow,
  createConditionRow,
  moveRow,
  toConditionRow,
  toPivotCondition,
} from './conditionRows';
import './ConditionalFormatting.css';
import './texts';

export interface ConditionalFormattingProps {
  tableApi: TableApi;
}

/** The rules by which cells of the table are coloured. */
export function ConditionalFormattingPopupContainer({
  tableApi,
  ...popupProps
}: ConditionalFormattingProps & EditedPopupProps) {
  // The rows as they were on opening. Each gets its key from nextItemId here, so the conversion
  // must not run again on a rerender: new keys would remount the rows and make the list look
  // changed.
  const [opened] = useState(() => tableApi.getAllConditions().map(toConditionRow));
  const [rows, setRows] = useState<readonly ConditionRow[]>(opened);
  // Read once, so the metric that a rule had on opening stays selectable after the user has chosen
  // another one for it.
  const [metrics] = useState(() => listConditionMetrics(tableApi));
  // Compares the arrays by identity, so every edit has to create a new array. Editing a value and
  // then typing the old one again still counts as a change.
  const isChanged = rows !== opened;
  const popup = useEditedPopup(popupProps, isChanged);
  const { list, empty, focusRow } = useRowFocus();

  const add = () => {
    const row = createConditionRow();
    setRows([...rows, row]);
    focusRow(row, 'select');
  };
  const remove = (index: number) => {
    const left = rows.toSpliced(index, 1);
    setRows(left);
    // The rule that moves up into the gap gets the focus, or the new last one. Deleting index 2 of
    // three rules gives min(2, 1) = 1. With no rule left the index is -1, the row is undefined,
    // and the focus goes to the add button.
    focusRow(left[Math.min(index, left.length - 1)], 'menu');
  };
  const move = (index: number, step: -1 | 1) => {
    // Taken before the exchange, because afterwards this index holds the neighbour.
    const row = rows[index];
    setRows(moveRow(rows, index, step));
    focusRow(row, 'menu');
  };
  const apply = () =>
    popup.apply(() => {
      // Without an edit the table is left alone and not refreshed.
      if (!isChanged) return;
      // The table gets the full list again, in the order of the rows, because the order decides
      // which of several matching rules applies.
      tableApi.removeAllConditions();
      for (const row of rows) tableApi.addCondition(toPivotCondition(row));
      tableApi.refresh();
    });

  const addButton = (
    <StyledButton
      label={localize('reports.addCondition')}
      trackingId="explorer-conditional-formatting-add-condition"
      onClick={add}
    />
  );
  return (
    <PopupWrapper width={POPUP_WIDTH.WIDE} onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.conditionalFormatting')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        {rows.length > 0 ? (
          <ol ref={list} className="c-conditions">
            {rows.map((row, index) => (
              <ConditionValue
                key={row.key}
                row={row}
                metrics={metrics}
                index={index}
                isLast={index === rows.length - 1}
                onChange={(changed) => setRows(rows.with(index, changed))}
                onMove={(step) => move(index, step)}
                onDelete={() => remove(index)}
              />
            ))}
          </ol>
        ) : (
          <div ref={empty} className="c-conditions-empty">
            <InlineMessages>
              <InlineMessages.Info>
                {localize('insights_explorer.toolbar.no_active_conditions')}
              </InlineMessages.Info>
            </InlineMessages>
            {addButton}
          </div>
        )}
        {rows.length > 1 && (
          <p className="c-conditions-hint">{localize('insights_explorer.conditions.lastWins')}</p>
        )}
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        {rows.length > 0 && addButton}
        <EditedPopupButtons
          popup={popup}
          cancelTrackingId="explorer-conditional-formatting-cancel"
          applyTrackingId="explorer-conditional-formatting-apply"
          onApply={apply}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/** Focuses a rule that was moved or added. If no rule is left, focuses the button that adds one. */
function useRowFocus() {
  const list = useRef<HTMLOListElement>(null);
  const empty = useRef<HTMLDivElement>(null);
  // A ref, so that noting a request causes no render of its own. The state change made along with
  // it brings the render that fulfils it.
  const wanted = useRef<{ key?: number; control: 'menu' | 'select' }>(undefined);
  // Has no dependency list because the row to focus may appear in any render. It runs once the DOM
  // is updated, when a new or moved row is in its place.
  useLayoutEffect(() => {
    if (!wanted.current) return;
    const { key, control } = wanted.current;
    // Cleared at once, so that later renders, such as those while typing, don't pull the focus
    // back.
    wanted.current = undefined;
    const row = list.current?.querySelector(`[data-condition="${key}"]`);
    const selector = control === 'menu' ? '[data-condition-menu] button' : 'select';
    const button = empty.current?.querySelector<HTMLElement>('button');
    // The button exists only in the empty state, as the ref is null while the list is shown.
    (row?.querySelector<HTMLElement>(selector) ?? button)?.focus();
    row?.scrollIntoView({ block: 'nearest' });
  });
  return {
    list,
    empty,
    focusRow(row: ConditionRow | undefined, control: 'menu' | 'select') {
      wanted.current = { key: row?.key, control };
    },
  };
}
