import type { HeaderRecord, RequestFailure } from './transport';

/** Values go into the address as they are: whoever passes a free text encodes it. */
export type Query = Record<string, unknown>;

/** A request that is about to go. */
export interface OutgoingRequest {
  setRequestHeader(name: string, value: string): void;
  /** Holds it back, and later ends it. */
  abort(): void;
}

export interface RequestSettings {
  /** The method. */
  type: string;
  /** The whole address, `BASE_URL` included. */
  url: string;
  headers?: HeaderRecord;
  data?: BodyInit | null;
  /** False, or none, lets the browser set it, as for form data with files. */
  contentType?: string | false;
  /** For callers that say so: data always goes as it is. */
  processData?: false;
  dataType?: 'json' | 'text' | 'blob';
  /** False bypasses all caches. */
  cache?: boolean;
  /** Called right before the request goes; false holds it back. */
  beforeSend?: (request: OutgoingRequest) => unknown;
  /** Called when the request has ended, however it has. */
  complete?: () => void;
}

export interface RequestOptions {
  /**
   * Resolves with a `FullResponse` in place of the body. Answers of 201 and 204 do so by themselves,
   * unless this is false: then their body comes alone, too, and null where there is none.
   */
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
  /**
   * Whether an outage shows a warning. Without a word on it each failed write does, and in each outage
   * the first read. False for what tells of it in its own place.
   */
  canShowOfflineModal?: boolean;
  /**
   * For requests that nobody asked for. Nobody hears of their failure: it rejects with a
   * `RawServerError` and shows nothing, and a 401 doesn't end the session.
   */
  isBackground?: boolean;
  /**
   * A read that its caller can't do without: in an outage it rejects inside the phone shell, too, and
   * after the session's end once the person stays on the page.
   */
  isRequired?: boolean;
  /**
   * For a POST that only asks, since its question doesn't fit into an address: without an answer, nobody
   * is told that something may be saved, or waits as long as for a write.
   */
  isRead?: boolean;
  /**
   * How long the answer may take to begin, in ms: a minute for a read, three for a write. Uploads, and
   * whoever expects more, say so.
   */
  answerTimeout?: number;
}

export interface FullResponse<T = unknown> {
  data: T;
  /** The request as it was sent. */
  config: Omit<RequestSettings, 'beforeSend' | 'complete'>;
  success: true;
  /** By lower-case name. */
  headers: Record<string, string>;
  statusCode: number;
  code: 'success' | 'nocontent';
}

/** What a request rejects with whose owner has gone, or needs no further word. */
export interface AbortedRequest {
  isHttpRequestAborted: true;
}
