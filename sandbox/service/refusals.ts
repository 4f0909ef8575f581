import type { NextFunction, Request, Response } from 'express';

/** An answer other than success; routes throw it. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: object,
  ) {
    super(JSON.stringify(body));
  }
}

/** Tells the person what to change, in the service's own words. */
export function refuse(...texts: string[]) {
  return refuseFields(...texts.map((text) => ({ text })));
}

/** The same, with the path of the field that each text is about. */
export function refuseFields(...complaints: { text: string; field?: string }[]) {
  return new Refusal(400, {
    user_messages: complaints.map(({ text, field }) => ({
      severity: 'ERROR',
      text,
      ...(field && { details: { field } }),
    })),
  });
}

/** Why something was refused, in words for people. What says nothing to them is thrown on. */
export function getReasons(refusal: unknown): string[] {
  const { user_messages } = (refusal instanceof Refusal ? refusal.body : {}) as {
    user_messages?: { text: string }[];
  };
  if (!user_messages) throw refusal;
  return user_messages.map(({ text }) => text);
}

/** Tells a program what went wrong. */
export function fail(status: number, key: string, message: string) {
  return new Refusal(status, { errors: [{ key, message }], warnings: [] });
}

export const notFound = (what: string) => fail(404, 'NOT_FOUND', `${what} doesn't exist.`);

/** Turns what a route threw into an answer. An error in the code itself says nothing to people. */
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
