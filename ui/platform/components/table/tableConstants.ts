export { FULL_ROW_COLSPAN } from './longTable/cellProps';

export const COLUMN_ALIGNMENT = { LEFT: 'left', RIGHT: 'right' } as const;
export type ColumnAlignment = (typeof COLUMN_ALIGNMENT)[keyof typeof COLUMN_ALIGNMENT];

export const VERTICAL_ALIGNMENT = {
  TOP: 'top',
  MIDDLE: 'middle',
  BOTTOM: 'bottom',
  FIRST_ROW: 'first-row',
} as const;
export type VerticalAlignment = (typeof VERTICAL_ALIGNMENT)[keyof typeof VERTICAL_ALIGNMENT];

/**
 * Has no entry for `first-row`, so `verticalAlignmentClass('first-row')` gives an empty text,
 * while `'top'` gives `m-vertical-align-top`.
 */
export const VERTICAL_ALIGNMENT_CLASSES = {
  top: 'm-vertical-align-top',
  middle: 'm-vertical-align-middle',
  bottom: 'm-vertical-align-bottom',
} as const;

/** The class of an alignment, or an empty text if there is none. */
export function verticalAlignmentClass(alignment?: string) {
  // The wider type lets any text serve as an index; the constant's own type accepts just its three
  // keys.
  const classes: Readonly<Record<string, string>> = VERTICAL_ALIGNMENT_CLASSES;
  // Own keys alone count: a plain lookup of `'toString'` would return an inherited function
  // instead of a class.
  return alignment && Object.hasOwn(classes, alignment) ? (classes[alignment] ?? '') : '';
}

export const TABLE_MAX_WIDTH = { WIDTH_800: 'm-width-800' } as const;
export type TableMaxWidth = (typeof TABLE_MAX_WIDTH)[keyof typeof TABLE_MAX_WIDTH];
