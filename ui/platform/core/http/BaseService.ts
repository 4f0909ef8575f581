import { Session } from '../session/Session';
import { Device } from '../shell/Device';
import { AbortableCollection } from './AbortableCollection';
import { messagePort } from './messagePort';
import { PageExit } from './PageExit';
import { isSessionReplaced, rejectForReload } from './replacedSession';
import type {
  AbortedRequest,
  FullResponse,
  Query,
  RequestOptions,
  RequestSettings,
} from './requestTypes';
import { ServerErrorHandler } from './ServerErrorHandler';
import { sendSettings } from './sendSettings';
import { BASE_URL } from './serviceAddress';
import { addDefaultHeaders, addSessionHeaders } from './sessionHeaders';
import { dropSignature, keepSignature } from './signature';
import {
  createFailure,
  type HeaderRecord,
  mergeHeaders,
  type RequestFailure,
  type TransportAnswer,
} from './transport';

const UNREACHABLE = [0, 502, 503, 504];
/** How long to wait for a response to begin, in ms. Writes get more time than any healthy save takes. */
const ANSWER_TIMEOUTS = { read: 60_000, write: 180_000 };

/**
 * The client of the service's REST interface. Data services extend it or hold an instance, and name the type
 * that they expect: `this.get<Team[]>('/ui/teams')`. Inside the phone app, a read resolves with null when the
 * service can't be reached. A write without a response is a failure everywhere.
 */
export class BaseService {
  private static isStarted = false;
  private readonly isReturnErrors: boolean;
  private readonly abortableContext?: AbortableCollection;

  /** A subclass may handle the errors of all its requests here. */
  errorHandler?(failure: RequestFailure): unknown;

  constructor({
    isReturnErrors = false,
    abortableContext,
  }: { isReturnErrors?: boolean; abortableContext?: AbortableCollection } = {}) {
    this.isReturnErrors = isReturnErrors;
    this.abortableContext = abortableContext;
  }

  /** Reads the session's headers from the page. The first request does so when nothing else has. */
  static start() {
    if (BaseService.isStarted) return;
    BaseService.isStarted = true;
    addSessionHeaders();
    PageExit.start();
  }

  /** An instance for a single task, whose requests `abortRequestsAndDestroy` ends. */
  static createAbortableInstance() {
    return new BaseService({ abortableContext: new AbortableCollection() });
  }

  abortRequestsAndDestroy() {
    if (!this.abortableContext) throw new Error('This operation is unsupported');
    this.abortableContext.abortAll();
  }

  get<T = unknown>(path: string, query?: Query, headers?: HeaderRecord, options?: RequestOptions) {
    const url = toAddress(path) + this.composeQuery(query);
    return this.makeRequest<T | null>(
      { type: 'GET', url, headers, dataType: 'json', cache: false },
      options,
    );
  }

  /** Resolves with the response's headers only. */
  async head(path: string, query?: Query) {
    const url = toAddress(path) + this.composeQuery(query);
    const answer = await this.makeRequest<FullResponse | null>(
      { type: 'HEAD', url, cache: false },
      { fullResponse: true },
    );
    return answer?.headers ?? null;
  }

  post<T = unknown>(
    path: string,
    body?: unknown,
    headers?: HeaderRecord,
    options?: RequestOptions,
  ) {
    return this.sendJson<T>('POST', path, body, headers, options);
  }

  put<T = unknown>(
    path: string,
    body?: unknown,
    headers?: HeaderRecord,
    options?: RequestOptions,
    dataType: RequestSettings['dataType'] = 'json',
  ) {
    const overridden = mergeHeaders(headers, { 'X-HTTP-Method-Override': 'PUT' });
    return this.sendJson<T>('PUT', path, body, overridden, options, dataType);
  }

  patch<T = unknown>(
    path: string,
    body?: unknown,
    headers?: HeaderRecord,
    options?: RequestOptions,
    dataType: RequestSettings['dataType'] = 'json',
  ) {
    return this.sendJson<T>('PATCH', path, body, headers, options, dataType);
  }

  delete<T = unknown>(
    path: string,
    query?: Query,
    headers?: HeaderRecord,
    options?: RequestOptions,
  ) {
    const url = toAddress(path) + this.composeQuery(query);
    const overridden = mergeHeaders(headers, { 'X-HTTP-Method-Override': 'DELETE' });
    return this.makeRequest<T>(
      { type: 'DELETE', url, headers: overridden, dataType: 'json' },
      options,
    );
  }

  private sendJson<T>(
    type: string,
    path: string,
    body: unknown,
    headers?: HeaderRecord,
    options?: RequestOptions,
    dataType?: RequestSettings['dataType'],
  ) {
    const data = JSON.stringify(body);
    const url = toAddress(path);
    return this.makeRequest<T>(
      { type, url, headers, data, contentType: 'application/json', dataType },
      options,
    );
  }

  /**
   * Sends requests that `get`, `post` and the like don't cover. Once the session has ended, the promise of a
   * read stays pending, unless `isRequired` or `isBackground` is set.
   */
  async makeRequest<T = unknown>(
    settings: RequestSettings,
    callOptions: RequestOptions = {},
  ): Promise<T> {
    BaseService.start();
    const isWrite = settings.type !== 'GET' && settings.type !== 'HEAD';
    const options = callOptions.isBackground
      ? { ...callOptions, isReturnErrors: true, canShowOfflineModal: false }
      : callOptions;
    if (Session.isEnded()) {
      return options.isBackground ? rejectAborted() : dropRequest(isWrite, options);
    }
    if (isSessionReplaced()) return rejectForReload(isWrite);
    if (this.abortableContext?.isDestroyed()) {
      console.debug('[BaseService] Context was destroyed, therefore the request is skipped');
      return rejectAborted();
    }

    const kind = isWrite && !options.isRead ? 'write' : 'read';
    const { answerTimeout = ANSWER_TIMEOUTS[kind] } = options;
    const { config, signature, handle } = sendSettings(settings, answerTimeout);
    if (!handle) return rejectAborted();
    this.abortableContext?.add(handle);
    try {
      const answer = await handle.promise;
      if (isWrite && isWebPage(answer.data)) {
        throw createFailure({ ...answer, text: String(answer.data) });
      }
      ServerErrorHandler.endOutage();
      const { fullResponse = answer.status === 201 || answer.status === 204 } = options;
      return (fullResponse ? toFullResponse(answer, config) : answer.data) as T;
    } catch (failure) {
      return this.handleFailure(failure as RequestFailure, isWrite, options) as Promise<T>;
    } finally {
      if (signature) dropSignature(signature);
      this.abortableContext?.remove(handle);
    }
  }

  private async handleFailure(failure: RequestFailure, isWrite: boolean, options: RequestOptions) {
    if (failure.statusText === 'abort') {
      console.debug('[BaseService] Request was aborted by context');
      return rejectAborted();
    }
    await PageExit.whenStaying();
    if (failure.status === 401 && !options.isBackground) {
      Session.expire(false);
      return dropRequest(isWrite, options);
    }
    if (isUnreachable(failure)) {
      if (Device.hybrid && !isWrite) {
        return options.isRequired ? ServerErrorHandler.offlineHandler(false, failure) : null;
      }
      const { canShowOfflineModal = isWrite || !ServerErrorHandler.isOutageKnown } = options;
      const defaultHandler = () =>
        ServerErrorHandler.offlineHandler(canShowOfflineModal, failure, isWrite && !options.isRead);
      return options.offlineHandler
        ? options.offlineHandler({ error: failure, defaultHandler })
        : defaultHandler();
    }
    if (options.isReturnErrors) return ServerErrorHandler.rawErrorsHandler(failure);
    if (options.errorHandler) return options.errorHandler(failure);
    if (this.isReturnErrors) return ServerErrorHandler.rawErrorsHandler(failure);
    return this.errorHandler ? this.errorHandler(failure) : ServerErrorHandler.handler(failure);
  }

  /** Headers that go with every request to the service from now on. */
  setupAjax({ headers }: { headers?: HeaderRecord }) {
    addDefaultHeaders(headers);
  }

  composeQuery(query?: Query | null) {
    const entries = typeof query === 'object' ? Object.entries(query ?? {}) : [];
    if (!entries.length) return '';
    return `?${entries.map(([key, value]) => `${key}=${value ?? ''}`).join('&')}`;
  }

  /** The headers of a failure's `getAllResponseHeaders`, by lower-case name. */
  parseHeaders(text: string): Record<string, string> {
    const headers = text.matchAll(/^([^:\r\n]+):(.*)$/gm);
    return Object.fromEntries(
      Array.from(headers, ([, name = '', value = '']) => [name.trim().toLowerCase(), value.trim()]),
    );
  }

  addSignature(signature: { token: string; ttl: number }) {
    warnOfSignature('addSignature');
    keepSignature(signature);
  }

  removeSignature() {
    warnOfSignature('removeSignature');
    dropSignature();
  }
}

function toAddress(path: string) {
  return path.startsWith('http') ? path : BASE_URL + path;
}

/** Whether a network has responded in the service's place, such as with the login page of a hotel's Wi-Fi. */
export function isWebPage(body: unknown) {
  if (typeof body !== 'string' || !/^\s*</.test(body)) return false;
  const markup = body.replaceAll(/<!--.*?-->|<\?.*?>/gs, '');
  return /^\s*<(!doctype html|html|head|title|meta|script|body)\b/i.test(markup);
}

export function isUnreachable({ status, responseText }: RequestFailure) {
  return UNREACHABLE.includes(status) || (status < 300 && isWebPage(responseText));
}

function toFullResponse<T>(
  { data, headers, status }: TransportAnswer<T>,
  config: FullResponse['config'],
): FullResponse<T> {
  return {
    data,
    config,
    success: true,
    headers: Object.fromEntries(headers),
    statusCode: status,
    code: status === 204 || config.type === 'HEAD' ? 'nocontent' : 'success',
  };
}

function never() {
  return new Promise<never>(() => {});
}

/**
 * Handles a request after the session's end. Reads without `isRequired` stay pending. Other requests reject
 * if the user decides to stay on the page instead of signing in again.
 */
async function dropRequest(isWrite: boolean, { isRequired }: RequestOptions) {
  if (!isWrite && !isRequired) return never();
  await messagePort.sessionEnded(isWrite);
  return rejectAborted();
}

function rejectAborted() {
  return Promise.reject<never>({ isHttpRequestAborted: true } satisfies AbortedRequest);
}

function warnOfSignature(name: string) {
  console.warn(
    `${name} is deprecated and will be removed. Please bypass signature directly to particular request`,
  );
}
