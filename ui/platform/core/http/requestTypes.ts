import type { HeaderRecord, RequestFailure } from './transport';

/** Values go into the address as they are: whoever passes a free text encodes it. */
export type Query = Record<string, unknown>;

export interface RequestSettings {
  /** The method. */
  type: string;
  /** The whole address, `BASE_URL` included. */
  url: string;
  headers?: HeaderRecord;
  data?: BodyInit | null;
  /** False, or none, lets the browser set it, as for form data with files. */
  contentType?: string | false;
  dataType?: 'json' | 'text' | 'blob';
  /** False bypasses all caches. */
  cache?: boolean;
}

export interface RequestOptions {
  /** Resolves with a `FullResponse`; answers of 201 and 204 always do. */
  fullResponse?: boolean;
  /** A failure rejects with a `RawServerError` and shows nothing. Wins over `errorHandler`. */
  isReturnErrors?: boolean;
  /** Takes a refusal over: what it returns or throws is the outcome. */
  errorHandler?: (failure: RequestFailure) => unknown;
  /** The same for a service that can't be reached. */
  offlineHandler?: (outage: {
    error: RequestFailure;
    defaultHandler: () => Promise<never>;
  }) => unknown;
  /** False for requests that nobody asked for: an outage then shows no warning. */
  canShowOfflineModal?: boolean;
}

export interface FullResponse<T = unknown> {
  data: T;
  /** The request as it was sent. */
  config: RequestSettings;
  success: true;
  /** By lower-case name. */
  headers: Record<string, string>;
  statusCode: number;
  code: 'success' | 'nocontent';
}

/** What a request rejects with whose owner has gone. */
export interface AbortedRequest {
  isHttpRequestAborted: true;
}
