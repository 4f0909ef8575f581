/*
 * Describes the settings form for turnover statistics: cost centers, reasons for termination and
 * the date from which service is calculated. The first two sections build their fields from the
 * report's options and derive their counts from the keys of those same fields, so rows and counts
 * can't drift apart. The last section has fixed choices and needs no options.
 */
import { localize } from '@tovu/i18n';
import { readNumber } from '../../../selectors/parameterValues';
import type { FieldOf, Settings, SettingsFormDescription } from '../settingsFields';
import { countSet, readEntries } from '../settingsValues';
import { createFlags } from './fields';
import '../texts';

/** A field for each cost center tree. Trees are numbered from 0, but their parameters from 1. */
const listCostCenters = (settings: Settings): FieldOf<'costCenter'>[] =>
  readEntries(settings, 'cost_centers').map(({ index, label }) => {
    // Index "0" gives `f_CostCenter1` and `name_CostCenter1`, while the field's `index` stays 0.
    // Without `Number`, "0" + 1 would be the text "01".
    const number = Number(index) + 1;
    return {
      kind: 'costCenter',
      index: Number(index),
      label,
      key: `f_CostCenter${number}`,
      nameKey: `name_CostCenter${number}`,
    };
  });

/**
 * The array's order is the order of the checkboxes. Unlike cost centers, managers keep their index
 * in the key: index "1" gives `b_TerminatedByManager_1`.
 */
const listReasons = (settings: Settings): FieldOf<'flag'>[] => [
  ...createFlags({
    b_TerminatedByTerminationReasons: 'reports.terminatedByReasons',
    b_TerminatedByGender: 'reports.terminatedByGender',
  }),
  ...readEntries(settings, 'managers').map(
    ({ index, label }): FieldOf<'flag'> => ({
      kind: 'flag',
      key: `b_TerminatedByManager_${index}`,
      label: localize('reports.terminatedBy', [label]),
    }),
  ),
  ...createFlags({
    b_TerminatedByJob: 'reports.terminatedByJob',
    b_TerminatedByEEO: 'reports.terminatedByEEO',
    b_TerminatedByWorkerType: 'reports.terminatedByWorkerType',
  }),
];

/** Settings for statistics about employees who have left. */
export const turnoverForm: SettingsFormDescription = {
  name: 'TurnoverStatisticsContainer',
  sections: [
    {
      titleKey: 'reports.costCenters',
      // Only `key` is counted, not `nameKey`, so a cost center stored with its name counts once.
      count: (settings) =>
        countSet(
          settings,
          listCostCenters(settings).map(({ key }) => key),
        ),
      listRows: listCostCenters,
    },
    {
      titleKey: 'reports.termination',
      count: (settings) =>
        countSet(
          settings,
          listReasons(settings).map(({ key }) => key),
        ),
      listRows: listReasons,
    },
    {
      titleKey: 'reports.serviceLength',
      // A missing value becomes 0, and the comparison becomes 0 or 1: "3" counts as one active
      // setting, not as three.
      count: ({ parameters }) => Number((readNumber(parameters.ServiceLength) ?? 0) > 0),
      listRows: () => [
        {
          kind: 'choice',
          key: 'ServiceLength',
          label: localize('reports.serviceLengthCalcBy'),
          options: [
            { value: '1', label: localize('reports.originalHireDate') },
            { value: '2', label: localize('employee.seniorityDate') },
            { value: '3', label: localize('reports.lastHireDate') },
          ],
        },
      ],
    },
  ],
};
