interface Prefetched {
  headers: string;
  /** Of a question that is sent. */
  body?: string;
  controller: AbortController;
  answer: Promise<Response>;
}

/** By address. */
const prefetched = new Map<string, Prefetched>();

/**
 * Reads what the client will ask for as soon as its scripts are there. The first request with the same
 * address, headers and body then gets the answer, or its failure.
 */
export function prefetch(url: string, headers: Record<string, string>, body?: string) {
  const controller = new AbortController();
  const method = body === undefined ? 'GET' : 'POST';
  const { signal } = controller;
  const answer = read(url, { method, headers, body, cache: 'no-store', signal });
  // Told to whoever takes it.
  answer.catch(() => {});
  prefetched.set(url, { headers: JSON.stringify(headers), body, controller, answer });
  return answer;
}

/** An answer that nobody has taken yet. It stays for the one who will. */
export const peekPrefetched = (url: string) => prefetched.get(url)?.answer;

/** The whole answer, which is there at once when it is asked for. */
async function read(url: string, request: RequestInit) {
  const response = await fetch(url, request);
  const text = await response.text();
  return Object.assign(response, { text: async () => text });
}

/** Like `fetch`, for requests that may have gone out already. */
export function fetchPrefetched(url: string, request: RequestInit) {
  const found = prefetched.get(url);
  const isQuestion = found?.body !== undefined;
  if (!found || request.method !== (isQuestion ? 'POST' : 'GET')) return fetch(url, request);
  const isSame = found.headers === JSON.stringify(request.headers) && found.body === request.body;
  if (isSame || isQuestion) prefetched.delete(url);
  if (!isSame) {
    // The service needn't work out what nobody will ask for.
    if (isQuestion) found.controller.abort();
    return fetch(url, request);
  }
  request.signal?.addEventListener('abort', () => found.controller.abort());
  return found.answer;
}

/** From now on everything is asked for anew. */
export function dropPrefetched() {
  for (const { controller } of prefetched.values()) controller.abort();
  prefetched.clear();
}
