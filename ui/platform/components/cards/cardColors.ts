/** The backgrounds of a card; each value is the class that the card takes. */
export const SURFACE_COLOR = { GREY: 'm-grey-surface', THEMED: 'm-themed-surface' } as const;

/** The colours of the shape in a card's corner. */
export const SHAPE_BG_COLOR = {
  BLUE_GREY: 'm-blue-grey-shape',
  BLUE_GREY_DARK: 'm-blue-grey-darker-shape',
  BLUE_GREY_LIGHT: 'm-blue-grey-lighter-shape',
  BURGUNDY: 'm-burgundy-shape',
  DARK_BLUE: 'm-dark-blue-shape',
  FUCHSIA: 'm-fuchsia-shape',
  FUCHSIA_LIGHTER: 'm-fuchsia-lighter-shape',
  FUCHSIA_DARKER: 'm-fuchsia-darker-shape',
  PURPLE: 'm-purple-shape',
  PURPLE_DARKER: 'm-purple-darker-shape',
  PURPLE_LIGHTER: 'm-purple-lighter-shape',
  ROSE: 'm-rose-shape',
  ROSE_DARKER: 'm-rose-darker-shape',
  ROSE_LIGHTER: 'm-rose-lighter-shape',
  TEAL: 'm-teal-shape',
  TEAL_DARKER: 'm-teal-darker-shape',
  TEAL_LIGHTER: 'm-teal-lighter-shape',
  VIOLET: 'm-violet-shape',
  VIOLET_DARKER: 'm-violet-darker-shape',
  VIOLET_LIGHTER: 'm-violet-lighter-shape',
} as const;

type ValueOf<Values> = Values[keyof Values];
export type SurfaceColor = ValueOf<typeof SURFACE_COLOR>;
export type ShapeColor = ValueOf<typeof SHAPE_BG_COLOR>;
