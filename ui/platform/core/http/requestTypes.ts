import type { HeaderRecord, RequestFailure } from './transport';

/** The parameters of an address. Their values aren't encoded: callers encode free text themselves. */
export type Query = Record<string, unknown>;

export interface OutgoingRequest {
  setRequestHeader(name: string, value: string): void;
  /** Prevents the request from being sent, or aborts it later. */
  abort(): void;
}

export interface RequestSettings {
  /** The HTTP method. */
  type: string;
  /** The whole address, `BASE_URL` included. */
  url: string;
  headers?: HeaderRecord;
  data?: BodyInit | null;
  /** With false, or without a value, the browser sets the header, as for form data with files. */
  contentType?: string | false;
  /** Has no effect, since data is always sent as it is. Some callers still pass it. */
  processData?: false;
  dataType?: 'json' | 'text' | 'blob';
  /** False bypasses all caches. */
  cache?: boolean;
  /** Called right before the request is sent; returning false prevents that. */
  beforeSend?: (request: OutgoingRequest) => unknown;
  /** Called when the request has ended, however it has. */
  complete?: () => void;
}

export interface RequestOptions {
  /**
   * Resolves with a `FullResponse` in place of the body. That is the default for responses with status 201
   * and 204; with false they give the body too, or null when there is none.
   */
  fullResponse?: boolean;
  /** A failure rejects with a `RawServerError` and shows nothing. Wins over `errorHandler`. */
  isReturnErrors?: boolean;
  /** Handles an error response. What it returns or throws becomes the request's result. */
  errorHandler?: (failure: RequestFailure) => unknown;
  /** Handles failures to reach the service. What it returns or throws becomes the request's result. */
  offlineHandler?: (outage: {
    error: RequestFailure;
    defaultHandler: () => Promise<never>;
  }) => unknown;
  /**
   * Whether an outage shows a warning. By default each failed write shows one, and the first failed read of
   * an outage. False for callers that show the failure themselves.
   */
  canShowOfflineModal?: boolean;
  /**
   * For requests that the user hasn't started. A failure shows nothing and rejects with a `RawServerError`,
   * and a 401 doesn't end the session.
   */
  isBackground?: boolean;
  /**
   * For a read whose caller has to know if it fails. Other reads resolve with null if the phone app can't
   * reach the service, and stay pending once the session has ended.
   */
  isRequired?: boolean;
  /**
   * For a POST that only reads, since its parameters don't fit into an address. It has the shorter time limit
   * of reads, and after a lost response nobody is warned that something may have been saved.
   */
  isRead?: boolean;
  /**
   * How long the request may wait for the beginning of its response, in ms: by default a minute for a read,
   * three for a write. Uploads and other slow requests set it.
   */
  answerTimeout?: number;
}

export interface FullResponse<T = unknown> {
  data: T;
  /** The request as it was sent. */
  config: Omit<RequestSettings, 'beforeSend' | 'complete'>;
  success: true;
  /** The response's headers by lower-case name. */
  headers: Record<string, string>;
  statusCode: number;
  code: 'success' | 'nocontent';
}

/** What a request rejects with when it was aborted, or when the user already knows the reason. */
export interface AbortedRequest {
  isHttpRequestAborted: true;
}
