import { SandboxInfoWindow } from './SandboxInfoWindow';
import { SandboxMap } from './SandboxMap';
import { SandboxMarker } from './SandboxMarker';

/** Stands in for the outside maps service: it offers its parts, then calls back as its address asks. */
const { src } = document.currentScript as HTMLScriptElement;
Object.assign(globalThis, {
  sandboxMaps: { Map: SandboxMap, Marker: SandboxMarker, InfoWindow: SandboxInfoWindow },
});
const callback: unknown = Reflect.get(globalThis, new URL(src).searchParams.get('callback') ?? '');
if (typeof callback === 'function') callback();
