import { getErrorMessage } from './isLoadFailure';

/** Under which number a part that has failed is asked for next, by its address. */
const attempts = new Map<string, number>();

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
    const attempt = attempts.get(address) ?? 0;
    attempts.set(address, attempt + 1);
    if (attempt === 0) throw error;
    const loaded = await importAnew(address, attempt);
    // From now on this address is the part's own: one more would make a second instance of it.
    attempts.set(address, attempt);
    return loaded;
  }
}

function importAnew(address: string, attempt: number) {
  const url = new URL(address);
  url.searchParams.set('retry', String(attempt));
  return import(/* @vite-ignore */ url.href);
}
