/*
 * Defines the settings of the payroll register: their standard values, the choices that users see,
 * and the reader that turns stored text into values and functions for the report. The choices and
 * the reader must agree on the same numbers, because a setting is saved as the index of a choice.
 * Cost center levels appear with two numberings, one of them shifted by one.
 */
import { text } from '../../data/languages';
import type { WorkedDay } from '../detailedHours/workedDays';
import type { ReportRun } from '../engine/reportTypes';
import {
  COST_CENTER_LEVELS,
  createSettingsSelector,
  describeCostCenters,
  readSettings,
  storeSettings,
} from '../selectors/settings';

const TYPE = 'PayrollRegister';
/**
 * Read as indexes of the choices below: rows of people, the cost center of level 0, and the last
 * four digits of the tax number.
 */
const STANDARD = { GroupBy: '0', ShowCC0: '1', SSNFormat: '1' };
const ALL = '10';

export const STORED_REGISTER_SETTINGS = storeSettings(TYPE, STANDARD);

export const createRegisterSettings = (run: ReportRun) => {
  const toEntries = (...names: Record<typeof run.language, string>[]) =>
    names.map((name, index) => ({ index: String(index), display_name: name[run.language] }));
  const levels = COST_CENTER_LEVELS.map(({ index, display_name }) => ({
    index: String(index),
    display_name,
  }));
  // Grouping has people at 0, so the levels move up by one: level 0 is stored as '1'.
  // readRegisterSettings subtracts the one again. This relies on each level standing in
  // COST_CENTER_LEVELS at the place that its index names.
  return createSettingsSelector(run, TYPE, {
    group_by_cc: [
      ...toEntries(text('People', 'Personen', 'Personnes')),
      ...levels.map((level, index) => ({ ...level, index: String(index + 1) })),
    ],
    cost_centers: [
      ...levels,
      { index: ALL, display_name: text('All', 'Alle', 'Tous')[run.language] },
    ],
    ssn_format: toEntries(
      text('Hidden', 'Verborgen', 'Masqué'),
      text('The last four digits', 'Die letzten vier Ziffern', 'Les quatre derniers chiffres'),
      text('In full', 'Vollständig', 'En entier'),
    ),
    misc: [
      {
        field: 'IncludeERTaxes',
        display_name: text(
          'With the employer’s taxes',
          'Mit den Steuern des Arbeitgebers',
          'Avec les impôts de l’employeur',
        )[run.language],
      },
      {
        field: 'ShowFinalizedOnly',
        display_name: text(
          'Only finalized payrolls',
          'Nur abgeschlossene Abrechnungen',
          'Seulement les paies clôturées',
        )[run.language],
      },
    ],
  });
};

export function readRegisterSettings(run: ReportRun) {
  const { read, isOn } = readSettings(run, STANDARD);
  // Text that isn't a number gives NaN, which becomes 0 and so means people.
  const groupBy = Number(read('GroupBy')) || 0;
  return {
    hasEmployerTaxes: isOn('IncludeERTaxes'),
    isFinalizedOnly: isOn('ShowFinalizedOnly'),
    /** The index of the cost center tree by which payslips are added up, if the user has chosen one. */
    summedLevel: groupBy > 0 ? groupBy - 1 : undefined,
    // With summed rows, just the level of the sum is described, since the other cost centers come
    // from the first payslip and needn't hold for the group.
    describeCostCenters: ({ workplaces }: Pick<WorkedDay, 'workplaces'>) =>
      describeCostCenters(workplaces, (level) =>
        groupBy > 0 ? level === groupBy - 1 : isOn('ShowAllCC') || isOn(`ShowCC${level}`),
      ),
    showTaxNumber: (account_id: number) => showTaxNumber(account_id, read('SSNFormat')),
  };
}

/** Tax numbers that belong to nobody, since they begin with 9. */
function showTaxNumber(account_id: number, format: string) {
  // Derived from the account id, so a person has the same number in each run. For 12, 95028 leaves
  // 5028; for 24, 190056 leaves 56, which is padded to 0056.
  const last = String((account_id * 7919) % 10_000).padStart(4, '0');
  if (format === '1') return `•••-••-${last}`;
  // The remainders plus 10 have two digits each, which keeps the shape of the number: 12 gives
  // 922-22-5028. Formats other than '1' and '2' show nothing.
  return format === '2' ? `9${(account_id % 90) + 10}-${(account_id % 80) + 10}-${last}` : null;
}
