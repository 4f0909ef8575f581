const EARTH_RADIUS = 6_371_000;
/** Metres that a pixel shows at the equator on a map of zoom level 0. */
const METRES_PER_PIXEL = 156543.03392;

interface Point {
  latitude: number;
  longitude: number;
}

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Along the surface, in metres. */
export function calculateDistance(from: Point, to: Point) {
  const height = Math.sin(toRadians(to.latitude - from.latitude) / 2);
  const width = Math.sin(toRadians(to.longitude - from.longitude) / 2);
  const shrinking = Math.cos(toRadians(from.latitude)) * Math.cos(toRadians(to.latitude));
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(height ** 2 + shrinking * width ** 2));
}

/** The map's zoom level at which a distance in metres fills a size in pixels. */
export function calculateZoomLevel(size: number, distance: number, latitude: number) {
  const scale = METRES_PER_PIXEL * Math.cos(toRadians(latitude));
  return Math.floor(Math.log2(scale / (distance / size)));
}
