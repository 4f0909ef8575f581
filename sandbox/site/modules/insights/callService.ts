import { $headers } from '@tovu/runtime';

/** Sends a request in the session of the page, and in the user's language. */
export function callService(path: string, { headers, ...options }: RequestInit = {}) {
  const query = new URLSearchParams(location.search);
  const token = /(?:^|; )XSRF-TOKEN=([^;]*)/.exec(document.cookie)?.[1] ?? query.get('sft');
  return fetch(`/ta/rest${path}`, {
    ...options,
    headers: {
      ...$headers.get(),
      'X-ACTIVE-SESSION-ID': query.get('ActiveSessionId') ?? '',
      'X-XSRF-TOKEN': decodeURIComponent(token ?? ''),
      ...headers,
    },
  });
}
