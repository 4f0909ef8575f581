import type { Request, Response } from 'express';
import type { Service } from '../Service';
import { homeAddress, type Session, writeCookies } from '../sessions';

/** The session that a page address names, or the one that has taken its place. */
export function findPageSession({ sessions }: Service, request: Request) {
  const named = sessions.find(request, String(request.query.ActiveSessionId));
  return named?.parent ? named : sessions.find(request);
}

/** Leads to the home page of the session, and there to a route. */
export function goHome(response: Response, session: Session, route?: unknown) {
  writeCookies(response, session);
  response.redirect(303, homeAddress(session, undefined, route ? String(route) : ''));
}
