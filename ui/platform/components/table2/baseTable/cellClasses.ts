import type { CellModifications } from '../cellModel';

/** The CSS class for each setting of a cell's look, or for each value that the setting can have. */
type ClassTable = {
  [Field in keyof CellModifications]?:
    | string
    | { [Value in `${CellModifications[Field]}`]?: string };
};

const COMMON: ClassTable = {
  isGroup: 'm-group-bar',
  hAlign: { CENTER: 'm-h-align-center', RIGHT: 'm-h-align-right' },
  reducedRightPadding: 'm-reduced-right-padding',
  reducedLeftPadding: 'm-reduced-left-padding',
};

const DESKTOP: ClassTable = {
  ...COMMON,
  isSelected: 'm-selected',
  isNoBorder: 'm-no-border',
  background: {
    PRIMARY_DEFAULT: 'm-primary-default-background',
    WHITE: 'm-white-background',
    BLACK: 'm-black-background',
    GRAY: 'm-gray-background',
    GROUP: 'm-group-background',
    HOVER: 'm-hover',
  },
  vAlign: { CENTER: 'm-v-align-center', BOTTOM: 'm-v-align-bottom' },
  size: { MAX_CONTENT: 'm-max-content', SMALL: 'm-small-cell' },
  isSmartWidth: 'm-smart-width',
  isSticky: 'm-left-sticky',
  padding: { DEFAULT: 'm-default-padding', EXPANDED: 'm-expanded-padding' },
};

const MOBILE: ClassTable = {
  ...COMMON,
  size: { SMALL: 'm-small-cell' },
  padding: { NO_PADDING: 'm-no-padding', EXPANDED: 'm-expanded-padding' },
};

/** The settings of cells with their CSS classes, listed only once, since tables can have many cells. */
const FIELDS = { desktop: Object.entries(DESKTOP), mobile: Object.entries(MOBILE) };

export function getCellClasses(modifications: CellModifications, isMobile: boolean) {
  const classes: string[] = [];
  for (const [field, names] of isMobile ? FIELDS.mobile : FIELDS.desktop) {
    const value = modifications[field as keyof CellModifications];
    const name = typeof names === 'string' ? names : names[value as keyof typeof names];
    if (value && name) classes.push(name);
  }
  return classes;
}
