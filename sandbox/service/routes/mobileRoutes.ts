import { type Request, Router } from 'express';
import { getEmployer } from '../data/companies';
import { costCenterTrees } from '../data/costCenters';
import { type Language, languageOfLocale, text } from '../data/languages';
import { punchButtons } from '../data/punchButtons';
import { nameIn } from '../data/readersLanguage';
import { settingsOf } from '../data/users';
import { getEmployee } from '../people';
import type { Service } from '../Service';
import type { Session } from '../sessions';
import { findClockedIn } from '../stints';
import { createTicket } from '../tickets';
import { createUserRecord, describeEmployer } from './bootstrapRoutes';

/**
 * The data that a phone stores after a sign-in, for the time without a network. The records have the keys of
 * the phone's store. The user's id is added to the keys "ccMru" and "logo".
 */
export function mobileRoutes(service: Service) {
  const router = Router();
  router.get('/ui/bootstrap/mobile', (request, response) => {
    const session = service.sessions.require(request);
    const user = createUserRecord(service, session);
    const language = languageOfLocale(user.locale.id);
    const describe = () => ({
      userConfig: createUserConfig(service, session, siteOf(request)),
      attendance: {
        status: describePunches(service, user.account_id)[language],
        clocked_in: Boolean(findClockedIn(service, user.account_id)),
      },
      ccMru: listRecentCostCenters(findPunchEmployers(service, session)),
      logo: `data:image/svg+xml,${encodeURIComponent(LOGO)}`,
    });
    // `response.json` reads the names of cost centers, so it has to be called with the user's language, too.
    nameIn(language, () => response.json(describe()));
  });
  return router;
}

const siteOf = (request: Request) => `${request.protocol}://${request.get('host')}`;

function createUserConfig(service: Service, session: Session, webUrl: string) {
  const { account_id, company, timezone, ...user } = createUserRecord(service, session);
  const language = languageOfLocale(user.locale.id);
  return {
    webUrl,
    mobileToken: createTicket('mobile', account_id),
    is_mobile_authentication_external: false,
    session: { sid: session.id },
    user: { ...user, userId: account_id },
    company: { ...company, toggles: company.enabled_feature_toggles },
    timezone,
    config: { ampm: user.locale.time_of_day_am_pm },
    punchConfig: {
      punch_offline: true,
      check_distance: settingsOf(getEmployee(service, account_id)).isPlaceChecked,
      buttons: createButtons(language),
      offline_punch_eins: findPunchEmployers(service, session).map((id) =>
        describeEmployer(id, language),
      ),
      prompts: PROMPTED.map(({ name }, index) => ({ index, name })),
    },
  };
}

const createButtons = (language: Language) =>
  punchButtons.map(({ type, icon, label, customId }) => ({
    type,
    icon,
    label: label[language],
    state: '',
    trackingId: `punch-${type.toLowerCase()}`,
    config: customId ? { custom_punch_button_id: customId } : {},
  }));

/** The company's employers for which the user may punch. The session's employer comes first. */
function findPunchEmployers(service: Service, { account_id, company_id, ein_id }: Session) {
  const { punch_employers } = settingsOf(getEmployee(service, account_id));
  const others = punch_employers.filter((id) => getEmployer(id).company_id === company_id);
  return [...new Set([ein_id, ...others])];
}

/** The trees from which users choose when they change their cost center. */
const PROMPTED = costCenterTrees.slice(0, 2);

/** The recently used cost centers, which are different ones for each employer. */
function listRecentCostCenters(einIds: number[]) {
  return einIds.flatMap((ein_id, position) =>
    PROMPTED.map(({ costCenters }, id) => ({
      id,
      ein_id,
      values: costCenters
        .slice(position, position + 3)
        .map(({ id, display_name }) => ({ object_id: id, label: display_name })),
    })),
  );
}

function describePunches(service: Service, account: number) {
  if (findClockedIn(service, account)) return AT_WORK;
  return service.data.punches.has(account) ? CLOCKED_OUT : NOT_PUNCHED;
}

const AT_WORK = text('You’re clocked in', 'Eingestempelt', 'Votre entrée est pointée');
const CLOCKED_OUT = text('You’re clocked out', 'Ausgestempelt', 'Votre sortie est pointée');
const NOT_PUNCHED = {
  en: 'You haven’t clocked in today',
  de: 'Sie haben heute noch nicht gestempelt',
  fr: 'Vous n’avez pas encore pointé aujourd’hui',
};

const LOGO =
  '<svg xmlns="http://www.w3.org/2000/svg" width="56" height="40" viewBox="0 0 56 40"><path d="M4 34V6h6v11h10V6h6v28h-6V23H10v11zM30 6h7l6 19 6-19h7L46 34h-6z" fill="#1f6f7a"/></svg>';
