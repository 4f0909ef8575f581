/** The base colours of the palette. */
export const BASE_COLORS = {
  BLACK: '#000000',
  WHITE: '#FFFFFF',
  RED: '#B51E00',
  ORANGE: '#FF6B4C',
  YELLOW: '#FFC50D',
  GREEN: '#188041',
  CYAN: '#49B0E4',
  BLUE: '#0E3C61',
  VIOLET: '#754199',
} as const;
export type BaseColorName = keyof typeof BASE_COLORS;

export interface ColorShade {
  color: string;
  /** Whether the tick on the selected shade is black, since a white one wouldn't be visible. */
  isBlackCheck: boolean;
  /** The text key of the shade's name. */
  tooltip: string;
}

/** The shades of each base colour. "*" marks shades that show a black tick when they are selected. */
const SHADES: Record<BaseColorName, string> = {
  BLACK: '#DEDEDE* #BDBDBD* #9E9E9E* #757575 #616161 #424242 #262626 #000000',
  WHITE: '#FFFFFF* #E6E6E6* #B5B5B5* #8F8F8F* #737373 #525252 #404040 #383838',
  RED: '#F0D2CC* #E1A599* #D37866* #C44B33 #B51E00 #911800 #6D1200 #480C00',
  ORANGE: '#FFE1DB* #FFC4B7* #FFA694* #FF8970* #FF6B4C* #CC563D* #99402E #662B1E',
  YELLOW: '#FFF3CF* #FFE89E* #FFDC6E* #FFD13D* #FFC50D* #CC9E0A* #997608* #664F05',
  GREEN: '#D1E6D9* #A3CCB3* #74B38D* #469967* #188041 #136634 #0E4D27 #0A331A',
  CYAN: '#DBEFFA* #B6DFF4* #92D0EF* #6DC0E9* #49B0E4* #3A8DB6* #2C6A89 #1D465B',
  BLUE: '#CFD8DF* #9FB1C0* #6E8AA0* #3E6381 #0E3C61 #0B304E #08243A #030C13',
  VIOLET: '#E3D9EB* #C8B3D6* #AC8DC2* #9167AD* #754199 #5E347A #46275C #2F1A3D',
};

/** The prefix of the text keys for the names of colours and shades. */
const NAMES = 'core.colors.';

const number = (name: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${name}${index + 1}`);

function listShadeNames(base: BaseColorName) {
  if (base === 'BLACK') return [...number('darkGray', 7), 'black'];
  if (base === 'WHITE') return ['white', ...number('lightGray', 7)];
  const name = base.toLowerCase();
  const capitalized = base.charAt(0) + name.slice(1);
  return [...number(`light${capitalized}`, 4), name, ...number(`dark${capitalized}`, 3)];
}

const names = Object.keys(BASE_COLORS) as BaseColorName[];

const forEachColor = <Value>(build: (name: BaseColorName) => Value) =>
  Object.fromEntries(names.map((name) => [name, build(name)])) as {
    [Name in BaseColorName]: Value;
  };

/** The text key of each base colour's name. */
export const BASE_COLOR_LABELS = forEachColor((name) => NAMES + name.toLowerCase());

export const COLOR_SHADES = forEachColor((name) => {
  const shadeNames = listShadeNames(name);
  return SHADES[name].split(' ').map(
    (shade, index): ColorShade => ({
      color: shade.slice(0, 7),
      isBlackCheck: shade.endsWith('*'),
      tooltip: NAMES + shadeNames[index],
    }),
  );
});

/** The base colour to which a shade belongs. */
export const findBaseColor = (color: string) =>
  names.find((name) => COLOR_SHADES[name].some((shade) => shade.color === color));
