import { getErrorMessage } from './isLoadFailure';

interface Retry {
  /**
   * The number of the next try to load a module. It makes the module's address new, since some browsers never
   * request an address again after a failure.
   */
  count: number;
  /** The import from a changed address after a failure. Callers share it, so that the module runs once. */
  part?: Promise<unknown>;
}

/** Modules that have failed to load, by their original address. */
const retries = new Map<string, Retry>();

/**
 * Waits for an `import()`. Some browsers never request a module again after a failure, so the next call for
 * the same module imports it from a new address.
 */
export async function loadPart<Part>(part: Promise<Part>): Promise<Part> {
  try {
    return await part;
  } catch (error) {
    const address = /dynamically imported module: (\S+)/.exec(getErrorMessage(error))?.[1];
    if (!address) throw error;
    const retry = retries.get(address);
    if (!retry) {
      retries.set(address, { count: 1 });
      throw error;
    }
    retry.part ??= importAnew(address, retry);
    return retry.part as Promise<Part>;
  }
}

async function importAnew(address: string, retry: Retry): Promise<unknown> {
  const url = new URL(address);
  url.searchParams.set('retry', String(retry.count));
  try {
    return await import(/* @vite-ignore */ url.href);
  } catch (error) {
    retry.count += 1;
    retry.part = undefined;
    throw error;
  }
}
