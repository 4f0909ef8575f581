import { localize } from '@tovu/i18n';
import type { Settings, SettingsOption, SettingsRow } from '../settingsFields';
import { listOptions, readLists, readSetting } from '../settingsValues';
import { nameByRow } from './fields';
import '../texts';

const CUSTOM_COUNTERS = '1';
const COUNTER_LIST = '2';

interface CounterKeys {
  modeKey: string;
  /** The parameter for the selected counters, such as "Overtime", or for a list of counters. */
  idsKey: string;
  modes: readonly SettingsOption[];
  /** The name under which the service sends the lists of counters. A counter adds up hours or amounts. */
  lists: string;
  /** The title of the form's section, such as "Page totals", if several sections have these fields. */
  place?: string;
}

/** Fields that select counters, such as "Overtime": first the mode, then single counters or a list. */
export function listCounterRows(
  settings: Settings,
  { modeKey, idsKey, modes, lists, place = '' }: CounterKeys,
): SettingsRow[] {
  const mode = readSetting(settings, modeKey);
  const label = localize('reports.includeCounters');
  const rows: SettingsRow[] = [
    {
      kind: 'choice',
      key: modeKey,
      emptiedKey: idsKey,
      options: modes,
      label,
      ariaLabel: nameByRow(label, place),
    },
  ];
  if (mode === CUSTOM_COUNTERS) {
    rows.push({
      kind: 'ids',
      key: idsKey,
      separator: '|',
      label: nameByRow(localize('core.counters'), place),
      options: listOptions(settings, 'custom_counters', 'id'),
    });
  }
  if (mode === COUNTER_LIST) {
    const title = localize('reports.countersLists');
    rows.push({
      kind: 'list',
      key: idsKey,
      label: title,
      ariaLabel: nameByRow(title, place),
      lists: readLists(settings, lists),
    });
  }
  return rows;
}
