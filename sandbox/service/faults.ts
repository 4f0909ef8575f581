import { setTimeout as wait } from 'node:timers/promises';
import type { NextFunction, Request, Response } from 'express';
import { fail } from './refusals';

export interface Fault {
  /** A method and the beginning of a path, such as "GET /ta/rest/ui/navigation". */
  match: string;
  /** In ms. Without anything else, the true answer follows. */
  delay?: number;
  status?: number;
  headers?: Record<string, string>;
  /** A text goes out as it is, all else as JSON. */
  body?: unknown;
  /** Answers with nothing. */
  empty?: boolean;
  /** Breaks the connection off before anything is done. */
  drop?: boolean;
  /** Does the work, and breaks the connection off in place of the answer. */
  lose?: boolean;
  /** How often it strikes; for ever when absent. */
  times?: number;
}

/** What shall go wrong, so that a client can show how it takes it. */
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

  /** The fault that strikes this request. */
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
    // Whoever has called the request off meanwhile wants nothing done, and its body is lost.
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
 * Ends the connection with an answer that contradicts itself, which no browser takes for one. When it ends
 * without a word, browsers send the request again by themselves, a write too.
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
