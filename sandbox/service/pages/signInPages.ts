import express, { type Request, type Response, Router } from 'express';
import { companies, HALDEN } from '../data/companies';
import { languageOf } from '../data/languages';
import { isLocale, locales } from '../data/locales';
import { users } from '../data/users';
import { listUsers } from '../people';
import type { Service } from '../Service';
import { clearCookies, homeAddress, writeCookies } from '../sessions';
import { enter } from '../signIn';
import { readTicket } from '../tickets';
import { describeHomePage } from './homePage';
import { renderCompanyPage, renderLoginPage } from './loginPage';
import { findPageSession, goHome } from './pageSession';

/** Parameters in an address that are used once, as for signing in. The redirect home removes them. */
const USED_UP =
  /^(demo|MobileTicket|mobile_ticket|TouchIdToken|BiometryType|is_mobile_authentication_external|sid|sft|psid|ActiveSessionId|logout|TargetUrl)=/;

/** Returns the parameter that gives a page in another language the formats of that language, too. */
function nameFormats({ lang, localeId }: Request['query']) {
  return isLocale(lang) && !localeId ? [`localeId=${locales[lang].locale_id}`] : [];
}

/** The pages for signing in and out, and the home pages, which need a session. */
export function signInPages(service: Service) {
  const router = Router();

  const enterHomePage = (request: Request<{ company: string }>, response: Response) => {
    const session = signInByAddress(service, request) ?? findPageSession(service, request);
    if (!session) {
      response.redirect(`/ta/${encodeURIComponent(request.params.company)}.login?@rtm=1`);
      return undefined;
    }
    writeCookies(response, session);
    response.locals.homePage = describeHomePage(service, session, request.query.lang);
    return session;
  };

  /** Redirects to the address that contains the session's id, and only there opens the page. */
  router.get('/ta/:company.home', (request, response, next) => {
    const session = enterHomePage(request, response);
    if (!session) return;
    const query = request.originalUrl.split('?')[1]?.split('&') ?? [];
    const kept = [
      ...query.filter((part) => part && !USED_UP.test(part)),
      ...nameFormats(request.query),
    ].join('&');
    const address = homeAddress(session, kept || undefined);
    if (address === request.originalUrl) next();
    else response.redirect(address);
  });

  /** The classic site, which shows the client in a frame. */
  router.get('/ta/:company.classic', (request, response, next) => {
    if (enterHomePage(request, response)) next();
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

  /** Opens a link of the phone app in the browser. Browsers add what follows "#" to the new address. */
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

  return router;
}

const findCompany = (name: unknown) =>
  companies.find(({ short_name }) => short_name === String(name).toLowerCase());

/** The users whom a company's sign-in page offers. A company without users offers the main company's. */
function listUsersOf(service: Service, company: unknown) {
  const own = listUsers(service, findCompany(company)?.id ?? HALDEN);
  return own.length ? own : listUsers(service, HALDEN);
}

/** The default user, or the first one if the default user belongs to another company. */
function findDefaultUser(service: Service, company: unknown) {
  const ids = listUsersOf(service, company).map(({ account_id }) => account_id);
  const { defaultUserId } = service.data;
  return ids.includes(defaultUserId) ? defaultUserId : ids[0];
}

/** Signs in a user whose address contains a ticket instead of a password. */
function signInByAddress(service: Service, request: Request) {
  const { demo, MobileTicket, mobile_ticket, TouchIdToken } = request.query;
  const accountId =
    (demo && findDefaultUser(service, request.params.company)) ||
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
  // Ignores the text "null", which comes from pages whose address names no session.
  const session = sessions.find(request, id && id !== 'null' ? String(id) : undefined);
  if (!session) return false;
  sessions.end(session);
  if (!session.parent) clearCookies(response);
  return true;
}

function sendLoginPage(
  service: Service,
  request: Request,
  response: Response,
  state: { isSignedOut?: boolean; isPasswordMissing?: boolean; chosenId?: unknown },
) {
  const language = languageOf(request);
  const name = String(request.params.company);
  const company = findCompany(name);
  if (!company) return response.status(404).send(renderCompanyPage(language, name));
  const page = renderLoginPage({
    ...state,
    language,
    company,
    people: listUsersOf(service, name),
    chosenId: Number(state.chosenId) || findDefaultUser(service, name) || 0,
  });
  response.send(page);
}
