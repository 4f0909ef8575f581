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

/** The parameter of a special report that stands for a whole form. */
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

/** What a view stores of them. */
export const storeSettings = (type: string, parameters: Flags): StoredSelector => ({
  name: NAME,
  type,
  parameters,
});

/** What somebody has set. A run without any follows those that the report comes with. */
export function readSettings({ chosen }: ReportRun, standard: Flags) {
  const settings = chosen[NAME] ?? standard;
  const read = (key: string) => String(settings[key] ?? '');
  return { read, isOn: (key: string) => read(key) === '1' };
}

export type ChosenSettings = ReturnType<typeof readSettings>;

/** People belong to a cost center of each of these trees. */
const LEVELS = costCenterTrees.slice(0, 3);

export const COST_CENTER_LEVELS = LEVELS.map((tree, index) => ({
  index,
  get display_name() {
    return tree.name;
  },
}));

/** Where somebody belongs, on those levels that are wanted. */
export const describeCostCenters = (
  workplaces: ReturnType<typeof listWorkplaces>,
  isWanted: (level: number) => boolean,
) =>
  workplaces
    .flatMap((place, level) => (isWanted(level) ? (place?.display_name ?? []) : []))
    .join(' / ');
