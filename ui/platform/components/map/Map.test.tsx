/*
 * Tests the map and its markers with a fake maps library that runs in the page. The fakes add
 * themselves to `maps` and `markers` in the order they are made, and tests fire their events with
 * `emit`. The loader finds the script and the library through `globalThis.siteSettings`, which is
 * set before each test and removed after it. `showMap` draws a map, waits for it and lets a test
 * change its props.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Listeners } from '../../core/collections/Listeners';
import { Map as RoadMap } from './Map';
import type { MapSettings, MarkerIcon, ServicePoint } from './mapsLibrary';

/**
 * Keeps the listeners of each event, so that tests can fire events and count what is still
 * attached. `addListener` returns an object with `remove`, as the real library does.
 */
class FakeSource {
  private readonly events: Record<string, Listeners<[unknown]>> = {};
  addListener(event: string, handler: (event: unknown) => void) {
    this.events[event] ??= new Listeners();
    return { remove: this.events[event].add(handler) };
  }
  /**
   * Handlers receive the string 'event', which a test below recognises. Without listeners nothing
   * happens.
   */
  emit = (event: string) => this.events[event]?.call('event');
  countListeners = () =>
    Object.values(this.events).reduce((count, listeners) => count + listeners.size, 0);
}

/**
 * Setting the centre or the zoom fires no event here, so a test that needs one has to emit it.
 */
class FakeMap extends FakeSource {
  center: ServicePoint;
  zoom: number;
  constructor(
    readonly box: HTMLElement,
    readonly settings: MapSettings,
  ) {
    super();
    this.center = settings.center ?? { lat: 0, lng: 0 };
    this.zoom = settings.zoom ?? 0;
    maps.push(this);
  }
  /**
   * As in the real library, the centre is read through functions, though it is set with plain
   * numbers.
   */
  getCenter = () => ({ lat: () => this.center.lat, lng: () => this.center.lng });
  getZoom = () => this.zoom;
  setCenter(center: ServicePoint) {
    this.center = center;
  }
  setZoom(zoom: number) {
    this.zoom = zoom;
  }
}

/**
 * A marker that is taken off the map stays in `markers` with an empty `map`, so tests can tell
 * removed ones from those still shown.
 */
class FakeMarker extends FakeSource {
  map: unknown;
  position: ServicePoint;
  icon?: MarkerIcon;
  constructor(settings: { map: FakeMap; position: ServicePoint; icon?: MarkerIcon }) {
    super();
    this.map = settings.map;
    this.position = settings.position;
    this.icon = settings.icon;
    markers.push(this);
  }
  setMap(map: unknown) {
    this.map = map;
  }
  setPosition(position: ServicePoint) {
    this.position = position;
  }
  setIcon(icon: MarkerIcon) {
    this.icon = icon;
  }
}

const opened = vi.fn();
class FakeInfoWindow {
  private content?: HTMLElement;
  setContent(content: HTMLElement) {
    this.content = content;
  }
  /**
   * Reports the marker's index and the text of each line. Markup in a name survives in that text
   * only if it was inserted as text and not as HTML.
   */
  open = (_map: FakeMap, marker: FakeMarker) =>
    opened(
      markers.indexOf(marker),
      [...(this.content?.children ?? [])].map((line) => line.textContent),
    );
  close = () => {};
}

let maps: FakeMap[] = [];
let markers: FakeMarker[] = [];
const library = { Map: FakeMap, Marker: FakeMarker, InfoWindow: FakeInfoWindow };
/**
 * The & in the key shows whether the key is encoded in the script's address.
 */
const credentialsProvider = { getMapClientId: async () => ({ serverKey: 'a&b', clientId: 'c' }) };
const listScripts = () => [...document.scripts].filter(({ src }) => src.includes('gmap_cb_'));

/** A script that calls the given callback, like the script of the maps service. */
const SCRIPT = `data:text/javascript,${encodeURIComponent(
  "globalThis[new URLSearchParams(document.currentScript.src.split('?').pop()).get('callback')]()//",
)}`;

beforeEach(() => {
  maps = [];
  markers = [];
  opened.mockClear();
  Object.assign(globalThis, { fakeMaps: library });
  globalThis.siteSettings = { maps: { address: SCRIPT, library: 'fakeMaps' } };
});
afterEach(() => {
  globalThis.siteSettings = undefined;
  vi.restoreAllMocks();
});

/**
 * The map appears only after the credentials and the script have arrived, hence the wait. `change`
 * draws with the first props plus the given ones, so changes don't add up: a later call drops the
 * `width` of an earlier one.
 */
async function showMap(props: React.ComponentProps<typeof RoadMap>) {
  const mount = (changed = {}) => (
    <RoadMap credentialsProvider={credentialsProvider} {...props} {...changed} />
  );
  const screen = await render(mount());
  await vi.waitFor(() => expect(maps).toHaveLength(1));
  const [map] = maps;
  if (!map) throw new Error('There is no map.');
  return { map, change: (changed: object) => screen.rerender(mount(changed)), ...screen };
}

// This test has to be the first one, since a script that has loaded stays on the page.
test('a script that fails is loaded again by the next map, and once for all of them', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  // Without a key no script is requested, and the map only logs the message below.
  const nobody = { getMapClientId: async () => ({}) };
  await render(<RoadMap credentialsProvider={nobody} />);
  await vi.waitFor(() =>
    expect(error).toHaveBeenCalledWith('No Google Maps credentials available'),
  );

  globalThis.siteSettings = { maps: { address: 'blob:gone', library: 'fakeMaps' } };
  // The list of scripts is also empty before the script is added. Waiting for `append` first makes
  // sure that the empty list means it was removed after failing.
  const failing = vi.spyOn(document.body, 'append');
  await render(<RoadMap credentialsProvider={credentialsProvider} />);
  await vi.waitFor(() => expect(failing).toHaveBeenCalled());
  await vi.waitFor(() => expect(listScripts()).toEqual([]));

  globalThis.siteSettings = { maps: { address: SCRIPT, library: 'fakeMaps' } };
  // Both maps start together and have to share one script.
  await render(
    <>
      <RoadMap credentialsProvider={credentialsProvider} />
      <RoadMap credentialsProvider={credentialsProvider} />
    </>,
  );
  await vi.waitFor(() => expect(maps).toHaveLength(2));
  expect(listScripts().map(({ src }) => src.split('?').pop())).toEqual([
    expect.stringMatching(/^key=a%26b&callback=gmap_cb_\w+$/),
  ]);
});

test('the map stays where the user moved it until its owner moves it', async () => {
  const onCenterChanged = vi.fn();
  const onZoomChanged = vi.fn();
  const { map, change, unmount } = await showMap({
    zoom: 5,
    mapConfig: { mapTypeControl: true, zoom: 6, styles: [] },
    onCenterChanged,
    onZoomChanged,
  });
  // `mapConfig` wins over the map's own props, so the zoom is 6 and not 5, while defaults such as
  // `fullscreenControl` stay.
  expect(map.settings).toMatchObject({ mapTypeControl: true, fullscreenControl: true, zoom: 6 });
  expect(map.settings.styles).toHaveLength(1);
  // Plays a user who moves the map: the position changes first and the events follow, without a
  // call of the setters.
  Object.assign(map, { center: { lat: 1, lng: 2 }, zoom: 9 });
  map.emit('center_changed');
  map.emit('zoom_changed');
  expect(onCenterChanged).toHaveBeenCalledWith({ latitude: 1, longitude: 2 });
  expect(onZoomChanged).toHaveBeenCalledWith(9);

  await change({ width: 300 });
  // Drawing again for another reason must not bring back the zoom that the owner gave at first.
  expect([map.center, map.zoom]).toEqual([{ lat: 1, lng: 2 }, 9]);
  const setCenter = vi.spyOn(map, 'setCenter');
  // An owner that stores the reported centre hands back the place where the map already is, and
  // this must not move it again.
  await change({ center: { latitude: 1, longitude: 2 } });
  expect(setCenter).not.toHaveBeenCalled();
  await change({ center: { latitude: 3, longitude: 4 } });
  // Only the centre was changed by the owner, so the user's zoom of 9 stays.
  expect([map.center, map.zoom]).toEqual([{ lat: 3, lng: 4 }, 9]);
  await unmount();
  expect(map.countListeners()).toBe(0);
});

test('markers on one spot spread, and the chosen one tells its fields as text', async () => {
  const spot = { latitude: 50, longitude: 10 };
  const people = ['Ana', '<b>Bram</b>', 'Lía'].map((name) => ({ ...spot, name, id: 1 }));
  const locations = [...people, { latitude: 51, longitude: 10, name: 'Far' }];
  const { map, change, unmount } = await showMap({ locations, locationAttrs: ['name', 'id'] });
  await vi.waitFor(() => expect(markers).toHaveLength(4));
  // Counts the different latitudes of the three people: 1 if they lie on one spot, 3 if they are
  // spread.
  const listPlaces = () => new Set(markers.slice(0, 3).map(({ position }) => position.lat)).size;

  markers[3]?.emit('click');
  // This place has no `id`, so that line is empty.
  expect(opened).toHaveBeenLastCalledWith(3, ['Far', '']);
  // The first click on a crowded spot only spreads its markers. It takes a second one to open the
  // window.
  markers[1]?.emit('click');
  expect(opened).toHaveBeenCalledTimes(1);
  expect(listPlaces()).toBe(3);
  markers[1]?.emit('click');
  expect(opened).toHaveBeenLastCalledWith(1, ['<b>Bram</b>', '1']);
  // A new list with the same records keeps the markers spread, while a change of zoom puts them
  // back.
  await change({ locations: [...locations] });
  expect(listPlaces()).toBe(3);
  map.emit('zoom_changed');
  expect(listPlaces()).toBe(1);

  await change({ locations: locations.slice(3) });
  // A list with other contents replaces all markers: the four old ones are gone, even that of the
  // place that remains, and a fifth is made for it.
  expect(markers.map((marker) => Boolean(marker.map))).toEqual([false, false, false, false, true]);
  await unmount();
  expect(markers.some((marker) => marker.map)).toBe(false);
});

test('a marker follows its owner, and goes with it', async () => {
  const onClick = vi.fn();
  const { Marker } = RoadMap;
  const coords = { latitude: 1, longitude: 2 };
  // The fragment shows that a marker needn't be a direct child of the map.
  const { change } = await showMap({
    children: (
      <>
        <Marker coords={coords} onClick={onClick} />
      </>
    ),
  });
  await vi.waitFor(() => expect(markers).toHaveLength(1));
  expect(markers[0]?.icon).toEqual({ url: '/images/googlemap/red-small-dot2.png' });
  markers[0]?.emit('click');
  expect(onClick).toHaveBeenCalledWith('event');
  const { CURRENT_LOCATION } = Marker.Icons;
  const moved = { latitude: 3, longitude: 4 };
  await change({
    children: (
      <>
        <Marker coords={moved} icon={CURRENT_LOCATION} isSelected />
      </>
    ),
  });
  // The first marker itself has moved and changed its icon; it wasn't replaced by another.
  expect(markers[0]).toMatchObject({ position: { lat: 3, lng: 4 }, icon: null });
  await change({ children: null });
  expect(markers[0]).toMatchObject({ map: null });
  // Its listeners have to go as well, or a removed marker would still call its owner.
  expect(markers[0]?.countListeners()).toBe(0);
});
