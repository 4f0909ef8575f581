/*
 * Draws buttons that open the popups of a report for column settings, sorting, grouping and
 * debugging, with sample columns in place of a loaded report. `ColumnSettings` and `Order` keep
 * the choices in React state and give each popup the current value and a way to change it. A
 * popup's element is created on click, so the next one opened starts from what the last one
 * applied. Forms for extra settings come by an event, which `bringForms` answers.
 */
import { Event, emitter } from '@tovu/runtime';
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { SidePanelService } from '../../components/popups/SidePanelService';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import type { AskRequest } from '../../runtime/events/ask';
import type { ReportGroup } from '../../services/reports/reportViewRecords';
import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import { ChosenColumnSettingsPopup } from '../columns/settings/ChosenColumnSettingsPopup';
import { ColumnSettingsPopupContainer } from '../columns/settings/ColumnSettingsPopupContainer';
import type { ExtraSettingsFormProps } from '../columns/settings/useExtraSettings';
import { updateColumnSettings } from '../model/changes/columnChanges';
import type { ReportState } from '../model/ReportState';
import type { ReportColumn, ReportSortItem } from '../model/reportRecords';
import { DebugInfoPopup } from './debug/DebugInfoPopup';
import { DebugSqlQueryPopup } from './debug/DebugSqlQueryPopup';
import { GroupSettingsPopupContainer } from './grouping/GroupSettingsPopupContainer';
import { SortPopupContainer } from './sorting/SortPopupContainer';

/**
 * Makes a plain text column; `more` is spread last, so it can override each default, including the
 * label.
 */
const column = (name: string, more: Partial<ReportColumn> = {}): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'string',
  format: {},
  isFixed: false,
  isVisible: true,
  sortable: true,
  groupable: true,
  ...more,
});
/**
 * Shared by 'City' and 'Country', which makes them one group named 'Place'.
 */
const place = { group_name: 'Place', group_label: 'Place' };
/**
 * The columns differ in what their settings popup has to handle: 'Job' has an extra form, the form
 * for 'Number' is refused, 'Hired on' holds dates, and 'Rate' brings a format of its own. 'Hours'
 * repeats: index 0 gives the column 'Hours_0' with the label 'Hours 1'. The order counts, since
 * `ColumnSettings` picks its buttons by position.
 */
const COLUMNS = [
  column('Name'),
  column('Job', { column_settings: { type: 'job-details' } }),
  column('Number', { column_settings: { type: 'number-details' } }),
  column('Hired on', { server_data_type: 'date', format: { format_string: 'yyyy-MM-dd' } }),
  column('Rate', { server_data_type: 'zmoney', format: { width: 900, format_string: 'gone' } }),
  column('City', place),
  column('Country', place),
  column('Hours', {
    repeatableColumns: [0, 1].map((index) =>
      column(`Hours_${index}`, {
        index,
        parentName: 'Hours',
        label: `Hours ${index + 1}`,
        groupable: false,
        server_data_type: 'time(ms)',
      }),
    ),
    groupable: false,
  }),
];

/**
 * Comparing with `true` keeps the checkbox controlled while `employer` is still undefined.
 */
const JobForm = ({ extraSettings, onExtraSettingsChange }: ExtraSettingsFormProps) => (
  <label>
    <input
      type="checkbox"
      checked={extraSettings.employer === true}
      onChange={({ target }) => onExtraSettingsChange({ employer: target.checked })}
    />{' '}
    With the employer
  </label>
);

/** Simulates the modules of a page that provide forms for a column's settings. */
function bringForms() {
  const event = Event.LoadExtReportExtraColumnSettingsForm;
  // `ColumnSettings` calls this at each drawing, and the emitter outlives the component, so a
  // listener is added only if there is none.
  if (emitter.isHeard(event)) return;
  emitter.on(event, ({ payload, resolve, reject }: AskRequest) => {
    // The answer has the shape of a loaded module, with the form as its default export. Other
    // payloads, such as 'number-details', are rejected, which shows how the popup deals with a
    // missing form.
    if (payload === 'job-details') resolve({ default: JobForm });
    else reject(new Error(`There is no form for ${payload}`));
  });
}

const show = (componentElement: ReactElement) => ViewPopupService.showPopup({ componentElement });

const Row = ({ children }: { children: ReactNode }) => (
  <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8 }}>{children}</div>
);

export function ColumnSettings() {
  const [columns, setColumns] = useState(COLUMNS);
  // Updates from the latest columns, so a popup that was opened earlier doesn't undo newer
  // changes. The cast is valid only while `updateColumnSettings` reads nothing but `columns` from
  // the state.
  const onSettingsChange: ReportApiHandlers['onColumnSettingsChange'] = (...change) =>
    setColumns((old) => updateColumnSettings({ columns: old } as ReportState, ...change).columns);
  const props = { reportId: 'PEOPLE', onSettingsChange };
  bringForms();
  // `slice(1, 5)` gives buttons to 'Job', 'Number', 'Hired on' and 'Rate'. The last button passes
  // all columns and leaves the choice to the popup.
  return (
    <Row>
      {columns.slice(1, 5).map((one) => (
        <StyledButton
          key={one.name}
          label={one.format?.label || one.label}
          onClick={() => show(<ColumnSettingsPopupContainer {...props} column={one} />)}
        />
      ))}
      <StyledButton
        label="Choose a column"
        onClick={() => show(<ChosenColumnSettingsPopup {...props} columns={columns} />)}
      />
    </Row>
  );
}

export function Order() {
  // The index 1 picks one of the repeated columns of 'Hours', the one labelled 'Hours 2'.
  const [sorting, setSorting] = useState<ReportSortItem[]>([
    { name: 'Name', isDescending: true },
    { name: 'Hours', index: 1 },
  ]);
  const [groups, setGroups] = useState<ReportGroup[]>([
    { level: 0, name: 'Place', label: 'Place', field_names: ['City', 'Country'] },
  ]);
  // The grouping popup returns columns, which are turned back into groups here. Their position
  // becomes the level, and each group takes in all columns that share its name: 'City' leads to
  // 'Place' with 'City' and 'Country', while 'Name' has no group and stands alone. 'Hours' isn't
  // offered, as it can't be grouped.
  return (
    <Row>
      <StyledButton
        label="Sort"
        onClick={() =>
          show(<SortPopupContainer columns={COLUMNS} sorting={sorting} onSortChange={setSorting} />)
        }
      />
      <StyledButton
        label="Group"
        onClick={() =>
          SidePanelService.showSidePanel({
            componentElement: (
              <GroupSettingsPopupContainer
                columns={COLUMNS.filter(({ groupable }) => groupable)}
                groups={groups}
                onReplaceGroups={(columns) =>
                  setGroups(
                    columns.map(({ name, group_name = name }, level) => ({
                      level,
                      name: group_name,
                      field_names: COLUMNS.filter(
                        (one) => (one.group_name ?? one.name) === group_name,
                      ).map((one) => one.name),
                    })),
                  )
                }
              />
            ),
          })
        }
      />
    </Row>
  );
}

/**
 * Both popups get identifiers and none of the sample columns, so changes made with the other
 * buttons don't affect them.
 */
export const Debug = () => (
  <Row>
    <StyledButton label="Information" onClick={() => show(<DebugInfoPopup reportId="PEOPLE" />)} />
    <StyledButton
      label="Queries"
      onClick={() => show(<DebugSqlQueryPopup reportId="PEOPLE" settingsId={-1} />)}
    />
  </Row>
);
