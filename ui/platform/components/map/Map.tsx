import { cloneElement, isValidElement, type ReactNode, useState } from 'react';
import { listChildren } from '../../core/react/listChildren';
import { MapViewPort, type MapViewPortProps } from './MapViewPort';
import { Marker } from './Marker';
import type { ServiceMap } from './mapsLibrary';

interface MapProps extends Omit<MapViewPortProps, 'onMounted' | 'zoom' | 'center'> {
  zoom?: number;
  center?: MapViewPortProps['center'];
  /** Elements on the map, such as markers. Each child receives the prop `map`. */
  children?: ReactNode;
}

const CENTER = { latitude: 38.067494, longitude: -100.358021 };

/** A road map of an external service, with markers. */
function MapWithMarkers({ zoom = 8, center = CENTER, children, ...props }: MapProps) {
  const [map, setMap] = useState<ServiceMap>();
  return (
    <>
      <MapViewPort {...props} zoom={zoom} center={center} onMounted={setMap} />
      {map &&
        listChildren(children).map((child) =>
          isValidElement<{ map?: ServiceMap }>(child) ? cloneElement(child, { map }) : child,
        )}
    </>
  );
}

MapWithMarkers.Marker = Marker;

export { MapWithMarkers as Map };
