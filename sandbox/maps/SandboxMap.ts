/*
 * Simulates a map service's map with a canvas for the land and a layer above it for markers and
 * info windows. Its state is a zoom and a centre. Each change of these redraws the land and emits
 * "drawn", upon which the things in the layer ask `locate` for their new place. Dragging, buttons
 * and outside calls all go through `setZoom` and `setCenter`, so they have the same effects.
 */
import { type Pixels, toMapPoint, toPixels } from '../../ui/platform/components/map/mapProjection';
import type {
  MapPoint,
  MapSettings,
  ServiceMap,
  ServicePoint,
} from '../../ui/platform/components/map/mapsLibrary';
import { drawLand } from './drawLand';
import { MapEvents } from './MapEvents';
import css from './maps.css?inline';

const MOST_ZOOM = 20;
/** By how many px the pointer may move during a click. Beyond that, it drags the map. */
const CLICK_TOLERANCE = 4;

const toPoint = ({ lat, lng }: ServicePoint): MapPoint => ({ latitude: lat, longitude: lng });

/** A map that can be dragged and zoomed. */
export class SandboxMap extends MapEvents implements ServiceMap {
  /** The element that contains the markers and info windows. */
  readonly layer = document.createElement('div');
  private readonly land = document.createElement('canvas');
  private zoom: number;
  private centre: MapPoint;

  constructor(
    private readonly box: HTMLElement,
    settings: MapSettings,
  ) {
    super();
    this.zoom = settings.zoom ?? 8;
    this.centre = toPoint(settings.center ?? { lat: 0, lng: 0 });
    addStyles();
    const frame = document.createElement('div');
    frame.className = 'sandbox-map';
    this.layer.className = 'sandbox-map__layer';
    frame.append(this.land, this.layer, this.createControls(settings));
    box.append(frame);
    this.followPointer(frame);
    // The observer also reports once when it starts to observe, which brings about the first
    // drawing.
    new ResizeObserver(() => this.draw()).observe(frame);
  }

  getZoom = () => this.zoom;

  setZoom(zoom: number) {
    // Rounds to a whole zoom from 1 to 20: 7.6 becomes 8, and 0 becomes 1. Pressing "+" at 20 asks
    // for 21, gets 20 and so ends without a drawing or an event.
    const wanted = Math.min(MOST_ZOOM, Math.max(1, Math.round(zoom)));
    if (wanted === this.zoom) return;
    this.zoom = wanted;
    this.draw();
    this.emit('zoom_changed');
  }

  getCenter() {
    const { latitude, longitude } = this.centre;
    // Coordinates are read through functions here, whereas `setCenter` takes plain numbers. They
    // keep the values of this moment, even if the map moves later.
    return { lat: () => latitude, lng: () => longitude };
  }

  setCenter(centre: ServicePoint) {
    const { latitude, longitude } = this.centre;
    if (centre.lat === latitude && centre.lng === longitude) return;
    this.centre = toPoint(centre);
    // Draws before it emits, so that markers are already in place when listeners hear of the
    // change.
    this.draw();
    this.emit('center_changed');
  }

  /** The point's position within the map's element, in px. */
  locate(point: ServicePoint): Pixels {
    // Measures from the map's centre, which lies in the middle of the box. In a box 600 px wide, a
    // point 50 px east of the centre gets x = 350.
    const place = toPixels(toPoint(point), this.zoom);
    const middle = toPixels(this.centre, this.zoom);
    const { clientWidth, clientHeight } = this.box;
    return {
      x: place.x - middle.x + clientWidth / 2,
      y: place.y - middle.y + clientHeight / 2,
    };
  }

  private draw() {
    drawLand(this.land, this.centre, this.zoom);
    this.emit('drawn');
  }

  private followPointer(frame: HTMLElement) {
    let last: Pixels | undefined;
    let moved = 0;
    frame.addEventListener('pointerdown', (event) => {
      // Presses on controls, markers and info windows don't drag the map. Capturing the pointer
      // would also take their clicks away from them.
      if (event.target instanceof Element && event.target.closest('button, .sandbox-map__info'))
        return;
      last = { x: event.clientX, y: event.clientY };
      moved = 0;
      // Keeps the moves coming while the pointer is outside the frame.
      frame.setPointerCapture(event.pointerId);
    });
    frame.addEventListener('pointermove', ({ clientX, clientY }) => {
      if (!last) return;
      const middle = toPixels(this.centre, this.zoom);
      const by = { x: clientX - last.x, y: clientY - last.y };
      // Adds up the path rather than the distance from the start: 3 px to the right and 3 px back
      // make 6, which is a drag and no click.
      moved += Math.hypot(by.x, by.y);
      last = { x: clientX, y: clientY };
      // The centre moves against the pointer, so that the land follows it: dragging 10 px to the
      // right puts the centre 10 px further left.
      const centre = toMapPoint({ x: middle.x - by.x, y: middle.y - by.y }, this.zoom);
      this.setCenter({ lat: centre.latitude, lng: centre.longitude });
    });
    frame.addEventListener('pointerup', () => {
      if (last && moved < CLICK_TOLERANCE) this.emit('click');
      last = undefined;
    });
    frame.addEventListener('pointercancel', () => {
      // The browser has taken over the gesture, so it ends without a click.
      last = undefined;
    });
  }

  private createControls(settings: MapSettings) {
    const controls = document.createElement('div');
    controls.className = 'sandbox-map__controls';
    const add = (label: string, sign: string, press: () => void) => {
      const button = document.createElement('button');
      button.type = 'button';
      button.ariaLabel = label;
      button.textContent = sign;
      button.addEventListener('click', press);
      controls.append(button);
    };
    if (settings.mapTypeControl) add('Map type: road map', 'Map', () => {});
    if (settings.fullscreenControl)
      add('Full screen', '↗', () => {
        if (document.fullscreenElement) document.exitFullscreen();
        else this.box.requestFullscreen();
      });
    if (settings.zoomControl) {
      add('Zoom in', '+', () => this.setZoom(this.zoom + 1));
      add('Zoom out', '−', () => this.setZoom(this.zoom - 1));
    }
    return controls;
  }
}

function addStyles() {
  const id = 'sandbox-maps';
  // Several maps on a page share one style element.
  if (document.getElementById(id)) return;
  const style = document.createElement('style');
  style.id = id;
  style.textContent = css;
  document.head.append(style);
}
