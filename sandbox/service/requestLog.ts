import type { NextFunction, Request, Response } from 'express';
import { maskSecrets } from '../../ui/platform/core/errors/maskSecrets';
import { now } from './clock';

export interface LoggedRequest {
  time: string;
  /** The method of the request, or "SOCKET" for a message that came through the socket. */
  method: string;
  path: string;
  headers?: Record<string, unknown>;
  body?: unknown;
  /** `undefined` until the response is sent. */
  status?: number;
}

const LIMIT = 2000;
const SECRET_HEADERS = [
  'cookie',
  'authentication',
  'x-xsrf-token',
  'x-active-session-id',
  'x-signature',
];

/**
 * The requests that the service received, the oldest first. Tickets, tokens and session ids are hidden in
 * addresses and headers. Bodies stay as they came, since a secret in a body is a leak that has to be found.
 * Only the fields for passwords are hidden.
 */
export class RequestLog {
  private entries: LoggedRequest[] = [];

  add(entry: Omit<LoggedRequest, 'time'>) {
    const logged: LoggedRequest = { time: now().toString(), ...entry };
    this.entries.push(logged);
    if (this.entries.length > LIMIT) this.entries.shift();
    return logged;
  }

  list() {
    return this.entries;
  }

  clear() {
    this.entries = [];
  }

  readonly record = (request: Request, response: Response, next: NextFunction) => {
    const { method, originalUrl, headers, body } = request;
    const entry = this.add({
      method,
      path: maskSecrets(originalUrl),
      headers: Object.fromEntries(
        Object.entries(headers).map(([name, value]) => [
          name,
          SECRET_HEADERS.includes(name) ? '***' : maskSecrets(String(value)),
        ]),
      ),
      body: hidePasswords(body),
    });
    response.on('finish', () => {
      entry.status = response.statusCode;
    });
    next();
  };
}

function hidePasswords(body: unknown) {
  if (!body || typeof body !== 'object' || Array.isArray(body)) return body;
  return Object.fromEntries(
    Object.entries(body).map(([name, value]) => [name, /password/.test(name) ? '***' : value]),
  );
}
