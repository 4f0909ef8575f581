/*
 * Holds a draft of one chart's settings in a side panel and hands over the changes on save.
 * startEditing turns the chart into a state, editChart makes a new state from each edit, and
 * listChartChanges derives from it what is to be saved. A save passes two checks before the update
 * runs through the popup: first for missing entries, then for filters that would be lost.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import {
  FormControl,
  type FormControlHandle,
} from '../../components/formControls/control/FormControl';
import { questionModals } from '../../components/modals/questionModals';
import { EditedPopupButtons } from '../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../components/popups/EditedPopupReasons';
import { SidePanel } from '../../components/popups/SidePanel';
import { type EditedPopupProps, useEditedPopup } from '../../components/popups/useEditedPopup';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { deepEqual } from '../../runtime/objects/objectUtils';
import type { PivotChartRecord } from '../contract/chartRecords';
import type { TableApi } from '../contract/TableApi';
import { EXPLORE_TRACKING_IDS } from '../rules/exploreConstants';
import { EditPanelView } from './EditPanelView';
import { checkChart, editChart, startEditing } from './model/editChart';
import { listChartChanges } from './model/listChartChanges';
import { listLostFilters } from './model/lostFilters';
import './texts';

export interface ChartSettingsProps {
  chart: PivotChartRecord;
  tableApi: Pick<TableApi, 'getAllMeasures' | 'getDataModel'>;
  /** Receives the chart's id and its changes. If the promise rejects, the panel shows the reason. */
  onUpdatePivotChart(changes: readonly Partial<PivotChartRecord>[]): Promise<unknown>;
}

/** All settings of a chart in the pivot explorer. The chart changes only when the user saves them. */
export function EditPanelContainer({
  chart,
  tableApi,
  onUpdatePivotChart,
  ...popupProps
}: ChartSettingsProps & EditedPopupProps) {
  // The changes found at opening are the baseline. Whatever listChartChanges already reports
  // before the first edit thus doesn't count as unsaved work.
  const [opened] = useState(() => {
    const state = startEditing(chart, tableApi);
    return { state, changes: listChartChanges(state) };
  });
  const [state, setState] = useState(opened.state);
  const changes = useMemo(() => listChartChanges(state), [state]);
  // Compared by content, so an edit that the user takes back by hand leaves nothing unsaved.
  const popup = useEditedPopup(popupProps, !deepEqual(changes, opened.changes));
  const form = useRef<FormControlHandle>(null);

  const save = async () => {
    // Both the button and the form's submit lead here, so a second call during a running save must
    // be dropped.
    if (popup.isApplying) return;
    const checked = checkChart(state);
    if (checked.errors.length) {
      // Renders at once, because focus on the next line needs the marked fields on the page. The
      // field may only appear with this state, as when a threshold lacks its value while the
      // settings tab is open.
      flushSync(() => setState(checked));
      form.current?.focus(true);
      return;
    }
    // Asks only if the slice changes, so a new title alone raises no question. After a “no”, the
    // panel stays open with the draft.
    if (changes.slice && !(await mayLoseFilters(listLostFilters(state)))) return;
    // Without changes the function yields 0 and sends nothing.
    await popup.apply(
      () => Object.keys(changes).length && onUpdatePivotChart([{ id: chart.id, ...changes }]),
    );
  };

  // The label in an error is itself a text key, so it is translated before it goes into the
  // message.
  const missing = state.errors.map(({ label }) =>
    localize('core.validationErrors.required', { fieldLabel: localize(label) }),
  );
  // Missing entries take the place of the popup's own reasons. The form is inert during a save,
  // since an edit made then wouldn't be part of the changes already sent.
  return (
    <SidePanel isDynamicFooterSupported={false}>
      <SidePanel.Header title={localize('reports.editChartSettings')} onClose={popup.askToClose} />
      <SidePanel.Body>
        <EditedPopupReasons popup={missing.length ? { reasons: missing } : popup} />
        <div inert={popup.isApplying}>
          <FormControl
            ref={form}
            className="c-edit-pivot-chart-panel"
            displayErrors={missing.length > 0}
            onSubmit={save}
          >
            <EditPanelView
              state={state}
              change={useEvent((getChanges) => setState((old) => editChart(old, getChanges(old))))}
            />
          </FormControl>
        </div>
      </SidePanel.Body>
      <SidePanel.Footer>
        <EditedPopupButtons
          popup={popup}
          applyLabel={localize('actions.save')}
          cancelTrackingId={EXPLORE_TRACKING_IDS.EDIT_PANEL.CANCEL}
          applyTrackingId={EXPLORE_TRACKING_IDS.EDIT_PANEL.SAVE}
          onApply={save}
        />
      </SidePanel.Footer>
    </SidePanel>
  );
}

/**
 * Turns the two callbacks of the question into one promise, so that save can wait for the answer.
 * With no filters to lose, it resolves to true without asking.
 */
const mayLoseFilters = (filters: readonly string[]) =>
  new Promise<boolean>((resolve) => {
    if (!filters.length) {
      resolve(true);
      return;
    }
    questionModals.confirm({
      title: localize('core.save'),
      content: localize('core.messageLoseFilters', { filters: filters.join(', ') }),
      okLabel: localize('core.yes'),
      onOk: () => resolve(true),
      // Needed as much as onOk: without it, save would wait forever after a “no”.
      onCancel: () => resolve(false),
    });
  });
