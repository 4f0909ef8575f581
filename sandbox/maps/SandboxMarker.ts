/*
 * Simulates a marker as a button with a picture in the layer of a map. It keeps its own position
 * and asks the map to turn that into pixels, whenever the map is drawn or the position changes. It
 * emits its clicks and moves, and an open info window follows those moves.
 */
import type {
  MarkerIcon,
  ServiceListener,
  ServiceMap,
  ServiceMarker,
  ServicePoint,
} from '../../ui/platform/components/map/mapsLibrary';
import { MapEvents } from './MapEvents';
import { SandboxMap } from './SandboxMap';

/**
 * The encoding is needed because a bare `#` in the colours would end the data and begin a
 * fragment.
 */
const PIN = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 28 40" width="28" height="40">
    <path d="M14 39C11 28 1 23 1 14a13 13 0 0 1 26 0c0 9-10 14-13 25Z" fill="#c5352b" stroke="#fff"/>
    <circle cx="14" cy="14" r="5" fill="#fff"/></svg>`,
)}`;

interface MarkerSettings {
  map: ServiceMap;
  position: ServicePoint;
  icon?: MarkerIcon;
}

export class SandboxMarker extends MapEvents implements ServiceMarker {
  private readonly button = document.createElement('button');
  private readonly picture = document.createElement('img');
  private map?: SandboxMap;
  private drawn?: ServiceListener;

  constructor({ map, position, icon = null }: MarkerSettings) {
    super();
    this.position = position;
    this.button.type = 'button';
    this.button.className = 'sandbox-map__marker';
    this.button.ariaLabel = 'Marker';
    this.picture.alt = '';
    this.picture.draggable = false;
    this.button.append(this.picture);
    this.button.addEventListener('click', (event) => this.emit('click', event));
    this.setIcon(icon);
    this.setMap(map);
  }

  position: ServicePoint;

  setPosition(position: ServicePoint) {
    this.position = position;
    this.place();
    this.emit('position_changed');
  }

  setIcon(icon: MarkerIcon) {
    // An icon is an address, an object that may have a size, or null for the pin. Without a size,
    // the styles are cleared, so an earlier icon's size doesn't stay.
    const { url, scaledSize } = typeof icon === 'string' ? { url: icon } : (icon ?? { url: PIN });
    this.picture.src = url;
    this.picture.style.width = scaledSize ? `${scaledSize.width}px` : '';
    this.picture.style.height = scaledSize ? `${scaledSize.height}px` : '';
  }

  setMap(map: ServiceMap | null) {
    // Leaves the former map first, so that its drawings no longer move this marker. With null, the
    // marker then stays off any map.
    this.drawn?.remove();
    this.button.remove();
    this.map = map instanceof SandboxMap ? map : undefined;
    this.drawn = this.map?.addListener('drawn', () => this.place());
    this.map?.layer.append(this.button);
    this.place();
  }

  private place() {
    if (!this.map) return;
    const { x, y } = this.map.locate(this.position);
    // The bottom centre of the picture, where the pin has its tip, marks the point.
    this.button.style.translate = `calc(${x}px - 50%) calc(${y}px - 100%)`;
  }
}
