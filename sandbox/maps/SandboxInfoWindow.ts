/*
 * Shows an element in a bubble with a close button, placed in the map's layer. While open, it
 * listens to the map's drawing and the marker's moves to place itself again; closing ends both.
 */
import type { ServiceListener } from '../../ui/platform/components/map/mapsLibrary';
import type { SandboxMap } from './SandboxMap';
import type { SandboxMarker } from './SandboxMarker';

/** A bubble that stays above a marker while the map moves. */
export class SandboxInfoWindow {
  private readonly bubble = document.createElement('div');
  private readonly content = document.createElement('div');
  private listeners: ServiceListener[] = [];

  constructor() {
    this.bubble.className = 'sandbox-map__info';
    const close = document.createElement('button');
    close.type = 'button';
    close.ariaLabel = 'Close';
    close.textContent = '×';
    close.addEventListener('click', () => this.close());
    this.bubble.append(this.content, close);
  }

  setContent(content: HTMLElement) {
    this.content.replaceChildren(content);
  }

  open(map: SandboxMap, marker: SandboxMarker) {
    // Opening it again, perhaps at another marker, must first drop the old listeners, or they
    // would keep moving the bubble.
    this.close();
    const place = () => {
      const { x, y } = map.locate(marker.position);
      // Puts the bubble's bottom centre 44 px above the marker's point, which clears a pin 40 px
      // high by 4 px.
      this.bubble.style.translate = `calc(${x}px - 50%) calc(${y - 44}px - 100%)`;
    };
    map.layer.append(this.bubble);
    place();
    this.listeners = [
      map.addListener('drawn', place),
      marker.addListener('position_changed', place),
    ];
  }

  close() {
    for (const listener of this.listeners) listener.remove();
    this.listeners = [];
    this.bubble.remove();
  }
}
