/*
 * Lets a signed-in user move to another company or employer, or look into another account and come
 * back. Each route first finds the session and redirects to a login page without one. A requested
 * target is then checked against the data: a refusal sends a 403 page and leaves the session
 * alone, while a permitted change ends in goHome with the session to go on with.
 */
import { type Request, type Response, Router } from 'express';
import { employers, listCompaniesFor } from '../data/companies';
import { languageOf } from '../data/languages';
import { settingsOf } from '../data/users';
import { getEmployee } from '../people';
import type { Service } from '../Service';
import { homeAddress, type Session } from '../sessions';
import { placeOf } from '../signIn';
import { renderRefusalPage } from './loginPage';
import { findPageSession, goHome } from './pageSession';

/** Addresses that switch the session to another company, employer or account, then open the home page. */
export function switchPages(service: Service) {
  const { sessions } = service;
  const router = Router();

  router.get('/ta/jspShared/SwitchCompany.jsp', (request, response) => {
    const session = findPageSession(service, request);
    if (!session) return response.redirect('/ta/Default.login');
    // A missing or unreadable id becomes NaN, which equals no company's id, so it ends in the
    // refusal below.
    const company = listCompaniesFor(session.company_id).find(
      ({ id }) => id === Number(request.query['@compId']),
    );
    if (!company) return sendRefusal(request, response, session, 'company');
    const own = getEmployee(service, session.account_id).ein_id;
    const einIds = employers.filter((ein) => ein.company_id === company.id).map(({ id }) => id);
    // Keeps the user's own employer if it belongs to the new company, otherwise takes that
    // company's first. With own 1, the list [5, 6] gives 5 and [5, 1] gives 1. A company without
    // employers leaves 1.
    const ein = einIds.includes(own) ? own : (einIds[0] ?? own);
    const next = sessions.switchCompany(session, company.id, ein);
    goHome(response, next, request.query['@FirstScreenSpaUrl']);
  });

  router.get('/ta/jspShared/SwitchEIN.jsp', (request, response) => {
    const session = findPageSession(service, request);
    if (!session) return response.redirect('/ta/Default.login');
    const employer = employers.find(({ id }) => id === Number(request.query['@einId']));
    // An unknown employer gives undefined here, which differs from the session's company, so it is
    // refused as well.
    if (employer?.company_id !== session.company_id) {
      return sendRefusal(request, response, session, 'employer');
    }
    // Changes the session in place. getLocalTime reads this field, so the user's local time
    // follows the new employer.
    session.ein_id = employer.id;
    goHome(response, session);
  });

  router.get('/ta/LoginAsAccount.jsp', (request, response) => {
    const { ActiveSessionId, sft, '@userId': userId, '@prevSpaUrl': previous } = request.query;
    // Here the address itself has to name the session, and sft has to match that session's token.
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
    // Only a session with a parent is ended. Without one, the address just leads home, so opening
    // it again doesn't sign the user out.
    if (session.parent) sessions.end(session);
    goHome(response, session.parent ?? session, session.returnTo);
  });
  return router;
}

const REFUSALS = {
  company: {
    en: 'You don’t have an account in this company.',
    de: 'Sie haben kein Konto in diesem Unternehmen.',
    fr: 'Vous n’avez pas de compte dans cette entreprise.',
  },
  employer: {
    en: 'This employer belongs to another company.',
    de: 'Dieser Arbeitgeber gehört zu einem anderen Unternehmen.',
    fr: 'Cet employeur appartient à une autre entreprise.',
  },
  account: {
    en: 'Only administrators can view someone else’s account.',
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
