import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { type Text, text } from '../../data/languages';
import type { ReportRun } from '../engine/reportTypes';

const NAME = 'Options';

/** Switches by their ids; a single one stands in the report's head, too. */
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

/** As a view stores it. */
export const createSwitchedOn = (id: string) => ({ name: NAME, parameters: { [id]: '1' } });

export const isSwitchedOn = ({ chosen }: ReportRun, id: string) =>
  String(chosen[NAME]?.[id]) === '1';
