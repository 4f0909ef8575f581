import { SandboxInfoWindow } from './SandboxInfoWindow';
import { SandboxMap } from './SandboxMap';
import { SandboxMarker } from './SandboxMarker';

/** Replaces the script of the external maps service. The script's address names a callback. */
const { src } = document.currentScript as HTMLScriptElement;
Object.assign(globalThis, {
  sandboxMaps: { Map: SandboxMap, Marker: SandboxMarker, InfoWindow: SandboxInfoWindow },
});
const callback: unknown = Reflect.get(globalThis, new URL(src).searchParams.get('callback') ?? '');
if (typeof callback === 'function') callback();
