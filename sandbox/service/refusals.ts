import type { NextFunction, Request, Response } from 'express';

/** A response that reports a failure. Routes throw it. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: object,
  ) {
    super(JSON.stringify(body));
  }
}

/** Refuses a request with texts that the client shows to the user. */
export function refuse(...texts: string[]) {
  return refuseFields(...texts.map((text) => ({ text })));
}

/** Refuses a request with texts for the user, each with the path of the field that it is about. */
export function refuseFields(...complaints: { text: string; field?: string }[]) {
  return new Refusal(400, {
    user_messages: complaints.map(({ text, field }) => ({
      severity: 'ERROR',
      text,
      ...(field && { details: { field } }),
    })),
  });
}

/** The texts of a refusal that are meant for the user. An error without such texts is thrown again. */
export function getReasons(refusal: unknown): string[] {
  const { user_messages } = (refusal instanceof Refusal ? refusal.body : {}) as {
    user_messages?: { text: string }[];
  };
  if (!user_messages) throw refusal;
  return user_messages.map(({ text }) => text);
}

/** Refuses a request with a key and a message for programs. */
export function fail(status: number, key: string, message: string) {
  return new Refusal(status, { errors: [{ key, message }], warnings: [] });
}

export const notFound = (what: string) => fail(404, 'NOT_FOUND', `${what} doesn't exist.`);

/** Turns an error that a route has thrown into a response. Unexpected errors are logged, not sent. */
export function answerError(
  error: Error & { status?: number },
  _request: Request,
  response: Response,
  next: NextFunction,
) {
  if (response.headersSent) return next(error);
  const isOurs = error instanceof Refusal;
  const status = error.status ?? 500;
  if (isOurs) return response.status(status).json(error.body);
  if (status < 500) {
    return response.status(status).json(fail(status, 'REQUEST_FAILED', error.message).body);
  }
  console.error(error);
  response.status(status).json({ errors: [], warnings: [] });
}
