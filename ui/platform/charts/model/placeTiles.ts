export interface Tile {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Fills a box with tiles of the given sizes, as near to squares as they get, the largest first. */
export function placeTiles(sizes: number[], box: Tile): (Tile | undefined)[] {
  const tiles: (Tile | undefined)[] = sizes.map(() => undefined);
  const total = sizes.reduce((sum, size) => sum + Math.max(size, 0), 0);
  if (total <= 0 || box.width <= 0 || box.height <= 0) return tiles;
  const scale = (box.width * box.height) / total;
  let rest = sizes
    .map((size, index) => ({ index, area: size * scale }))
    .filter(({ area }) => area > 0)
    .sort((a, b) => b.area - a.area);
  let room = { ...box };
  while (rest.length > 0) {
    const row = takeRow(rest, Math.min(room.width, room.height));
    rest = rest.slice(row.length);
    room = layRow(row, room, tiles);
  }
  return tiles;
}

type Piece = { index: number; area: number };

/** Takes tiles into a row as long as this makes the row's narrowest tile more square. */
function takeRow(pieces: Piece[], side: number) {
  let count = 1;
  let worst = getWorstShape(pieces.slice(0, 1), side);
  while (count < pieces.length) {
    const next = getWorstShape(pieces.slice(0, count + 1), side);
    if (next > worst) break;
    worst = next;
    count += 1;
  }
  return pieces.slice(0, count);
}

function getWorstShape(row: Piece[], side: number) {
  const sum = row.reduce((total, { area }) => total + area, 0);
  const [first, last] = [row[0]?.area ?? 0, row.at(-1)?.area ?? 1];
  return Math.max((side * side * first) / (sum * sum), (sum * sum) / (side * side * last));
}

/** Lays a row of treemap tiles along the shorter side of the free space. Returns the remaining space. */
function layRow(row: Piece[], room: Tile, tiles: (Tile | undefined)[]) {
  const isStanding = room.width >= room.height;
  const sum = row.reduce((total, { area }) => total + area, 0);
  const depth = sum / (isStanding ? room.height : room.width);
  let { left, top } = room;
  for (const { index, area } of row) {
    const length = area / depth;
    const size = isStanding ? { width: depth, height: length } : { width: length, height: depth };
    tiles[index] = { left, top, ...size };
    if (isStanding) top += length;
    else left += length;
  }
  return isStanding
    ? { ...room, left: room.left + depth, width: Math.max(room.width - depth, 0) }
    : { ...room, top: room.top + depth, height: Math.max(room.height - depth, 0) };
}
