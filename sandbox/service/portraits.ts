/**
 * Builds an SVG portrait from fixed lists of colours and hairstyles, with the account's number as
 * the only input. The number selects an entry from each list, and the shapes are then written from
 * back to front, because later ones cover earlier ones. Reordering a list or changing its length
 * therefore changes the portraits of existing accounts.
 */
const SKINS = ['#f4d3bd', '#e8b993', '#cf9468', '#a66a43', '#7a4a2d', '#f7dfcf'];
const HAIRS = ['#2a211e', '#4b2f21', '#5c3a26', '#b98545', '#8d8a88', '#a8472a'];
const WALLS = ['#cfe6e8', '#dfe3f2', '#f2e4d3', '#d9ead6', '#f0dbe0', '#e3e0d6'];
const CLOTHES = ['#1f6f7a', '#34495e', '#8a3b4a', '#5d6b3a', '#6a5596', '#b0642d'];

interface Hair {
  /**
   * Left out if no hair shows behind the head; the group is then empty.
   */
  behind?: string;
  front: string;
}

const CAP = 'M59 96C54 38 146 38 141 96C134 78 122 71 100 71S66 78 59 96Z';

/** Hairstyles: shapes behind and in front of the head, in the colour of the hair. */
const STYLES: Hair[] = [
  { front: `<path d="${CAP}"/>` },
  {
    behind: '<path d="M54 100C46 34 154 34 146 100V150C146 164 54 164 54 150Z"/>',
    front: '<path d="M58 100C54 37 146 37 142 98C128 92 112 84 104 70C94 84 76 92 58 100Z"/>',
  },
  { behind: '<circle cx="100" cy="38" r="19"/>', front: `<path d="${CAP}"/>` },
  {
    behind:
      '<path d="M50 96a22 22 0 0 1 14-34a24 24 0 0 1 36-14a24 24 0 0 1 36 14a22 22 0 0 1 14 34a18 18 0 0 1-8 26H58a18 18 0 0 1-8-26Z"/>',
    front: '<path d="M60 94C56 38 144 38 140 94C130 76 116 74 100 74S70 76 60 94Z"/>',
  },
  {
    front:
      '<path d="M60 102C62 152 138 152 140 102C134 118 122 116 100 116S66 118 60 102Z"/><path d="M60 92C56 38 144 38 140 92C132 76 120 70 100 70S68 76 60 92Z"/>',
  },
];

/** Draws a portrait from an account's number: always the same one, and seldom like another. */
export function drawPortrait(id: number) {
  // Divides by the step, rounds down and wraps around the list. Id 14 gives index 2 for the skin
  // (14 % 6), 1 for the hair (7 % 6) and 4 for the style (14 % 5). Ids must be whole and not
  // negative, or the index misses the list.
  const pick = <T>(list: T[], step: number) => list[Math.floor(id / step) % list.length] as T;
  const skin = pick(SKINS, 1);
  const hair = pick(HAIRS, 2);
  const style = pick(STYLES, 1);
  // The bearded style is recognized by its place, so it must stay the last in STYLES.
  const isBearded = style === STYLES.at(-1);
  const mouth = isBearded ? 'M90 124q10 7 20 0' : 'M86 120q14 13 28 0';
  // Photos aren't always square.
  const [width, height] = id % 7 === 0 ? [136, 170] : [170, 170];
  // The view is centred on x = 100, the middle of the head. A width of 136 starts at 32 and gives
  // an image of 272 by 340.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 2}" height="${height * 2}" viewBox="${100 - width / 2} 14 ${width} ${height}">
<rect width="200" height="200" fill="${pick(WALLS, 3)}"/>
<g fill="${hair}">${style.behind ?? ''}</g>
<path d="M26 204C28 164 62 156 100 156S172 164 174 204Z" fill="${pick(CLOTHES, 1)}"/>
<path d="M84 130h32v28q-16 16-32 0Z" fill="${skin}"/><path d="M84 136q16 16 32 0v8q-16 14-32 0Z" opacity=".12"/>
<ellipse cx="100" cy="98" rx="39" ry="45" fill="${skin}"/>
<g fill="${hair}">${style.front}</g>
<g fill="#2b2b2b"><circle cx="85" cy="99" r="3.6"/><circle cx="115" cy="99" r="3.6"/></g>
<path d="${mouth}" fill="none" stroke="${isBearded ? '#fff' : '#5e2320'}" stroke-width="3.4" stroke-linecap="round"/>
</svg>`;
}
