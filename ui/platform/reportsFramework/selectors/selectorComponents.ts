import type { ComponentType } from 'react';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { createLoadedEditor } from './editors/createLoadedEditor';
import { createPill } from './pills/createPill';
import type { PillProps, SelectorProps } from './SelectorProps';
import { SelectorsRules } from './SelectorsRules';
import { selectorsMap } from './selectorsMap';

const editors = new Map<string, ComponentType<SelectorProps>>();
const pills = new Map<string, ComponentType<PillProps>>();

/** The field for a type of report parameter. Always the same component, so that it stays mounted. */
export function getSelectorComponent({ type }: Pick<ReportSelector, 'type'>) {
  if (!SelectorsRules.isRenderedByTable(type)) return undefined;
  const config = selectorsMap.get(type);
  if (!config) {
    console.error(`Unable to find selector component for type ${type}`);
    return undefined;
  }
  return getOrMake(editors, type, () => createLoadedEditor(config));
}

/** A parameter's pill above the report, if it has one now. Types without any add errors to `messages`. */
export function getPillComponent(selector: ReportSelector, messages?: string[]) {
  const { type } = selector;
  if (!SelectorsRules.isPillWanted(selector)) return undefined;
  const row = selectorsMap.get(type)?.pill;
  if (!row) {
    const message = `Unable to find pill component for type ${type}`;
    if (messages) messages.push(message);
    else console.error(message);
    return undefined;
  }
  return getOrMake(pills, type, () => createPill(type, row));
}

function getOrMake<Made>(made: Map<string, Made>, type: string, make: () => Made): Made {
  const known = made.get(type);
  if (known) return known;
  const component = make();
  made.set(type, component);
  return component;
}
