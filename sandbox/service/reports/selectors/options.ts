import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { type Text, text } from '../../data/languages';
import type { ReportRun } from '../engine/reportTypes';

const NAME = 'Options';

/** Switches above a report, by their ids. A single switch is also shown in the report's header. */
export const createSwitches = (
  { language }: ReportRun,
  switches: Record<string, Text>,
): ReportSelector => ({
  name: NAME,
  type: 'CheckedOptions',
  is_visible: true,
  parameters: {},
  label: text('Options', 'Optionen', 'Options')[language],
  options: {
    items: Object.entries(switches).map(([id, label]) => ({
      id,
      label: label[language],
      type: 'TOGGLE',
    })),
  },
});

/** A switch that is on, as a view stores it. */
export const createSwitchedOn = (id: string) => ({ name: NAME, parameters: { [id]: '1' } });

export const isSwitchedOn = ({ chosen }: ReportRun, id: string) =>
  String(chosen[NAME]?.[id]) === '1';
