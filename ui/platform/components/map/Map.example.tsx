/*
 * Shows the map in three situations: several punches on one spot, markers that can be chosen while
 * the owner holds the centre and the zoom, and credentials that can't be fetched. The places and
 * people are constants shared by the examples, and `pin` draws the icons, so no image files are
 * needed.
 */
import { useState } from 'react';
import { Button2 } from '../buttons/Button2';
import { Map as RoadMap } from './Map';

/**
 * The encoding is needed because a # would end the data in the address: '#1c5fa8' has to be
 * written as %231c5fa8.
 */
const pin = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 28 40" width="28" height="40">
      <path d="M14 39C11 28 1 23 1 14a13 13 0 0 1 26 0c0 9-10 14-13 25Z" fill="${colour}" stroke="#fff"/></svg>`,
  )}`;

const CENTRE = { latitude: 56.15, longitude: 10.2 };
const GATE = { latitude: 56.152, longitude: 10.203 };
/**
 * One name contains markup, to show that it appears as plain text.
 */
const NAMES = ['Amélie Novák', 'Bram Ødegård', 'Ioana Pătrașcu', 'Mia <b>Berg</b>', 'Deniz Şahin'];
/**
 * The first five share the gate's position, at 7:00 to 7:04, and so lie on top of each other; the
 * sixth stands apart.
 */
const PUNCHES = [
  ...NAMES.map((name, index) => ({
    ...GATE,
    name,
    time: `7:0${index} AM`,
    markerColor: pin('#1c5fa8'),
  })),
  {
    latitude: 56.146,
    longitude: 10.19,
    name: 'Łukasz Żak',
    time: '7:30 AM',
    markerColor: pin('#8a5300'),
  },
];

export const PunchesOnOneSpot = () => (
  <RoadMap
    width="100%"
    height={360}
    zoom={14}
    center={CENTRE}
    locations={PUNCHES}
    locationAttrs={['name', 'time']}
  />
);

export const Markers = () => {
  const [chosen, setChosen] = useState('Gate 4');
  // The map writes its moves back into this state. Without that, the button below would set the
  // centre that the state already holds, and nothing would change.
  const [center, setCenter] = useState(CENTRE);
  const [zoom, setZoom] = useState(13);
  const places = { 'Gate 4': GATE, Harbour: { latitude: 56.156, longitude: 10.222 } };
  return (
    <div style={{ display: 'grid', gap: 12, justifyItems: 'start' }}>
      <RoadMap
        width="100%"
        height={320}
        zoom={zoom}
        center={center}
        mapConfig={{ mapTypeControl: true }}
        onCenterChanged={setCenter}
        onZoomChanged={setZoom}
      >
        {Object.entries(places).map(([name, coords]) => (
          <RoadMap.Marker
            key={name}
            coords={coords}
            isSelected={name === chosen}
            onClick={() => setChosen(name)}
          />
        ))}
        <RoadMap.Marker coords={CENTRE} icon={RoadMap.Marker.Icons.CURRENT_LOCATION} />
      </RoadMap>
      <div>
        {chosen}, zoom {zoom}, {center.latitude.toFixed(3)}° N, {center.longitude.toFixed(3)}° E
      </div>
      <Button2 label="Back to me" onClick={() => setCenter(CENTRE)} />
    </div>
  );
};

/**
 * Made outside the component, so it stays the same object at each drawing.
 */
const unreachable = { getMapClientId: () => Promise.reject(new Error('Offline')) };

export const Unreachable = () => (
  <RoadMap width="100%" height={160} credentialsProvider={unreachable} />
);
