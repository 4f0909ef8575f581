/** What controls which sections are expanded. */
export const CONTROLLED_EXPAND_COLLAPSE = {
  /** The page never controls which sections are expanded: the layout does. */
  NEVER: 'never',
  /** In an accordion, except on phones, the sections' `isExpanded` props control which are expanded. */
  DESKTOP_MODE_ONLY: 'desktop_mode_only',
} as const;
export type ControlledExpandCollapse =
  (typeof CONTROLLED_EXPAND_COLLAPSE)[keyof typeof CONTROLLED_EXPAND_COLLAPSE];

/** The part that can be rendered away from the sections: the menu that jumps to a section. */
export const BOUND_COMPONENTS_TYPE = { JUMP_TO: 'JUMP_TO' } as const;
export type BoundComponentsType = keyof typeof BOUND_COMPONENTS_TYPE;

/** The beginning of a section's element id. The section's index follows. */
export const SECTION_ID_PREFIX = 'anchor-links-section-';
export const JUMP_TO_LINK_ID_PREFIX = 'jump-to-link-';

/** Marks the root of every section. */
export const ANCHOR_WIDGET_ATTRIBUTE = 'data-anchor-links-layout-widget';

/** The element around all rows of sections. */
export const SECTIONS_GROUP_ID = 'anchorLinksLayoutSectionRowId';
