import type { Request, Response } from 'express';
import type { Service } from '../Service';
import { homeAddress, type Session, writeCookies } from '../sessions';

/** The session in the page's address if it views another account, otherwise the browser's session. */
export function findPageSession({ sessions }: Service, request: Request) {
  const named = sessions.find(request, String(request.query.ActiveSessionId));
  return named?.parent ? named : sessions.find(request);
}

/** Redirects to the session's home page, which then opens the route. */
export function goHome(response: Response, session: Session, route?: unknown) {
  writeCookies(response, session);
  response.redirect(303, homeAddress(session, undefined, route ? String(route) : ''));
}
