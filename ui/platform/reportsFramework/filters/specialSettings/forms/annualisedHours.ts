/*
 * Describes the form for the hours of a year: which source each type of hours comes from. The
 * sections are functions of the settings, so their rows and counts are worked out anew for the
 * current values, and a row such as the counter choice appears only while its source is selected.
 * Where a choice makes another parameter meaningless, the field names it as `emptiedKey`. Labels
 * are localized when the rows are listed, not when the module loads.
 */
import { localize } from '@tovu/i18n';
import { PAGE_LOCALE } from '../../../../core/i18n/localize';
import { capitalize } from '../../../../core/text/stringUtils';
import type { FieldOf, Settings, SettingsFormDescription, SettingsRow } from '../settingsFields';
import { listOptions, readLists, readSetting } from '../settingsValues';
import { listCounterRows } from './counters';
import '../texts';

/**
 * The count for sections that consist of one decision, whatever its value is.
 */
const one = () => 1;

/** Settings for a report about the hours of a year: the source of each type of hours. */
export const annualisedHoursForm: SettingsFormDescription = {
  name: 'AnnualizedProjectedHoursContainer',
  // Planned hours are the one part that must be filled in: an empty `PlannedHoursSource` blocks
  // Apply with this message.
  findFault: (settings) =>
    readSetting(settings, 'PlannedHoursSource') ? undefined : localize('reports.plannedHoursError'),
  cancelTrackingId: '73b7faf4-6be0-4a95-945e-7e3eb59e81c7',
  applyTrackingId: 'ebb19685-1ecc-4072-a3fe-bde789da4243',
  sections: [
    {
      titleKey: 'reports.targetHours',
      count: one,
      listRows: (settings) => [
        createRadios('TargetHoursSource', 'TargetHoursCounter', 'reports.targetHours', {
          YEARLY_CONTRACT: 'reports.yearlyContract',
          COUNTER: 'reports.counter',
        }),
        ...(readSetting(settings, 'TargetHoursSource') === 'COUNTER'
          ? [createCounterChoice(settings, 'TargetHoursCounter')]
          : []),
      ],
    },
    {
      titleKey: 'reports.counterHours',
      // Counts the section as one setting, not per counter: the result is 1 if either or both
      // counters are set, and 0 if neither is.
      count: (settings) =>
        Number(['Counter1', 'Counter2'].some((key) => readSetting(settings, key))),
      listRows: (settings) =>
        [1, 2].map((number) =>
          createCounterChoice(
            settings,
            `Counter${number}`,
            localize('time.counterNumber', { number }),
          ),
        ),
    },
    {
      titleKey: 'reports.workedHours',
      count: one,
      // Rewrites the labels of the modes in sentence case, so "ALL COUNTERS" becomes "All
      // counters". The page's locale decides how letters are lowered.
      listRows: (settings) =>
        listCounterRows(settings, {
          modeKey: 'WorkedHoursSettings_Mode',
          idsKey: 'WorkedHoursSettings_CustomIds',
          modes: listOptions(settings, 'worked_hours_settings_mode', 'id').map(
            ({ value, label }) => ({
              value,
              label: capitalize(label.toLocaleLowerCase(PAGE_LOCALE)),
            }),
          ),
          lists: 'worked_hours_lists',
        }),
    },
    {
      titleKey: 'reports.plannedHours',
      count: (settings) => Number(Boolean(readSetting(settings, 'PlannedHoursSource'))),
      // One field writes two parameters: the order of the sources, and under `tickedKey` the
      // ticked ones. With 1, 3, 2 listed and 2 ticked, they are '1,3,2' and '2'.
      listRows: (settings) => [
        {
          kind: 'order',
          key: 'PlannedHoursOrder',
          tickedKey: 'PlannedHoursSource',
          label: localize('reports.plannedHours'),
          options: listOptions(settings, 'planned_hours_source', 'id'),
        },
      ],
    },
    {
      titleKey: 'reports.plannedAbsences',
      count: one,
      // The lists only show for the source LIST. Switching to ALL empties `PlannedAbsenceList`, so
      // no hidden selection is sent.
      listRows: (settings): SettingsRow[] => [
        createRadios('PlannedAbsenceSource', 'PlannedAbsenceList', 'reports.plannedAbsences', {
          ALL: 'reports.allTimeOffEntries',
          LIST: 'reports.listTimeOffEntries',
        }),
        ...(readSetting(settings, 'PlannedAbsenceSource') === 'LIST'
          ? [
              {
                kind: 'list' as const,
                key: 'PlannedAbsenceList',
                label: localize('reports.timeOffLists'),
                lists: readLists(settings, 'planned_absence_lists'),
              },
            ]
          : []),
      ],
    },
  ],
};

/**
 * Builds radio buttons from a map of stored values to label keys; the order of the map is the
 * order on the screen. `emptiedKey` is the parameter that loses its value when another button is
 * chosen.
 */
const createRadios = (
  key: string,
  emptiedKey: string,
  labelKey: string,
  choices: Record<string, string>,
): FieldOf<'choice'> => ({
  kind: 'choice',
  isRadios: true,
  key,
  emptiedKey,
  label: localize(labelKey),
  options: Object.entries(choices).map(([value, choiceKey]) => ({
    value,
    label: localize(choiceKey),
  })),
});

/**
 * Offers the report's custom counters plus no counter at all. The default label suits a single
 * field; the numbered counters pass their own, so that their names differ.
 */
const createCounterChoice = (
  settings: Settings,
  key: string,
  label = localize('time.counter'),
): FieldOf<'choice'> => ({
  kind: 'choice',
  key,
  label,
  hasNone: true,
  options: listOptions(settings, 'custom_counters', 'id'),
});
