/*
 * Starts the sandbox service on a local port for a test file and gives its tests two ways to reach
 * it: bare requests to the sandbox's own controls, and a small browser that keeps a session. The
 * tests' file calls runService at its top level, because that registers the hooks that fill the
 * address all requests here share. Signing in visits the login page and fills the browser's
 * cookies and current page, from which later calls take their token and session id.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import express from 'express';
import { afterAll, beforeAll } from 'vitest';
import { createService } from '../createService';

let address = '';

/** Runs the service on a free port while the tests of a file run. */
export function runService() {
  const app = express();
  const server = createServer(app);
  app.use(createService(server));
  // Stands for the client's page.
  app.get('/ta/:company.home', (_request, response) => void response.send('The home page'));
  beforeAll(async () => {
    // Port 0 lets the system choose the port, so it can be read only once the server listens.
    await new Promise<void>((resolve) => server.listen(0, resolve));
    address = `http://localhost:${(server.address() as AddressInfo).port}`;
  });
  afterAll(() => {
    // Closing the server alone would wait for connections that are still kept alive.
    server.closeAllConnections();
    server.close();
  });
}

export async function callSandbox(method: string, path: string, body?: unknown) {
  const response = await fetch(`${address}/sandbox/${path}`, {
    method,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  return response.json();
}

/** A browser that stores cookies, follows redirects, and sends the same headers as the client. */
export class TestBrowser {
  private readonly cookies = new Map<string, string>();
  /** The path of the current page, with its parameters. */
  page = '';

  static async signIn(user = 1001) {
    const browser = new TestBrowser();
    await browser.logIn(user);
    return browser;
  }

  logIn(user: number, password = 'any') {
    return this.visit('/ta/acme.login', {
      method: 'POST',
      body: new URLSearchParams({ user: String(user), password }),
    });
  }

  async visit(path: string, init?: RequestInit): Promise<string> {
    const response = await this.fetch(path, init);
    const next = response.headers.get('location');
    // The next address is visited without the first request's method and body, so a redirect after
    // a POST becomes a GET. Only the last address becomes the current page.
    if (next) return this.visit(next);
    this.page = path;
    return response.text();
  }

  get token() {
    return this.cookies.get('XSRF-TOKEN') ?? '';
  }

  get sessionId() {
    return new URL(this.page, address).searchParams.get('ActiveSessionId') ?? '';
  }

  get socketAddress() {
    return `${address.replace('http', 'ws')}/ta/ws?sft=${this.token}&asid=${this.sessionId}`;
  }

  async call(
    method: string,
    path: string,
    body?: unknown,
    headers?: Record<string, string>,
    signal?: AbortSignal,
  ) {
    const response = await this.fetch(`/ta/rest${path}`, {
      method,
      signal,
      headers: {
        'Content-Type': 'application/json',
        'X-XSRF-TOKEN': this.token,
        'X-ACTIVE-SESSION-ID': this.sessionId,
        ...headers,
      },
      body: body instanceof Blob ? body : JSON.stringify(body),
    });
    const text = await response.text();
    // An empty body stays an empty string, since parsing it would throw.
    return {
      status: response.status,
      headers: Object.fromEntries(response.headers),
      body: text && JSON.parse(text),
    };
  }

  async get(path: string, headers?: Record<string, string>) {
    return (await this.call('GET', path, undefined, headers)).body;
  }

  private async fetch(path: string, init: RequestInit = {}) {
    const headers = new Headers(init.headers);
    headers.set('Cookie', [...this.cookies].map((cookie) => cookie.join('=')).join('; '));
    // Redirects are left to the caller, because fetch would follow them before the cookies of the
    // redirecting response could be stored.
    const response = await fetch(address + path, { ...init, headers, redirect: 'manual' });
    for (const cookie of response.headers.getSetCookie()) {
      // Of "a=b; Path=/" this keeps "a" and "b". A cookie that comes with an empty value is
      // removed.
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(cookie) ?? [];
      if (value) this.cookies.set(name, value);
      else this.cookies.delete(name);
    }
    return response;
  }
}
