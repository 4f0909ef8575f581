import type {
  ReportSelector,
  StoredSelector,
} from '../../../../ui/platform/services/reports/reportViewRecords';
import { costCenterTrees } from '../../data/costCenters';
import { text } from '../../data/languages';
import type { listWorkplaces } from '../../data/workplaces';
import type { ReportRun } from '../engine/reportTypes';

const NAME = 'Settings';

type Flags = Record<string, string>;

/** Creates the parameter field of reports that have a whole form of settings above their rows. */
export const createSettingsSelector = (
  { language }: ReportRun,
  type: string,
  options: Record<string, readonly object[]>,
): ReportSelector => ({
  name: NAME,
  type,
  is_visible: true,
  parameters: {},
  options,
  label: text('Settings', 'Einstellungen', 'Paramètres')[language],
});

/** The settings of a report's form, as a view stores them. */
export const storeSettings = (type: string, parameters: Flags): StoredSelector => ({
  name: NAME,
  type,
  parameters,
});

/** The settings that the user has chosen, or else the report's own ones. */
export function readSettings({ chosen }: ReportRun, standard: Flags) {
  const settings = chosen[NAME] ?? standard;
  const read = (key: string) => String(settings[key] ?? '');
  return { read, isOn: (key: string) => read(key) === '1' };
}

export type ChosenSettings = ReturnType<typeof readSettings>;

/** The trees in which each employee belongs to a cost center. */
const LEVELS = costCenterTrees.slice(0, 3);

export const COST_CENTER_LEVELS = LEVELS.map((tree, index) => ({
  index,
  get display_name() {
    return tree.name;
  },
}));

/** Joins the names of an employee's cost centers. `isWanted` chooses their trees by index. */
export const describeCostCenters = (
  workplaces: ReturnType<typeof listWorkplaces>,
  isWanted: (level: number) => boolean,
) =>
  workplaces
    .flatMap((place, level) => (isWanted(level) ? (place?.display_name ?? []) : []))
    .join(' / ');
