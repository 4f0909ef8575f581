export const COLLAPSIBLE_ITEM_TYPE = { ITEM: 'ITEM', ICON: 'ICON', LINK: 'LINK' } as const;
export type CollapsibleItemType = keyof typeof COLLAPSIBLE_ITEM_TYPE;

export const COLLAPSIBLE_GROUP_SIZE = {
  DEFAULT: 'DEFAULT',
  LARGE: 'LARGE',
  COMPACT: 'COMPACT',
} as const;
export type CollapsibleGroupSize = keyof typeof COLLAPSIBLE_GROUP_SIZE;

/** Named weights of a row's items. Items with the lowest weight move to the popover first. */
export const WEIGHTS = {
  MOST_SIGNIFICANT_MOBILE_ONLY: 'MOST_SIGNIFICANT_MOBILE_ONLY',
  ICONS_DEFAULT: 'ICONS_DEFAULT',
  LINKS_DEFAULT: 'LINKS_DEFAULT',
} as const;
export type ItemWeight = number | keyof typeof WEIGHTS;

export const NORMALIZATION_MODE = { COLLAPSED_CHILDREN: 'COLLAPSED_CHILDREN' } as const;
