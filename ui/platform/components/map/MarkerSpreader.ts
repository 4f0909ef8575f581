import { toMapPoint, toPixels } from './mapProjection';
import {
  type MapPoint,
  type ServiceListener,
  type ServiceMap,
  type ServiceMarker,
  toServicePoint,
} from './mapsLibrary';

interface Entry {
  marker: ServiceMarker;
  point: MapPoint;
  onChoose: () => void;
}

/** Markers on the map that are closer to each other than this, in px, overlap. */
const NEAR = 20;
/** The distance between overlapping markers after a click has moved them apart, in px. */
const SPACING = 44;

/**
 * Separates markers at the same position. The first click spreads them, the next click selects one. They stay
 * spread until another position is clicked or the map is zoomed.
 */
export class MarkerSpreader {
  private readonly entries: Entry[] = [];
  private readonly listeners: ServiceListener[];
  private spread: Entry[] = [];

  constructor(private readonly map: ServiceMap) {
    const gather = () => this.gather();
    this.listeners = [map.addListener('click', gather), map.addListener('zoom_changed', gather)];
  }

  add(entry: Entry) {
    this.entries.push(entry);
    this.listeners.push(entry.marker.addListener('click', () => this.click(entry)));
  }

  stop() {
    for (const listener of this.listeners) listener.remove();
  }

  private click(entry: Entry) {
    if (this.spread.includes(entry)) {
      entry.onChoose();
      return;
    }
    this.gather();
    const group = this.listNear(entry);
    if (group.length > 1) this.spreadOut(group, entry.point);
    else entry.onChoose();
  }

  private listNear({ point }: Entry) {
    const zoom = this.map.getZoom();
    const spot = toPixels(point, zoom);
    return this.entries.filter((other) => {
      const { x, y } = toPixels(other.point, zoom);
      return Math.hypot(x - spot.x, y - spot.y) < NEAR;
    });
  }

  private spreadOut(group: Entry[], around: MapPoint) {
    const zoom = this.map.getZoom();
    const centre = toPixels(around, zoom);
    const places = placeInRings(group.length);
    for (const [index, { marker }] of group.entries()) {
      const { x, y } = places[index] ?? { x: 0, y: 0 };
      const place = toMapPoint({ x: centre.x + x, y: centre.y + y }, zoom);
      marker.setPosition(toServicePoint(place));
    }
    this.spread = group;
  }

  private gather() {
    for (const { marker, point } of this.spread) marker.setPosition(toServicePoint(point));
    this.spread = [];
  }
}

/** Positions for markers that a click has moved apart: rings around a centre, each as full as possible. */
function placeInRings(count: number) {
  const places: { x: number; y: number }[] = [];
  for (let ring = 1; places.length < count; ring++) {
    const radius = ring * SPACING;
    const fitting = Math.min(count - places.length, Math.floor(2 * Math.PI * ring));
    for (let index = 0; index < fitting; index++) {
      const angle = (index / fitting) * 2 * Math.PI;
      places.push({ x: radius * Math.cos(angle), y: radius * Math.sin(angle) });
    }
  }
  return places;
}
