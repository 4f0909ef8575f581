import { isObject } from '../objects/objectUtils';
import { sharedScope } from './sharedScope';

export type ModuleRecord = Record<string, unknown>;

/** The global variable that gives access to another team's module. It has the module's name. */
interface Container {
  init: (scope: typeof sharedScope) => unknown;
  get: (path: string) => Promise<() => ModuleRecord>;
}

/** The modules of other teams, by the address of their entry file. */
const containers = new Map<string, Promise<Container>>();

/** Loads what a separately built module exposes under a path. */
export async function loadRemoteModule(module: string, path: string, version?: string) {
  const address = getEntryAddress(import.meta.env.BASE_URL, module, version);
  const container = await loadContainer(module, address);
  await container.init(sharedScope);
  const getRecord = await container.get(path);
  return getRecord();
}

/**
 * Remote modules are in a folder beside the client. If the service itself hosts them, there is only one
 * version of each module. Elsewhere, the last segment of the client's base address is a version, which is
 * replaced by the module's version.
 */
export function getEntryAddress(base: string, module: string, version?: string) {
  let folder = base.replace(/\/$/, '');
  if (version && !folder.startsWith('/ta/')) {
    folder = folder.replace(/(?<!\/)\/[^/]+$/, () => `/${encodeURIComponent(version)}`);
  }
  return `${folder}/@modules/${encodeURIComponent(module)}/remoteEntry.js`;
}

/** Runs a module's entry file once. If it fails or defines no module, the next call loads it again. */
function loadContainer(module: string, address: string) {
  const known = containers.get(address);
  if (known) return known;
  const script = document.createElement('script');
  const loading = runScript(script, address).then(() => {
    const container: unknown = Reflect.get(globalThis, module);
    if (isContainer(container)) return container;
    // The network has sent another page instead of the script, such as the sign-in page of a hotel.
    throw new Error(`Module ${module} not found in global scope`);
  });
  containers.set(address, loading);
  loading.catch(() => {
    containers.delete(address);
    script.remove();
  });
  return loading;
}

function runScript(script: HTMLScriptElement, address: string) {
  return new Promise<void>((resolve, reject) => {
    script.onload = () => resolve();
    script.onerror = () => reject(new Error(`Failed to load script: ${address}`));
    script.async = true;
    script.src = address;
    document.head.append(script);
  });
}

function isContainer(value: unknown): value is Container {
  return isObject(value) && typeof value.init === 'function' && typeof value.get === 'function';
}
