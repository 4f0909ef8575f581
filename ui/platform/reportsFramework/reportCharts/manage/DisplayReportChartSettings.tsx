/*
 * Shows a side panel that lists a report's charts and lets the user add, open, show, hide, move
 * and delete them. The component keeps no state of its own: the charts, the selection and the
 * popup's state come in as props, and each action goes out through a callback. The selection
 * decides which of the buttons below the table are enabled, and the number of shown charts decides
 * which toggles are. Closing goes through the popup, which can ask first, while saving is left to
 * the caller.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { ALL_CHART_TYPE_CONFIGS } from '../../../charts/chartTypeCatalog';
import { IconButton } from '../../../components/buttons/IconButton';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import type { InlineMessageItem } from '../../../components/messages/messageKinds';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { SidePanel } from '../../../components/popups/SidePanel';
import type { useEditedPopup } from '../../../components/popups/useEditedPopup';
import { Toggle2 } from '../../../components/selection/Toggle2';
import { Table } from '../../../components/table/Table';
import type { TableColumn } from '../../../components/table/TableColumn';
import { isShown } from '../area/ReportChartLayoutService';
import { isSystemDefinedChart } from '../model/chartConstants';
import type { ReportChartSetting } from '../model/chartRecords';
import { SystemDefinedChartTooltip } from '../SystemDefinedChartTooltip';
import {
  canMoveSelectionDown,
  canMoveSelectionUp,
  isChartSelected,
} from './chartSettingsListUtils';
import './DisplayReportChartSettings.css';
import './texts';

type ChartId = ReportChartSetting['id'];

/**
 * The callbacks that the table's cells need. They are separate from the other props so that the
 * columns depend on nothing else the caller passes in, apart from the limit.
 */
interface RowHandlers {
  onOpen: (id: ChartId) => void;
  onDisplayChange: (id: ChartId, isShown: boolean) => void;
}

interface ManageChartsViewProps extends RowHandlers {
  charts: readonly ReportChartSetting[];
  selectedIds: readonly ChartId[];
  popup: ReturnType<typeof useEditedPopup>;
  isDeleting: boolean;
  /**
   * Limits the charts that are shown, not those in the list. With Infinity there is no limit, and
   * the panel leaves out the message about it.
   */
  maxChartsPerReport: number;
  message?: InlineMessageItem;
  onSelect: (ids: ChartId[]) => void;
  /**
   * With -1 the selected charts move up, with 1 they move down.
   */
  onMove: (by: 1 | -1) => void;
  onDelete: () => void;
  onAdd: () => void;
  onSave: () => void;
}

export function DisplayReportChartSettings({
  charts,
  selectedIds,
  popup,
  isDeleting,
  maxChartsPerReport,
  message,
  ...on
}: ManageChartsViewProps) {
  // These two are taken out of "on" because that object is new on each render. As a dependency of
  // useMemo, it would cause the columns to be rebuilt every time.
  const { onOpen, onDisplayChange } = on;
  // Hidden charts don't count, so the list may be longer than the limit.
  const isFull = charts.filter(isShown).length >= maxChartsPerReport;
  // This saves work only if the caller passes the same two functions from render to render.
  const columns = useMemo(
    () => buildColumns({ onOpen, onDisplayChange }, isFull),
    [onOpen, onDisplayChange, isFull],
  );
  // Starts from the charts, so a selected id that no longer has a chart can't enable the delete
  // button.
  const selected = charts.filter((chart) => isChartSelected(chart, selectedIds));
  const toButton = (key: string, isAllowed: boolean, onClick: () => void) => ({
    ...{ ariaLabel: localize(key), title: localize(key), isDisabled: !isAllowed, onClick },
  });
  // The body is inert during a deletion or a save, so the list can't be edited meanwhile. The
  // footer lies outside it, which is why saving is disabled separately during a deletion. The
  // delete button checks the length too, since every() is true for an empty selection. A single
  // selected chart that may not be deleted disables the button for the whole selection.
  return (
    <SidePanel isDynamicFooterSupported={false}>
      <SidePanel.Header title={localize('reports.manageCharts')} onClose={popup.askToClose} />
      <SidePanel.Body>
        <div className="c-manage-charts" inert={isDeleting || popup.isApplying}>
          <EditedPopupReasons popup={popup} />
          <InlineMessages>
            {Number.isFinite(maxChartsPerReport) && (
              <InlineMessages.StaticInfo>
                {localize('reports.maxChartsOnReport', [maxChartsPerReport])}
              </InlineMessages.StaticInfo>
            )}
            {message && <InlineMessages.Messages messages={[message]} />}
          </InlineMessages>
          <IconButton iconName="icon-plus" modifiers="m-left-offset" onClick={on.onAdd}>
            {localize('core.addNew')}
          </IconButton>
          <Table
            rowKey="id"
            {...{ columns, data: charts }}
            isSelectableRows
            isHeaderFixed
            selectedRows={selectedIds}
            onRowSelectionChange={(ids) => on.onSelect(ids as ChartId[])}
          />
          <div className="c-manage-charts__controls">
            <IconButton
              {...toButton(
                'reports.delete',
                selected.length > 0 && selected.every(mayAskToDelete),
                on.onDelete,
              )}
              iconName="icon-delete"
              trackingId="a2ac48ec-9d89-4467-9859-a0688829f510"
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
          isApplyDisabled={isDeleting}
          cancelTrackingId="323cc77f-6a81-44f9-bfb6-0c295c930812"
          applyTrackingId="98876363-fc08-4275-a195-d055741b42c8"
          onApply={on.onSave}
        />
      </SidePanel.Footer>
    </SidePanel>
  );
}

/** Of a system chart, the service says itself that it has to stay. */
const mayAskToDelete = ({ id, system, _links }: ReportChartSetting) =>
  !isSystemDefinedChart(id) && Boolean(system || _links?.delete);

/**
 * A function and not a constant, so that the texts are looked up when the columns are built rather
 * than when the module loads, and the toggles follow isFull.
 */
const buildColumns = (
  { onOpen, onDisplayChange }: RowHandlers,
  isFull: boolean,
): TableColumn<ReportChartSetting>[] => [
  {
    name: 'name',
    label: localize('core.name'),
    // The name of a system-defined chart can't be clicked. Its tooltip offers to save a copy
    // instead and calls the same onOpen, which therefore receives ids of both kinds. Other charts
    // open only if the service has sent an update link. A chart type without a configuration
    // simply has no icon.
    cellRender({ data: { id, chart_title, chart_type, _links } }) {
      const isSystemDefined = isSystemDefinedChart(id);
      return (
        <div className="c-manage-charts__name">
          <IconButton
            iconName={ALL_CHART_TYPE_CONFIGS.find((config) => config.id === chart_type)?.icon}
            title={chart_title}
            modifiers="m-left-offset"
            isDisabled={isSystemDefined || !_links?.update}
            trackingId="9cff2f6f-af68-4404-aa71-c5550ed29dbf"
            onClick={() => onOpen(id)}
          >
            {chart_title}
          </IconButton>
          {isSystemDefined && <SystemDefinedChartTooltip onSaveCopy={() => onOpen(id)} />}
        </div>
      );
    },
  },
  {
    name: 'display',
    label: localize('core.display'),
    isWidthByContent: true,
    // At the limit, only the toggles of hidden charts are disabled. With a limit of 3 and 3 charts
    // shown, a fourth can't be switched on until one of the three is switched off, which stays
    // possible.
    cellRender: ({ data: chart }) => (
      <Toggle2
        size="small"
        title={localize('reports.showChart', [chart.chart_title])}
        checked={isShown(chart)}
        disabled={isFull && !isShown(chart)}
        onChange={(isOn) => onDisplayChange(chart.id, isOn)}
      />
    ),
  },
];
