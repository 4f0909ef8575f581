import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import express, { type Request, type Response, Router } from 'express';
import { companies, employers } from '../data/companies';
import { languageOf } from '../data/languages';
import { settingsOf, users } from '../data/users';
import { getEmployee } from '../people';
import type { Service } from '../Service';
import { clearCookies, homeAddress, type Session, writeCookies } from '../sessions';
import { enter, placeOf } from '../signIn';
import { readTicket } from '../tickets';
import { describeHomePage } from './homePage';
import { renderCompanyPage, renderLoginPage, renderRefusalPage } from './loginPage';

const FONTS = dirname(
  createRequire(import.meta.url).resolve('@fontsource-variable/figtree/package.json'),
);

/** What a page address says once and the next one must not repeat. */
const USED_UP =
  /^(demo|MobileTicket|mobile_ticket|TouchIdToken|BiometryType|is_mobile_authentication_external|sid|sft|psid|ActiveSessionId|logout|TargetUrl)=/;

/** The pages that come whole from the service: signing in and out, and switching. */
export function classicPages(service: Service) {
  const { sessions } = service;
  const router = Router();
  router.use('/ta/fonts', express.static(`${FONTS}/files`, { immutable: true, maxAge: '1y' }));

  /** Goes on to the page itself only at an address that names the session. */
  router.get('/ta/:company.home', (request, response, next) => {
    const session = signInByAddress(service, request) ?? findPageSession(service, request);
    const query = request.originalUrl.split('?')[1]?.split('&') ?? [];
    const kept = query.filter((part) => part && !USED_UP.test(part)).join('&');
    if (!session) {
      return response.redirect(`/ta/${encodeURIComponent(request.params.company)}.login?@rtm=1`);
    }
    writeCookies(response, session);
    const address = homeAddress(session, kept || undefined);
    if (address === request.originalUrl) {
      response.locals.homePage = describeHomePage(service, session);
      return next();
    }
    response.redirect(address);
  });

  /** The older site, which shows the client in a frame. */
  router.get('/ta/:company.classic', (request, response, next) => {
    const session = signInByAddress(service, request) ?? findPageSession(service, request);
    if (!session) {
      return response.redirect(`/ta/${encodeURIComponent(request.params.company)}.login?@rtm=1`);
    }
    writeCookies(response, session);
    response.locals.homePage = describeHomePage(service, session);
    next();
  });

  router.get('/ta/Default.login', (request, response) => {
    const company = String(request.query.company ?? '').trim();
    if (company) return response.redirect(`/ta/${encodeURIComponent(company)}.login`);
    response.send(renderCompanyPage(languageOf(request)));
  });

  router
    .route('/ta/:company.login')
    .get((request, response) => {
      const isSignedOut = request.query.logout === '1' && signOut(service, request, response);
      const session =
        signInByAddress(service, request) ??
        (request.query.TargetUrl && findPageSession(service, request));
      if (session) return goHome(response, session, request.query.TargetUrl);
      sendLoginPage(service, request, response, { isSignedOut });
    })
    .post(express.urlencoded(), (request, response) => {
      const { user, password } = request.body ?? {};
      const isPasswordMissing = !String(password ?? '').trim();
      if (isPasswordMissing || !users[Number(user)]) {
        response.status(400);
        return sendLoginPage(service, request, response, { isPasswordMissing, chosenId: user });
      }
      goHome(response, enter(service, request, Number(user)), request.query.TargetUrl);
    });

  /** A link into the app, opened in a browser. What follows "#" stays with the browser. */
  router.get('/ta/in-app/*link', (request, response) => {
    const link = request.path.slice('/ta/in-app/'.length);
    if (/^[^/]+\.(home|login|hcm)$/.test(link)) {
      return response.redirect(`/ta/${link.replace(/hcm$/, 'home')}`);
    }
    const [company = '', ...route] = link.split('/');
    const target = route.length
      ? `&TargetUrl=${encodeURIComponent(decodeURI(route.join('/')))}`
      : '';
    response.redirect(`/ta/${company}.login?@rtm=1${target}`);
  });

  router.get('/ta/jspShared/SwitchCompany.jsp', (request, response) => {
    const session = findPageSession(service, request);
    if (!session) return response.redirect('/ta/Default.login');
    const company = companies.find(({ id }) => id === Number(request.query['@compId']));
    if (!company) return sendRefusal(request, response, session, 'company');
    const own = getEmployee(service, session.account_id).ein_id;
    const einIds = employers.filter((ein) => ein.company_id === company.id).map(({ id }) => id);
    const ein = einIds.includes(own) ? own : (einIds[0] ?? own);
    const next = sessions.switchCompany(session, company.id, ein);
    goHome(response, next, request.query['@FirstScreenSpaUrl']);
  });

  router.get('/ta/jspShared/SwitchEIN.jsp', (request, response) => {
    const session = findPageSession(service, request);
    if (!session) return response.redirect('/ta/Default.login');
    const employer = employers.find(({ id }) => id === Number(request.query['@einId']));
    if (employer?.company_id !== session.company_id) {
      return sendRefusal(request, response, session, 'employer');
    }
    session.ein_id = employer.id;
    goHome(response, session);
  });

  router.get('/ta/LoginAsAccount.jsp', (request, response) => {
    const { ActiveSessionId, sft, '@userId': userId, '@prevSpaUrl': previous } = request.query;
    const session = sessions.find(request, String(ActiveSessionId));
    if (!session || session.token !== sft) return response.redirect('/ta/Default.login');
    const { isAdministrator } = settingsOf(getEmployee(service, session.account_id));
    const place = placeOf(service, Number(userId));
    if (!isAdministrator || place.company_id !== session.company_id) {
      return sendRefusal(request, response, session, 'account');
    }
    const returnTo = previous ? String(previous) : undefined;
    goHome(response, sessions.lookInto(session, place, returnTo));
  });

  router.get('/ta/CloseAccountView.jsp', (request, response) => {
    const session = findPageSession(service, request);
    if (!session) return response.redirect('/ta/Default.login');
    if (session.parent) sessions.end(session);
    goHome(response, session.parent ?? session, session.returnTo);
  });
  return router;
}

/** The session that a page address names, or the one that has taken its place. */
function findPageSession({ sessions }: Service, request: Request) {
  const named = sessions.find(request, String(request.query.ActiveSessionId));
  return named?.parent ? named : sessions.find(request);
}

/** Signs in whoever brings a ticket instead of a password. */
function signInByAddress(service: Service, request: Request) {
  const { demo, MobileTicket, mobile_ticket, TouchIdToken } = request.query;
  const accountId =
    (demo && service.data.defaultUserId) ||
    readTicket('mobile', String(MobileTicket ?? mobile_ticket)) ||
    readBiometricToken(service, String(TouchIdToken));
  return accountId ? enter(service, request, accountId) : undefined;
}

function readBiometricToken({ data }: Service, token: string) {
  const accountId = readTicket('biometric', token);
  const newest = data.biometrics.findLast(({ account_id }) => account_id === accountId);
  return newest?.enabled === false ? undefined : accountId;
}

function signOut({ sessions }: Service, request: Request, response: Response) {
  const id = request.query.ActiveSessionId;
  // The text "null" comes from pages whose address names no session.
  const session = sessions.find(request, id && id !== 'null' ? String(id) : undefined);
  if (!session) return false;
  sessions.end(session);
  if (!session.parent) clearCookies(response);
  return true;
}

function goHome(response: Response, session: Session, route?: unknown) {
  writeCookies(response, session);
  response.redirect(303, homeAddress(session, undefined, route ? String(route) : ''));
}

function sendLoginPage(
  { data }: Service,
  request: Request,
  response: Response,
  state: { isSignedOut?: boolean; isPasswordMissing?: boolean; chosenId?: unknown },
) {
  const language = languageOf(request);
  const name = String(request.params.company);
  const company = companies.find(({ short_name }) => short_name === name.toLowerCase());
  if (!company) return response.status(404).send(renderCompanyPage(language, name));
  const page = renderLoginPage({
    ...state,
    language,
    company,
    people: data.employees.filter(({ account_id }) => users[account_id]),
    chosenId: Number(state.chosenId) || data.defaultUserId,
  });
  response.send(page);
}

const REFUSALS = {
  company: {
    en: 'You have no account in this company.',
    de: 'Sie haben kein Konto in diesem Unternehmen.',
    fr: 'Vous n’avez pas de compte dans cette entreprise.',
  },
  employer: {
    en: 'This employer belongs to another company.',
    de: 'Dieser Arbeitgeber gehört zu einem anderen Unternehmen.',
    fr: 'Cet employeur appartient à une autre entreprise.',
  },
  account: {
    en: 'Only administrators can look into another account.',
    de: 'Nur Administratoren können ein anderes Konto einsehen.',
    fr: 'Seuls les administrateurs peuvent consulter un autre compte.',
  },
};

function sendRefusal(
  request: Request,
  response: Response,
  session: Session,
  reason: keyof typeof REFUSALS,
) {
  const page = renderRefusalPage(languageOf(request), REFUSALS[reason], homeAddress(session));
  response.status(403).send(page);
}
