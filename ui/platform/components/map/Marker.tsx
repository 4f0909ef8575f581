/*
 * Renders no element of its own, but carries React props over to a marker object of the maps
 * service. The first effect creates that object once `map` is given, and removes it on unmount or
 * when the map changes. Two later effects pass new positions and icons to the same object through
 * a shared ref, so moving a marker doesn't recreate it.
 */
import { useEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import currentLocation from './currentLocation.png?inline';
import {
  getMapsLibrary,
  type MapPoint,
  type MarkerIcon,
  type ServiceMap,
  type ServiceMarker,
  toServicePoint,
} from './mapsLibrary';

const Icons = {
  SMALL: (): MarkerIcon => ({ url: '/images/googlemap/red-small-dot2.png' }),
  CURRENT_LOCATION: (): MarkerIcon => ({
    url: currentLocation,
    scaledSize: { width: 32, height: 32 },
  }),
};

interface MarkerProps {
  coords: MapPoint;
  /** The map that shows the marker. Set by the surrounding map component. */
  map?: ServiceMap;
  /** Whether to show the maps service's own marker instead of `icon`. */
  isSelected?: boolean;
  icon?: () => MarkerIcon;
  onClick?: (event: unknown) => void;
}

/** A marker on the map component that surrounds it. */
export function Marker({
  coords: { latitude, longitude },
  map,
  isSelected,
  icon = Icons.SMALL,
  onClick,
}: MarkerProps) {
  const placed = useRef<ServiceMarker>(undefined);
  const getIcon = () => (isSelected ? null : icon());
  const place = useEvent((on: ServiceMap) => {
    const position = toServicePoint({ latitude, longitude });
    const marker = new (getMapsLibrary().Marker)({ map: on, position, icon: getIcon() });
    // Without an `onClick` at the time of placing, the marker gets no listener.
    const listener = onClick && marker.addListener('click', click);
    placed.current = marker;
    return () => {
      listener?.remove();
      marker.setMap(null);
    };
  });
  const click = useEvent((event: unknown) => onClick?.(event));

  useEffect(() => map && place(map), [map, place]);
  useEffect(
    () => placed.current?.setPosition(toServicePoint({ latitude, longitude })),
    [latitude, longitude],
  );
  // `icon` is compared by identity, so a function written inline in a parent sets the icon again
  // at each rendering.
  useEffect(() => placed.current?.setIcon(isSelected ? null : icon()), [isSelected, icon]);
  return null;
}

Marker.Icons = Icons;
