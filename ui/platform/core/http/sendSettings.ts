/*
 * Turns a caller's settings into a request for `sendRequest`. Headers are put together first, then
 * `beforeSend` may change them or hold the request back, and only then is it sent.
 */
import { $headers } from '@tovu/runtime';
import type { FullResponse, RequestSettings } from './requestTypes';
import { isServiceAddress } from './serviceAddress';
import { getSignatureFor } from './signature';
import { defaultHeaders, mergeHeaders, sendRequest } from './transport';

/**
 * Sends a request, with the session's headers if it goes to the service. There is no `handle` when
 * `beforeSend` has prevented the request.
 */
export function sendSettings(settings: RequestSettings, answerTimeout?: number) {
  // `config` is a copy, so replacing its headers leaves the caller's settings untouched.
  const { beforeSend, complete, ...config } = settings;
  const { type, url, contentType } = config;
  const isOwn = isServiceAddress(url);
  const signature = isOwn ? getSignatureFor(type, url) : undefined;
  // Session headers and the signature are added for the service's own addresses only, so other
  // hosts don't receive them.
  config.headers = mergeHeaders(
    ...(isOwn ? [defaultHeaders, $headers.get()] : []),
    contentType ? { 'Content-Type': contentType } : undefined,
    settings.headers,
    { 'x-signature': signature },
  );

  // Declared before `beforeSend` runs, because its `abort` serves both times: earlier it prevents
  // sending, later it aborts the running request.
  let handle: ReturnType<typeof sendRequest> | undefined;
  let isHeldBack = false;
  const verdict = beforeSend?.({
    setRequestHeader(name, value) {
      config.headers = mergeHeaders(config.headers, { [name]: value });
    },
    abort() {
      isHeldBack = true;
      handle?.abort();
    },
  });
  // Only an explicit false prevents sending; a `beforeSend` that returns nothing lets the request
  // go.
  if (!isHeldBack && verdict !== false) handle = send(config, answerTimeout);
  const finish = () => complete?.();
  // Passing `finish` for both outcomes runs `complete` after failures too. A request that was held
  // back has no promise, so `complete` isn't called.
  handle?.promise.then(finish, finish);
  return { config, signature, handle };
}

function send(config: FullResponse['config'], answerTimeout?: number) {
  const { type, url, headers, data, dataType, cache } = config;
  return sendRequest({
    method: type,
    url,
    headers,
    body: data,
    responseType: dataType,
    cache,
    answerTimeout,
  });
}
