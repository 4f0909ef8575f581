import { fetchPrefetched } from './prefetch';
import { isServiceAddress } from './serviceAddress';

export type HeaderRecord = Record<string, string | undefined>;

interface TransportRequest {
  method?: string;
  url: string;
  /** The request's own headers, which take precedence over the default ones. */
  headers?: HeaderRecord;
  body?: BodyInit | null;
  /** The limit for the whole request, in ms; there is none by default. */
  timeout?: number;
  /** The limit for the time until the response begins, in ms. */
  answerTimeout?: number;
  /** How the body is read; by default as the response's content type says. */
  responseType?: 'json' | 'text' | 'blob';
  /** False bypasses all caches. */
  cache?: boolean;
}

export interface TransportAnswer<T = unknown> {
  /** The response's body; null when it is empty. */
  data: T;
  status: number;
  statusText: string;
  headers: Headers;
}

/** What a failed request rejects with. */
export interface RequestFailure {
  /** The HTTP status; 0 without a response. */
  status: number;
  /** "abort", "timeout" or "error" without a response, "parsererror" when the response can't be read. */
  statusText: string;
  responseJSON?: unknown;
  responseText: string;
  getResponseHeader(name: string): string | null;
  getAllResponseHeaders(): string;
}

interface TransportHandle<T> {
  promise: Promise<TransportAnswer<T>>;
  abort(): void;
}

/** Headers of every request to the service. They are never sent to other sites. */
export const defaultHeaders: HeaderRecord = {};

/** Merges header records, of which later ones win. Upper and lower case in names doesn't matter. */
export function mergeHeaders(...records: (HeaderRecord | undefined)[]) {
  const merged = new Headers();
  for (const record of records) {
    for (const [name, value] of Object.entries(record ?? {})) {
      if (value !== undefined) merged.set(name, value);
    }
  }
  return Object.fromEntries(merged);
}

/**
 * Sends a request. Responses with status 200 to 299 fulfil the promise; all else rejects it with a
 * `RequestFailure`.
 */
export function sendRequest<T = unknown>(request: TransportRequest): TransportHandle<T> {
  const controller = new AbortController();
  const abort = () => controller.abort('abort');
  return { promise: exchange<T>(request, controller), abort };
}

async function exchange<T>(request: TransportRequest, controller: AbortController) {
  const { signal } = controller;
  const limit = (time?: number) =>
    time ? setTimeout(() => controller.abort('timeout'), time) : undefined;
  const timer = limit(request.timeout);
  const answerTimer = limit(request.answerTimeout);
  let response: Response;
  let content: string | Blob;
  try {
    response = await fetchPrefetched(request.url, {
      method: request.method ?? 'GET',
      headers: mergeHeaders(
        isServiceAddress(request.url) ? defaultHeaders : undefined,
        request.headers,
      ),
      body: request.body,
      cache: request.cache === false ? 'no-store' : 'default',
      signal,
    });
    clearTimeout(answerTimer);
    const isFile = request.responseType === 'blob' && response.ok;
    content = await (isFile ? response.blob() : response.text());
  } catch {
    throw createFailure({ statusText: signal.aborted ? String(signal.reason) : 'error' });
  } finally {
    clearTimeout(timer);
    clearTimeout(answerTimer);
  }
  const { status, statusText, headers } = response;
  const text = typeof content === 'string' ? content : '';
  if (!response.ok) throw createFailure({ status, statusText, headers, text });
  try {
    const data = typeof content === 'string' ? parse(content, request, headers) : content;
    return { data: data as T, status, statusText, headers };
  } catch {
    throw createFailure({ status, statusText: 'parsererror', headers, text });
  }
}

function parse(text: string, { responseType }: TransportRequest, headers: Headers): unknown {
  if (!text) return null;
  const type = headers.get('content-type') ?? '';
  const isJson = responseType ? responseType === 'json' : /\bjson\b/.test(type);
  return isJson ? JSON.parse(text) : text;
}

/** Creates the failure from what is known of the response. Without a status there was no response. */
export function createFailure({
  status = 0,
  statusText = 'error',
  text = '',
  headers = new Headers(),
}: {
  status?: number;
  statusText?: string;
  text?: string;
  headers?: Headers;
}): RequestFailure {
  return {
    status,
    statusText,
    responseJSON: parseJson(text),
    responseText: text,
    getResponseHeader: (name) => headers.get(name),
    getAllResponseHeaders: () =>
      [...headers].map(([name, value]) => `${name}: ${value}\r\n`).join(''),
  };
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
