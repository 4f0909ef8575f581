interface Prefetched {
  headers: string;
  /** The body of a prefetched POST request. */
  body?: string;
  controller: AbortController;
  answer: Promise<Response>;
}

/** Prefetched requests by address. */
const prefetched = new Map<string, Prefetched>();

/**
 * Sends a request that the client will need as soon as its scripts have loaded. The first request with the
 * same address, headers and body then gets the response, or its failure.
 */
export function prefetch(url: string, headers: Record<string, string>, body?: string) {
  const controller = new AbortController();
  const method = body === undefined ? 'GET' : 'POST';
  const { signal } = controller;
  const answer = read(url, { method, headers, body, cache: 'no-store', signal });
  // Prevents an unhandled rejection: the request that takes the response reports the failure.
  answer.catch(() => {});
  prefetched.set(url, { headers: JSON.stringify(headers), body, controller, answer });
  return answer;
}

/** A prefetched response that no request has taken yet. It stays available for that request. */
export const peekPrefetched = (url: string) => prefetched.get(url)?.answer;

/** Reads the whole response, so that its text is available at once. */
async function read(url: string, request: RequestInit) {
  const response = await fetch(url, request);
  const text = await response.text();
  return Object.assign(response, { text: async () => text });
}

/** Like `fetch`, but returns the prefetched response when there is one. */
export function fetchPrefetched(url: string, request: RequestInit) {
  const found = prefetched.get(url);
  const isQuestion = found?.body !== undefined;
  if (!found || request.method !== (isQuestion ? 'POST' : 'GET')) return fetch(url, request);
  const isSame = found.headers === JSON.stringify(request.headers) && found.body === request.body;
  if (isSame || isQuestion) prefetched.delete(url);
  if (!isSame) {
    // Aborts the prefetched POST, since no later request will take its response.
    if (isQuestion) found.controller.abort();
    return fetch(url, request);
  }
  request.signal?.addEventListener('abort', () => found.controller.abort());
  return found.answer;
}

/** Drops all prefetched responses, so that every request is sent again. */
export function dropPrefetched() {
  for (const { controller } of prefetched.values()) controller.abort();
  prefetched.clear();
}
