export interface PlacedWord {
  /** The position of the word's middle, in px. */
  x: number;
  y: number;
  size: number;
  width: number;
}

interface Word {
  text: string;
  weight: number;
}

type Measure = (text: string, size: number) => number;

const SIZES = { least: 12, most: 72 };
const STEP = 0.35;

/** Places words around the middle, the weightiest first, none over another. Some may find no room. */
export function placeWords(
  words: Word[],
  { width, height }: { width: number; height: number },
  measure: Measure,
): (PlacedWord | undefined)[] {
  let best: (PlacedWord | undefined)[] = [];
  // Starts with large words, and makes them smaller until all find room.
  for (let most = Math.min(SIZES.most, height / 3, width / 5); most > SIZES.least; most *= 0.85) {
    best = tryPlaces(words, { width, height }, measure, most);
    if (best.every(Boolean)) break;
  }
  return best;
}

function tryPlaces(
  words: Word[],
  { width, height }: { width: number; height: number },
  measure: Measure,
  most: number,
) {
  const heaviest = words.reduce((weightiest, { weight }) => Math.max(weightiest, weight), 0) || 1;
  const order = words
    .map((word, index) => ({ ...word, index }))
    .sort((a, b) => b.weight - a.weight);
  const placed: (PlacedWord | undefined)[] = words.map(() => undefined);
  const taken: PlacedWord[] = [];
  for (const { text, weight, index } of order) {
    const share = Math.sqrt(Math.max(weight, 0) / heaviest);
    const size = Math.round(Math.max(SIZES.least, most * share));
    const word = findPlace({ size, width: measure(text, size) }, taken, width, height);
    if (!word) continue;
    taken.push(word);
    placed[index] = word;
  }
  return placed;
}

/** Searches for a free position along a spiral from the middle to the edges. */
function findPlace(
  word: { size: number; width: number },
  taken: PlacedWord[],
  width: number,
  height: number,
): PlacedWord | undefined {
  for (let turn = 0; turn < 80 * Math.PI; turn += STEP) {
    const share = turn / (80 * Math.PI);
    const x = width / 2 + Math.cos(turn) * share * width * 0.7;
    const y = height / 2 + Math.sin(turn) * share * height * 0.7;
    const place = { ...word, x, y };
    const isInside =
      x - word.width / 2 >= 0 &&
      x + word.width / 2 <= width &&
      y - word.size * 0.6 >= 0 &&
      y + word.size * 0.6 <= height;
    if (isInside && !taken.some((other) => isOver(place, other))) return place;
  }
  return undefined;
}

const isOver = (one: PlacedWord, other: PlacedWord) =>
  Math.abs(one.x - other.x) < (one.width + other.width) / 2 + 6 &&
  Math.abs(one.y - other.y) < (one.size + other.size) * 0.58;
