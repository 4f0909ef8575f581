import type { MapPoint } from './mapsLibrary';

/** A position in pixels, from the upper left corner of the world map. */
export interface Pixels {
  x: number;
  y: number;
}

/** The world's width and height at zoom level 0, in px. They double with each further level. */
const WORLD = 256;
/** The largest sine of a latitude. The map ends before the poles, which would be infinitely far away. */
const MOST_SINE = 0.9999;

export function toPixels({ latitude, longitude }: MapPoint, zoom: number): Pixels {
  const size = WORLD * 2 ** zoom;
  const sine = Math.min(MOST_SINE, Math.max(-MOST_SINE, Math.sin((latitude * Math.PI) / 180)));
  return {
    x: ((longitude + 180) / 360) * size,
    y: (0.5 - Math.atanh(sine) / (2 * Math.PI)) * size,
  };
}

export function toMapPoint({ x, y }: Pixels, zoom: number): MapPoint {
  const size = WORLD * 2 ** zoom;
  return {
    latitude: (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / size))) * 180) / Math.PI,
    longitude: (x / size) * 360 - 180,
  };
}
