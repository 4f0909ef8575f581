import { isObject } from '../objects/objectUtils';
import { sharedScope } from './sharedScope';

export type ModuleRecord = Record<string, unknown>;

/** What the entry file of a remote module leaves in the page, under the module's name. */
interface Container {
  init: (scope: typeof sharedScope) => unknown;
  get: (path: string) => Promise<() => ModuleRecord>;
}

const scripts = new Map<string, Promise<void>>();

/** Loads what a separately built module exposes under a path. */
export async function loadRemoteModule(module: string, path: string, version?: string) {
  await loadScript(getEntryAddress(import.meta.env.BASE_URL, module, version));
  const container: unknown = Reflect.get(globalThis, module);
  if (!isContainer(container)) throw new Error(`Module ${module} not found in global scope`);
  await container.init(sharedScope);
  const getRecord = await container.get(path);
  return getRecord();
}

/**
 * Remote modules lie beside the client. Served by the service itself, there is one version of each;
 * elsewhere the last segment of the client's base address is a version, in whose place theirs goes.
 */
export function getEntryAddress(base: string, module: string, version?: string) {
  let folder = base.replace(/\/$/, '');
  if (version && !folder.startsWith('/ta/')) {
    folder = folder.replace(/(?<!\/)\/[^/]+$/, () => `/${encodeURIComponent(version)}`);
  }
  return `${folder}/@modules/${encodeURIComponent(module)}/remoteEntry.js`;
}

/** Runs a script once in the page; one that failed is tried again by the next call. */
function loadScript(address: string) {
  const known = scripts.get(address);
  if (known) return known;
  const script = document.createElement('script');
  const loading = new Promise<void>((resolve, reject) => {
    script.onload = () => resolve();
    script.onerror = () => {
      scripts.delete(address);
      script.remove();
      reject(new Error(`Failed to load script: ${address}`));
    };
  });
  scripts.set(address, loading);
  script.async = true;
  script.src = address;
  document.head.append(script);
  return loading;
}

function isContainer(value: unknown): value is Container {
  return isObject(value) && typeof value.init === 'function' && typeof value.get === 'function';
}
