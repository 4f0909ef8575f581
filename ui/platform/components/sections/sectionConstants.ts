/** Who keeps which sections are open. */
export const CONTROLLED_EXPAND_COLLAPSE = {
  /** The layout does. */
  NEVER: 'never',
  /** The sections' owner does, in the accordion view of a window wider than a phone's. */
  DESKTOP_MODE_ONLY: 'desktop_mode_only',
} as const;
export type ControlledExpandCollapse =
  (typeof CONTROLLED_EXPAND_COLLAPSE)[keyof typeof CONTROLLED_EXPAND_COLLAPSE];

/** The pieces that the layout can leave to its owner to place. */
export const BOUND_COMPONENTS_TYPE = { JUMP_TO: 'JUMP_TO' } as const;
export type BoundComponentsType = keyof typeof BOUND_COMPONENTS_TYPE;

/** Followed by the section's number, from 0. */
export const SECTION_ID_PREFIX = 'anchor-links-section-';
export const JUMP_TO_LINK_ID_PREFIX = 'jump-to-link-';

/** Marks the root of every section. */
export const ANCHOR_WIDGET_ATTRIBUTE = 'data-anchor-links-layout-widget';

/** The element around all rows of sections. */
export const SECTIONS_GROUP_ID = 'anchorLinksLayoutSectionRowId';
