import { User } from '@tovu/runtime';
import { isDefined, isPlainObject } from '../../runtime/objects/objectUtils';
import { decodePiece } from './decodePiece';

/** Reads a query text without its "?". What follows a second "=" in a part is dropped. */
export function parseQueryString(text = ''): Record<string, string> {
  const parts = text.split('&').filter(Boolean);
  return Object.fromEntries(
    parts.map((part) => {
      const [key = '', value = ''] = part.split('=');
      return [decodePiece(key), decodePiece(value)];
    }),
  );
}

/** Writes a record as query text; lists and records in it in bracket notation. */
export function encodeQueryParams(params: Record<string, unknown>, keepEmpty = false) {
  return Object.entries(params)
    .filter(([, value]) => keepEmpty || !isBlankValue(value))
    .flatMap(([key, value]) => encodeParam(key, value))
    .join('&');
}

function isBlankValue(value: unknown) {
  return !isDefined(value) || (typeof value === 'string' && !value.trim());
}

function encodeParam(key: string, value: unknown): string[] {
  if (Array.isArray(value)) {
    return value.flatMap((item, i) => {
      // In query keys, items have an index only if they are lists or records: `a[0][b]=1`, but `a[]=1`.
      const hasKeys = Array.isArray(item) || isPlainObject(item);
      return encodeParam(`${key}[${hasKeys ? i : ''}]`, item);
    });
  }
  if (isPlainObject(value)) {
    return Object.entries(value).flatMap(([name, item]) => encodeParam(`${key}[${name}]`, item));
  }
  return [`${encodeURIComponent(key)}=${encodeURIComponent(String(value ?? ''))}`];
}

/** Returns "" unless there are both an address and parameters. Joins them without encoding. */
export function joinQueryParamsToUrl(address: unknown, params: unknown) {
  if (typeof address !== 'string' || !isPlainObject(params)) return '';
  const pairs = Object.entries(params).map(([key, value]) => `${key}=${value}`);
  return pairs.length ? `${address}?${pairs.join('&')}` : '';
}

export function removeQueryParamsFromUrl(address: unknown) {
  return typeof address === 'string' ? address.split('?', 1)[0] : undefined;
}

/** The current page's address with another hash route. */
export function buildFullUrl(route: string) {
  return `${location.pathname}${location.search}#${route}`;
}

/** A link that opens a route inside the installed app too. */
export function makeAppLink(route: string) {
  const company = encodeURIComponent(User.company?.short_name ?? '');
  return `${location.protocol}//${location.host}/ta/in-app/${company}/${route.replace('#', '')}`;
}

/** Whether a full address leads away from the current page. */
export function isExternalUrl(address: string) {
  const { protocol, host, pathname } = location;
  return address.startsWith('http') && !address.startsWith(`${protocol}//${host}${pathname}`);
}

/** The company's short name, from a page such as "/ta/acme.home". */
export function getCompanySNFromPath() {
  return /ta\/(.*)\.home$/i.exec(location.pathname)?.[1];
}

export function isCareersOrJobsUrl() {
  return /\/[^/]+\.(careers|jobs)/.test(location.pathname);
}

export function isCareersPage() {
  return /careerssearch|showjob/i.test(location.search);
}
