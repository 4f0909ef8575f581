import { localize } from '@tovu/i18n';
import { messagePort } from '../../core/http/messagePort';
import { openPage } from '../../core/navigation/openPage';
import { hasMobileTicket } from '../../core/router/login';
import { Router } from '../../core/router/Router';
import { Session, SessionExpiredEvent, SessionSwitchedEvent } from '../../core/session/Session';
import { SessionStateRelay } from '../../core/session/SessionStateRelay';
import { SessionTokens } from '../../core/session/SessionTokens';
import { parseQueryString } from '../../core/text/addressQuery';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { agreeToExit } from '../../core/unsavedChanges/guardExit';
import { AppShell } from './AppShell';
import { offerInDialog } from './dialogs/offerInDialog';
import '../../core/http/texts';
import './texts';

/** A session that ends within so many ms would do so again after the next sign-in. */
const SHORT_SESSION = 300_000;

let startTime = 0;
/** Whether the person stays, while that is open. */
let question: Promise<boolean> | undefined;

/** Takes part in the session that the page's address names, and says so when it has ended. */
export function followSession() {
  startTime = Date.now();
  SessionStateRelay.start();
  Session.subscribe(SessionExpiredEvent.TYPE_ID, leaveEndedSession);
  Session.subscribe(SessionSwitchedEvent.TYPE_ID, offerWayOn);
  // Who has stayed is asked again at the next page, which can't load any more, and when saving.
  messagePort.sessionEnded = async (isSaving) => {
    if (isSaving || question) await offerWayOn();
  };
  AppShell.viewChange(() => {
    if (Session.isEnded()) offerWayOn();
  });
  const sid = SessionTokens.getActiveSessionId();
  // Without an id, the other tabs would take this one for another session's.
  if (sid) Session.activate({ sid, psid: parseQueryString(location.search).psid });
}

/** Signs in again, unless that takes unsaved entries along or would go on for ever. */
export const leaveEndedSession = () =>
  ask(async () => {
    const isExpired = Session.getState() === 'EXPIRED';
    if (!isExpired || DirtyStateService.mayLoseChanges || (await wouldRepeat())) return offer();
    await signIn();
    return false;
  });

/** Says that the session has ended, and lets people go on by themselves. */
const offerWayOn = () => ask(offer);

/** Who comes while a question is open joins it. Fulfils only when the person stays. */
async function ask(decide: () => Promise<boolean>) {
  question ??= decide().finally(() => {
    question = undefined;
  });
  const isStaying = await question;
  if (!isStaying) await new Promise(() => {});
}

async function wouldRepeat() {
  return Date.now() - startTime < SHORT_SESSION && hasMobileTicket().catch(() => false);
}

async function offer() {
  const way = describeWayOn();
  // Without a page, or entries beside it, there is nothing to stay for.
  const canWait = AppShell.hasView || DirtyStateService.mayLoseChanges;
  const isTaken = await offerInDialog({ ...way, canWait });
  if (isTaken) {
    agreeToExit();
    await way.open();
  }
  return !isTaken;
}

/** What to tell people whose session has ended, and what to offer them. */
export const describeWayOn = () =>
  Session.getState() === 'EXPIRED' ? describeSignIn() : describeHomePage();

const describeSignIn = () => ({
  id: 'session_ended',
  title: localize('core.sessionEnded.title'),
  content: localize(
    DirtyStateService.mayLoseChanges ? 'core.sessionEnded.unsaved' : 'core.sessionEnded.text',
  ),
  label: localize('actions.signInAgain'),
  open: signIn,
});

const describeHomePage = () => ({
  id: 'company_switched',
  title: localize('core.companySwitched.title'),
  content: localize('core.companySwitched.text'),
  label: localize('actions.openHomePage'),
  // The service leads from the plain address to the home page of the new session.
  open: () => openPage(location.pathname),
});

function signIn() {
  return Router.toLoginPage({ withMobileTicket: true, sid: Session.getId() });
}
