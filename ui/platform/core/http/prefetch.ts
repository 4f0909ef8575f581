interface Prefetched {
  headers: string;
  controller: AbortController;
  answer: Promise<Response>;
}

/** By address. */
const prefetched = new Map<string, Prefetched>();

/**
 * Reads what the client will ask for as soon as its scripts are there. The first request with the same
 * address and headers then gets the answer, or its failure.
 */
export function prefetch(url: string, headers: Record<string, string>) {
  const controller = new AbortController();
  const answer = read(url, { headers, cache: 'no-store', signal: controller.signal });
  // Told to whoever takes it.
  answer.catch(() => {});
  prefetched.set(url, { headers: JSON.stringify(headers), controller, answer });
  return answer;
}

/** The whole answer, which is there at once when it is asked for. */
async function read(url: string, request: RequestInit) {
  const response = await fetch(url, request);
  const text = await response.text();
  return Object.assign(response, { text: async () => text });
}

/** Like `fetch`, for requests that may have gone out already. */
export function fetchPrefetched(url: string, request: RequestInit) {
  const found = request.method === 'GET' ? prefetched.get(url) : undefined;
  if (!found || found.headers !== JSON.stringify(request.headers)) return fetch(url, request);
  prefetched.delete(url);
  request.signal?.addEventListener('abort', () => found.controller.abort());
  return found.answer;
}

/** From now on everything is asked for anew. */
export function dropPrefetched() {
  for (const { controller } of prefetched.values()) controller.abort();
  prefetched.clear();
}
