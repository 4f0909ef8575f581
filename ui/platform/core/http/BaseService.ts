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
/** How long a request may take to begin its answer, in ms. No sound save takes that of a write. */
const ANSWER_TIMEOUTS = { read: 60_000, write: 180_000 };

/**
 * The road to the service's REST interface. Data services extend it or hold one, and name what they
 * expect: `this.get<Team[]>('/ui/teams')`. Inside the phone shell a read gives null when the service
 * can't be reached; a write without an answer has failed everywhere.
 */
export class BaseService {
  private static isStarted = false;
  private readonly isReturnErrors: boolean;
  private readonly abortableContext?: AbortableCollection;

  /** A subclass may take refusals over for all its requests. */
  errorHandler?(failure: RequestFailure): unknown;

  constructor({
    isReturnErrors = false,
    abortableContext,
  }: { isReturnErrors?: boolean; abortableContext?: AbortableCollection } = {}) {
    this.isReturnErrors = isReturnErrors;
    this.abortableContext = abortableContext;
  }

  /** Reads the session's values from the page. The first request does it when nobody else has. */
  static start() {
    if (BaseService.isStarted) return;
    BaseService.isStarted = true;
    addSessionHeaders();
    PageExit.start();
  }

  /** For one piece of work, which ends with `abortRequestsAndDestroy`. */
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

  /** Resolves with the headers of the answer alone. */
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
   * For requests that the verbs don't cover. After the session's end it doesn't settle, unless somebody
   * who stays on the page saves or can't do without what is read.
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

/** What networks put in place of an answer, such as the page where a hotel's guests log in. */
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

/** Its session has ended. Who needs it gets it back when the person stays. */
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
