import { MarkerSpreader } from './MarkerSpreader';
import { getMapsLibrary, type MapPoint, type ServiceMap, toServicePoint } from './mapsLibrary';

export interface MapLocation extends MapPoint {
  /** Despite the name, the address of the marker's icon. By default, the maps service shows its own icon. */
  markerColor?: string;
  /** Further fields of the location, which its info window shows if `locationAttrs` names them. */
  [field: string]: unknown;
}

/** Adds markers, which show their location's fields on click. Returns a function that removes them. */
export function showLocations(
  map: ServiceMap,
  locations: readonly MapLocation[],
  fields: readonly string[],
) {
  const { Marker, InfoWindow } = getMapsLibrary();
  const infoWindow = new InfoWindow();
  const spreader = new MarkerSpreader(map);
  const markers = locations.map((location) => {
    const position = toServicePoint(location);
    const marker = new Marker({ map, position, icon: location.markerColor });
    const onChoose = () => {
      infoWindow.setContent(describeLocation(location, fields));
      infoWindow.open(map, marker);
    };
    spreader.add({ marker, point: location, onChoose });
    return marker;
  });
  return () => {
    infoWindow.close();
    spreader.stop();
    for (const marker of markers) marker.setMap(null);
  };
}

function describeLocation(location: MapLocation, fields: readonly string[]) {
  const box = document.createElement('div');
  box.className = 'c-map-viewport__info-window';
  box.append(
    ...fields.map((field) => {
      const line = document.createElement('p');
      line.textContent = String(location[field] ?? '');
      return line;
    }),
  );
  return box;
}
