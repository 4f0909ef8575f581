import { fetchPrefetched } from './prefetch';
import { isServiceAddress } from './serviceAddress';

export type HeaderRecord = Record<string, string | undefined>;

interface TransportRequest {
  method?: string;
  url: string;
  /** Win over the default headers. */
  headers?: HeaderRecord;
  body?: BodyInit | null;
  /** In ms, for all of it; without a limit a request may take as long as it likes. */
  timeout?: number;
  /** The same until the answer begins. */
  answerTimeout?: number;
  /** What the body is read as; by default what the answer says that it is. */
  responseType?: 'json' | 'text' | 'blob';
  /** False bypasses all caches. */
  cache?: boolean;
}

export interface TransportAnswer<T = unknown> {
  /** The body; null when it is empty. */
  data: T;
  status: number;
  statusText: string;
  headers: Headers;
}

/** What a failed request rejects with. */
export interface RequestFailure {
  /** 0 when no answer came. */
  status: number;
  /** "abort", "timeout" or "error" when no answer came, "parsererror" when it can't be read. */
  statusText: string;
  /** The body, when it is JSON. */
  responseJSON?: unknown;
  responseText: string;
  getResponseHeader(name: string): string | null;
  getAllResponseHeaders(): string;
}

interface TransportHandle<T> {
  promise: Promise<TransportAnswer<T>>;
  abort(): void;
}

/** Sent with every request to the service, and to nobody else. */
export const defaultHeaders: HeaderRecord = {};

/** Later records win, whatever the case of the names. */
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
 * Sends a request. Answers of 200 to 299 fulfil the promise, all else rejects it with a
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

/** Made of what is known about the answer; without a status there was none. */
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
