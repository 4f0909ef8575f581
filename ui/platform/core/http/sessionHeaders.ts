import { getCookie } from '../dom/getCookie';
import { SessionTokens } from '../session/SessionTokens';
import { defaultHeaders, type HeaderRecord } from './transport';

/** Adds headers to all further requests to the service. A header without a value changes nothing. */
export function addDefaultHeaders(headers: HeaderRecord = {}) {
  for (const [name, value] of Object.entries(headers)) {
    if (value) defaultHeaders[name] = value;
  }
}

export function addSessionHeaders() {
  addDefaultHeaders({
    Authentication: getCookie('TestAuth'),
    'X-XSRF-TOKEN': SessionTokens.getSessionFixationToken(),
    'X-ACTIVE-SESSION-ID': SessionTokens.getActiveSessionId(),
  });
}
