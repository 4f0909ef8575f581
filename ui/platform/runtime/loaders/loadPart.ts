import { getErrorMessage } from './isLoadFailure';

interface Retry {
  /** Which new address comes next. */
  count: number;
  /** The part under that address; shared, since one more address would make a second instance. */
  part?: Promise<unknown>;
}

/** Parts that have failed, by their own address. */
const retries = new Map<string, Retry>();

/**
 * Waits for an `import()`. Some browsers remember a failed one for the life of the page, so the next
 * call for the same part asks for it under a new address.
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
