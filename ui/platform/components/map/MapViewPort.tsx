import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useEffectOnce, useEvent } from '../../core/react/hooks/commonHooks';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useSameWhileEqual } from '../../core/react/hooks/useSameWhileEqual';
import { type MapCredentials, MapCredentialsService } from '../../services/MapCredentialsService';
import { MapsScriptLoader } from './MapsScriptLoader';
import {
  getMapsLibrary,
  type MapPoint,
  type MapSettings,
  type ServiceListener,
  type ServiceMap,
  toServicePoint,
} from './mapsLibrary';
import { type MapLocation, showLocations } from './showLocations';
import './MapViewPort.css';

export interface MapViewPortProps {
  credentialsProvider?: { getMapClientId(): Promise<MapCredentials> };
  onMounted?: (map: ServiceMap) => void;
  width?: CSSProperties['width'];
  height?: CSSProperties['height'];
  zoom: number;
  center: MapPoint;
  locations?: readonly MapLocation[];
  /** The fields of a location that its info window shows, in order. */
  locationAttrs?: readonly string[];
  /** Settings for creating the map. They override our own settings, except `styles`. */
  mapConfig?: MapSettings;
  onCenterChanged?: (center: MapPoint) => void;
  onZoomChanged?: (zoom: number) => void;
}

const CONTROLS: MapSettings = {
  zoomControl: true,
  mapTypeControl: false,
  scaleControl: false,
  streetViewControl: false,
  rotateControl: false,
  fullscreenControl: true,
};
/** Hides shops and sights, which would distract from the markers. */
const STYLES = [{ featureType: 'poi', stylers: [{ visibility: 'off' }] }];
const NO_FIELDS: readonly string[] = [];

/** A map with markers. Its box stays empty when the maps service can't be reached. */
export function MapViewPort({
  credentialsProvider = MapCredentialsService,
  onMounted,
  width,
  height,
  zoom,
  center,
  locations,
  locationAttrs = NO_FIELDS,
  mapConfig,
  onCenterChanged,
  onZoomChanged,
}: MapViewPortProps) {
  const surface = useBackgroundModifiers();
  const box = useRef<HTMLDivElement>(null);
  const shown = useRef<ServiceMap>(undefined);
  const [map, setMap] = useState<ServiceMap>();

  const showMap = useEvent((): ServiceListener[] => {
    if (!box.current) return [];
    const created = new (getMapsLibrary().Map)(box.current, {
      mapTypeId: 'roadmap',
      zoom,
      center: toServicePoint(center),
      ...CONTROLS,
      ...mapConfig,
      styles: STYLES,
    });
    shown.current = created;
    setMap(created);
    onMounted?.(created);
    return [
      created.addListener('center_changed', () => reportCenter(created)),
      created.addListener('zoom_changed', () => reportZoom(created)),
    ];
  });
  const reportCenter = useEvent((of: ServiceMap) => {
    const newest = of.getCenter();
    onCenterChanged?.({ latitude: newest.lat(), longitude: newest.lng() });
  });
  const reportZoom = useEvent((of: ServiceMap) => onZoomChanged?.(of.getZoom()));

  useEffectOnce(() => {
    let isGone = false;
    let listeners: ServiceListener[] = [];
    const loadMap = async () => MapsScriptLoader.load(await credentialsProvider.getMapClientId());
    loadMap().then(
      () => {
        if (!isGone) listeners = showMap();
      },
      () => {},
    );
    return () => {
      isGone = true;
      for (const listener of listeners) listener.remove();
    };
  });

  // Layout effects move the map, since later effects could undo a movement that the user has begun.
  const { latitude, longitude } = center;
  useLayoutEffect(() => shown.current?.setZoom(zoom), [zoom]);
  useLayoutEffect(() => {
    const current = shown.current?.getCenter();
    // Skips the position that `onCenterChanged` has just reported: setting it would stop the movement.
    if (!current || (current.lat() === latitude && current.lng() === longitude)) return;
    shown.current?.setCenter(toServicePoint({ latitude, longitude }));
  }, [latitude, longitude]);

  const places = useSameWhileEqual(locations);
  const fields = useSameWhileEqual(locationAttrs);
  useEffect(
    () => (map && places ? showLocations(map, places, fields) : undefined),
    [map, places, fields],
  );

  return (
    <div ref={box} className={classNames('c-map-viewport', surface)} style={{ width, height }} />
  );
}
