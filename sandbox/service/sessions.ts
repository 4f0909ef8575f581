import { randomBytes } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Response } from 'express';
import { getCompany } from './data/companies';
import { fail } from './refusals';

export interface Session {
  /** The session's id. Page addresses contain it as "ActiveSessionId", and requests as a header. */
  id: string;
  /** The value of the cookie "XSRF-TOKEN", which every write has to repeat. */
  token: string;
  /** The secret cookie of the browser that the session belongs to. */
  browser: string;
  account_id: number;
  company_id: number;
  ein_id: number;
  /** The administrator's own session, if this one was opened to view another account. */
  parent?: Session;
  /** The page to which an administrator returns after viewing another employee's account. */
  returnTo?: string;
  /** Parameters that the client passes to the current screen of the classic site around it. */
  screenParameters: Record<string, string>;
}

type Place = Pick<Session, 'account_id' | 'company_id' | 'ein_id'>;

const BROWSER_COOKIE = 'WORVIO_SESSION';
const secret = () => randomBytes(18).toString('base64url');

export class Sessions {
  private readonly byId = new Map<string, Session>();
  /** The session in which new pages open, by the browser's cookie. */
  private readonly newest = new Map<string, Session>();

  constructor(private readonly onEnd: (session: Session) => void) {}

  signIn(place: Place) {
    return this.open(place, { browser: secret(), token: secret() });
  }

  /**
   * Opens another session in the same browser. Pages of the old session can still send requests, until they
   * notice the change.
   */
  switchCompany(session: Session, company_id: number, ein_id: number) {
    const { browser, account_id } = session;
    return this.open({ account_id, company_id, ein_id }, { browser, token: secret() });
  }

  /** Opens a second session, to view another account. Both share the XSRF token and the browser's cookie. */
  lookInto(parent: Session, place: Place, returnTo?: string) {
    const { browser, token } = parent;
    const session = {
      ...place,
      browser,
      token,
      parent,
      returnTo,
      id: secret(),
      screenParameters: {},
    };
    this.byId.set(session.id, session);
    return session;
  }

  private open(place: Place, keys: Pick<Session, 'browser' | 'token'>) {
    const session: Session = { ...place, ...keys, id: secret(), screenParameters: {} };
    this.byId.set(session.id, session);
    this.newest.set(session.browser, session);
    return session;
  }

  /** Finds a session of this browser by its id, or else the browser's latest session. */
  find(request: IncomingMessage, id?: string) {
    const browser = readCookie(request, BROWSER_COOKIE);
    const session = id ? this.byId.get(id) : this.newest.get(browser);
    return session?.browser === browser ? session : undefined;
  }

  /** The session of a request to the REST interface. */
  require(request: IncomingMessage) {
    const session = this.find(request, request.headers['x-active-session-id']?.toString());
    if (!session) throw fail(401, 'NOT_SIGNED_IN', 'Sign in first.');
    return session;
  }

  findById(id: string) {
    return this.byId.get(id);
  }

  /** Ends a session. Unless it was only opened to view another account, all sessions of the browser end. */
  end(ended: Session) {
    for (const session of this.byId.values()) {
      if (session !== ended && (ended.parent || session.browser !== ended.browser)) continue;
      this.byId.delete(session.id);
      this.onEnd(session);
    }
    if (!ended.parent) this.newest.delete(ended.browser);
  }
}

function readCookie({ headers }: IncomingMessage, name: string) {
  const cookies = headers.cookie?.split('; ') ?? [];
  return cookies.find((cookie) => cookie.startsWith(`${name}=`))?.slice(name.length + 1) ?? '';
}

export function writeCookies(response: Response, { browser, token }: Session) {
  response.cookie(BROWSER_COOKIE, browser, { httpOnly: true, sameSite: 'lax' });
  response.cookie('XSRF-TOKEN', token, { sameSite: 'lax' });
}

export function clearCookies(response: Response) {
  response.clearCookie(BROWSER_COOKIE);
  response.clearCookie('XSRF-TOKEN');
}

/** The address of a session's home page. The page reads the session's ids from its address. */
export function homeAddress(session: Session, query = '@rtm=1', route = '') {
  const { short_name } = getCompany(session.company_id);
  const parent = session.parent ? `&psid=${session.parent.id}` : '';
  const hash = route && `#${encodeURI(route)}`;
  return `/ta/${short_name}.home?${query}&ActiveSessionId=${session.id}${parent}${hash}`;
}
