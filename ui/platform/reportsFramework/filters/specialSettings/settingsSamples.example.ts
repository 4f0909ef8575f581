/*
 * Provides sample parameters and options for each type of additional settings, for use without the
 * service. Small helpers build the option lists, and the stored parameters refer to entries of
 * these lists by index or id. The tests take their options from here, so a changed list can change
 * the counts they expect.
 */
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { AdditionalSettingsType } from './settingsTypes';

/**
 * `Required` makes both parts mandatory, so users of a sample can read its `options` without
 * checking that they exist.
 */
type Sample = Required<Pick<ReportSelector, 'parameters' | 'options'>>;

/**
 * Numbers the entries from 0, as texts: two managers get "0" and "1", so `b_TerminatedByManager_1`
 * refers to "Manager 2". In `group_by_cc`, the leading "Nothing" shifts the levels by one: "0" is
 * no grouping and "1" is "Location", whereas "0" in `cost_centers` is already "Location".
 */
const byIndex = (...names: string[]) =>
  names.map((display_name, index) => ({ index: String(index), display_name }));
/**
 * Numbers the entries from 1, as numbers, while parameters store ids as texts. `readEntries` and
 * `readLists` pass ids through `readText` before they are compared with stored values.
 */
const byId = (...names: string[]) =>
  names.map((display_name, index) => ({ id: index + 1, display_name }));
/**
 * Gives each list a different number of items, derived from its id: "Paid work" has 3 and
 * "Training" has 6.
 */
const lists = (...names: string[]) =>
  byId(...names).map((list) => ({ ...list, count: list.id * 3 }));

/**
 * Shared by two samples. The stored "3|1" in `WorkedHoursSettings_CustomIds` therefore means
 * "Night shift" and then "Regular".
 */
const COUNTERS = byId('Regular', 'Overtime', 'Night shift');
/**
 * The position is the level's index, so `ShowCC1` selects "Department". The input worksheet adds
 * index "10" by hand, because its form turns that one into `ShowAllCC`.
 */
const LEVELS = ['Location', 'Department', 'Project & grant'];

/** Additional settings of reports in the service's format. Some ids are numbers, others texts. */
export const settingsSamples: Record<AdditionalSettingsType, Sample> = {
  TurnoverStatisticsSettings: {
    parameters: {
      f_CostCenter1: '100',
      name_CostCenter1: 'Hamburg',
      b_TerminatedByGender: '1',
      b_TerminatedByManager_1: '1',
    },
    options: {
      cost_centers: LEVELS.map((display_name, index) => ({ index, display_name })),
      managers: byIndex('Manager 1', 'Manager 2'),
    },
  },
  PayrollInputWorksheet: {
    parameters: { PrintCoverSheet: '1', ShowCC1: '1', ShowBlankRows: '1', NumBlankRows: '5' },
    options: {
      cost_centers: [...byIndex(...LEVELS), { index: '10', display_name: 'All cost centers' }],
      misc: [{ field: 'ShowRates', display_name: 'Show rates' }],
      ssn_format: byIndex('Hidden', 'Last four digits', 'In full'),
    },
  },
  AnnualisedHoursSettings: {
    parameters: {
      TargetHoursSource: 'COUNTER',
      TargetHoursCounter: '1',
      Counter2: '3',
      WorkedHoursSettings_Mode: '1',
      WorkedHoursSettings_CustomIds: '3|1',
      PlannedHoursSource: '1',
      PlannedHoursOrder: '3,1',
      PlannedAbsenceSource: 'LIST',
      PlannedAbsenceList: '2',
    },
    options: {
      custom_counters: COUNTERS,
      worked_hours_settings_mode: byId('CUSTOM COUNTERS', 'LIST OF COUNTERS'),
      worked_hours_lists: lists('Paid work', 'Training'),
      planned_hours_source: byId('Schedules', 'Forecast', 'Time off').map((source) => ({
        ...source,
        id: String(source.id),
      })),
      planned_absence_lists: lists('Holidays', 'Sickness'),
    },
  },
  PayrollRegister: {
    parameters: { GroupBy: '0', ShowCC1: '1', ShowFinalizedOnly: '1' },
    options: {
      group_by_cc: byIndex('Nothing', ...LEVELS),
      cost_centers: byIndex(...LEVELS),
      misc: [{ field: 'IncludeERTaxes', display_name: 'Include employer taxes' }],
      ssn_format: byIndex('Hidden', 'Last four digits', 'In full'),
    },
  },
  Account_CC_PayStatement: {
    parameters: {
      ViewType: 'CostCenter',
      IncludeERTaxes: '1',
      FontSize: '5.5',
      SSNFormat: '1',
      GroupByCostCenter0: '1',
      CCTreePriority0: '2',
      CCTreePriority1: '-1',
      DataTotalHeaderLeft: '{Employee.LastName}, {CC.Name}',
      GroupTotalHeaderLeft: '007',
    },
    options: {
      show_list: byIndex('Nothing', 'Totals', 'All amounts'),
      group_by: [
        { index: 'Account', display_name: 'Account' },
        { index: 'CostCenter', display_name: 'Cost center' },
      ],
      cost_centers: LEVELS.map((display_name, index) => ({
        index,
        name: `GroupByCostCenter${index}`,
        display_name,
      })),
      ssn_format: byIndex('Hidden', 'Last four digits', 'In full'),
    },
  },
  DetailedHoursSettings: {
    parameters: {
      ExtraPay: '1',
      Schedules: '1',
      weeklyOverviewCostCenter0: '1',
      EmplTotals: '1',
      EmplTotalsCounters: '1',
      EmplTotalsCounters_Mode: '2',
      EmplTotalsCounters_CustomIds: '1',
    },
    options: {
      cost_centers_list: LEVELS.map((display_name, index) => ({
        index,
        name: `costCenterNamePlaceHolder${index}`,
        display_name,
      })),
      misc_items: [{ show_counters: true, cc_supported_levels_count: 3 }],
      counter_settings_mode: byId('Chosen counters', 'List of counters'),
      custom_counters: COUNTERS,
      list_counters: lists('Paid work', 'Training'),
    },
  },
};
