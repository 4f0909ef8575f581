import { localize } from '@tovu/i18n';
import { buildPageBreakOptions } from '../export/exportConstants';
import './texts';

/** The highest number of group levels in a report. */
const MOST_GROUPS = 4;

/** The options for the orientation of the page: `true` stands for portrait. */
export const listLandscapeSettings = () => [
  { label: localize('reports.landscape'), value: false },
  { label: localize('reports.portrait'), value: true },
];

const toOption = (size: number) => ({ label: String(size), value: size });

/** The font sizes that the user can choose for exported files, in points. */
export const FONT_SIZE_OPTIONS = [4, 5, 5.5, 6, 6.5, 7, 7.5, 8, 9].map(toOption);
/** Font sizes for reports that allow a larger font. */
export const EXTENDED_FONT_SIZE_OPTIONS = [...FONT_SIZE_OPTIONS, toOption(10)];

export const listPageBreakOptions = () => buildPageBreakOptions(MOST_GROUPS);
