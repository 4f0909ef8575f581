import { localize } from '@tovu/i18n';
import { buildPageBreakOptions } from '../export/exportConstants';
import './texts';

/** How deep a report can be grouped. */
const MOST_GROUPS = 4;

/** Whether the page stands upright. */
export const listLandscapeSettings = () => [
  { label: localize('reports.landscape'), value: false },
  { label: localize('reports.portrait'), value: true },
];

const toOption = (size: number) => ({ label: String(size), value: size });

/** In points. */
export const FONT_SIZE_OPTIONS = [4, 5, 5.5, 6, 6.5, 7, 7.5, 8, 9].map(toOption);
/** For reports that allow it. */
export const EXTENDED_FONT_SIZE_OPTIONS = [...FONT_SIZE_OPTIONS, toOption(10)];

export const listPageBreakOptions = () => buildPageBreakOptions(MOST_GROUPS);
