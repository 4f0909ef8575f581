import { getSiteSettings } from '../../core/shell/siteSettings';
import { getByPath } from '../../runtime/objects/objectUtils';

/** A position on the map, in degrees. */
export interface MapPoint {
  latitude: number;
  longitude: number;
}

/** The part of the external maps service's library that the client uses. */
export interface MapsLibrary {
  Map: new (box: HTMLElement, settings: MapSettings) => ServiceMap;
  Marker: new (settings: {
    map: ServiceMap;
    position: ServicePoint;
    icon?: MarkerIcon;
  }) => ServiceMarker;
  InfoWindow: new () => ServiceInfoWindow;
}

/** The settings of a map that we use. The maps service has more. */
export interface MapSettings {
  mapTypeId?: string;
  zoom?: number;
  center?: ServicePoint;
  styles?: readonly object[];
  zoomControl?: boolean;
  mapTypeControl?: boolean;
  scaleControl?: boolean;
  streetViewControl?: boolean;
  rotateControl?: boolean;
  fullscreenControl?: boolean;
  [setting: string]: unknown;
}

export interface ServicePoint {
  lat: number;
  lng: number;
}

/** The address of a marker's image, or the image with its size. Null for the service's own marker. */
export type MarkerIcon =
  string | { url: string; scaledSize?: { width: number; height: number } } | null;

export interface ServiceListener {
  remove(): void;
}

interface EventSource {
  addListener(event: string, handler: (event: unknown) => void): ServiceListener;
}

export interface ServiceMap extends EventSource {
  getCenter(): { lat(): number; lng(): number };
  setCenter(center: ServicePoint): void;
  getZoom(): number;
  setZoom(zoom: number): void;
}

export interface ServiceMarker extends EventSource {
  setPosition(position: ServicePoint): void;
  setIcon(icon: MarkerIcon): void;
  setMap(map: ServiceMap | null): void;
}

interface ServiceInfoWindow {
  setContent(content: HTMLElement): void;
  open(map: ServiceMap, marker: ServiceMarker): void;
  close(): void;
}

/** Available once the script of the maps service has loaded. */
export function getMapsLibrary() {
  const path = getSiteSettings().maps?.library ?? '';
  return getByPath(globalThis, path) as MapsLibrary;
}

export const toServicePoint = ({ latitude, longitude }: MapPoint): ServicePoint => ({
  lat: latitude,
  lng: longitude,
});
