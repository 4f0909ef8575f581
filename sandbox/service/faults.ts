import { setTimeout as wait } from 'node:timers/promises';
import type { NextFunction, Request, Response } from 'express';
import { fail } from './refusals';

export interface Fault {
  /** The affected requests: a method and the beginning of a path, such as "GET /ta/rest/ui/navigation". */
  match: string;
  /** How late the response is sent, in ms. If nothing else is set, the real response follows. */
  delay?: number;
  status?: number;
  headers?: Record<string, string>;
  /** The response's body. Texts are sent as they are, other values as JSON. */
  body?: unknown;
  /** Whether the response has no body. */
  empty?: boolean;
  /** Whether the connection is closed before the request is handled. */
  drop?: boolean;
  /** Whether the request is handled, but the connection closed instead of sending the response. */
  lose?: boolean;
  /** How many requests the fault affects. By default it affects all. */
  times?: number;
}

/** Faults that tests enable to check how the client handles them. */
export class Faults {
  private faults: Fault[] = [];

  add(faults: unknown) {
    if (!Array.isArray(faults) || !faults.every(isFault)) {
      throw fail(400, 'INVALID_FAULTS', 'Send a list of {match: "GET /ta/rest/...", ...}.');
    }
    this.faults.push(...faults.map((fault) => ({ ...fault })));
  }

  clear() {
    this.faults = [];
  }

  list() {
    return this.faults;
  }

  /** Finds the simulated fault that a test has enabled for a request, and counts how often it was used. */
  take(method = 'GET', path = '/') {
    const fault = this.faults.find(({ match }) => `${method} ${path}`.startsWith(match));
    if (fault?.times !== undefined && --fault.times <= 0) {
      this.faults = this.faults.filter((other) => other !== fault);
    }
    return fault;
  }

  readonly strike = async (request: Request, response: Response, next: NextFunction) => {
    if (request.path.startsWith('/sandbox/')) return next();
    const fault = this.take(request.method, request.originalUrl);
    if (!fault) return next();
    const { delay = 0, status, headers = {}, body, empty, drop, lose } = fault;
    await wait(delay);
    // Stops if the client has cancelled the request: its body is lost, and nothing may be changed.
    if (request.socket.destroyed) return;
    if (drop) return breakOff(request);
    if (lose) {
      loseAnswer(request, response);
      return next();
    }
    response.set(headers);
    if (empty) return response.status(status ?? 200).end();
    if (typeof body === 'string') return response.status(status ?? 200).send(body);
    if (body !== undefined) return response.status(status ?? 200).json(body);
    if (status) throw fail(status, 'FAULT', `The sandbox was told to answer with ${status}.`);
    next();
  };
}

/**
 * Closes the connection with an invalid response, which browsers report as an error. If there were no
 * response at all, browsers would repeat the request by themselves, even if it changes data.
 */
function breakOff({ socket }: Request) {
  socket.end('HTTP/1.1 200 OK\r\nContent-Length: 8\r\nContent-Length: 9\r\n\r\n');
}

function loseAnswer(request: Request, response: Response) {
  response.write = () => {
    breakOff(request);
    return false;
  };
  response.end = () => {
    breakOff(request);
    return response;
  };
}

const isFault = (value: Partial<Fault> | null) => /^[A-Z]+ \//.test(value?.match ?? '');
