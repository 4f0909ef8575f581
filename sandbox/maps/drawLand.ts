import { type Pixels, toPixels } from '../../ui/platform/components/map/mapProjection';
import type { MapPoint } from '../../ui/platform/components/map/mapsLibrary';

/** The px between two streets of the simulated map, which invents other streets for each zoom. */
const BLOCK = 96;
const COLOURS = {
  land: '#f2f0ea',
  park: '#d5e8cf',
  water: '#b9d9ea',
  street: '#fff',
  road: '#f6d58e',
};

/** Draws invented streets, parks and ponds. At a given zoom, a place always looks the same. */
export function drawLand(canvas: HTMLCanvasElement, centre: MapPoint, zoom: number) {
  const { clientWidth: width, clientHeight: height } = canvas;
  const context = canvas.getContext('2d');
  if (!context) return;
  canvas.width = width * devicePixelRatio;
  canvas.height = height * devicePixelRatio;
  context.scale(devicePixelRatio, devicePixelRatio);
  context.fillStyle = COLOURS.land;
  context.fillRect(0, 0, width, height);

  const middle = toPixels(centre, zoom);
  const corner = { x: middle.x - width / 2, y: middle.y - height / 2 };
  const columns = listLines(corner.x, width);
  const rows = listLines(corner.y, height);
  for (const column of columns) {
    for (const row of rows) {
      const colour = pickColour({ x: column, y: row }, zoom);
      if (!colour) continue;
      context.fillStyle = colour;
      context.fillRect(column * BLOCK - corner.x, row * BLOCK - corner.y, BLOCK, BLOCK);
    }
  }
  // Draws the streets first, so that the wide roads lie above them.
  for (const isRoad of [false, true]) {
    context.fillStyle = isRoad ? COLOURS.road : COLOURS.street;
    const size = isRoad ? 8 : 4;
    const isWanted = (line: number) => (line % 4 === 0) === isRoad;
    for (const column of columns.filter(isWanted))
      context.fillRect(column * BLOCK - corner.x - size / 2, 0, size, height);
    for (const row of rows.filter(isWanted))
      context.fillRect(0, row * BLOCK - corner.y - size / 2, width, size);
  }
}

function listLines(start: number, length: number) {
  const first = Math.floor(start / BLOCK);
  return Array.from({ length: Math.ceil(length / BLOCK) + 2 }, (_, index) => first + index);
}

function pickColour({ x, y }: Pixels, zoom: number) {
  const chance = Math.abs(Math.sin(x * 12.9898 + y * 78.233 + zoom) * 43758.5453) % 1;
  if (chance < 0.06) return COLOURS.water;
  return chance < 0.2 ? COLOURS.park : undefined;
}
