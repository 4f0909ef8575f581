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

/**
 * If the user's sign-in session ends within this time, in ms, the client asks before signing in again, since
 * the next session would probably end as soon.
 */
const SHORT_SESSION = 300_000;

let startTime = 0;
/** The open question about the ended session. Resolves with whether the user stays on the page. */
let question: Promise<boolean> | undefined;

/** Follows the session that the page's address names, and notifies the user when it ends. */
export function followSession() {
  startTime = Date.now();
  SessionStateRelay.start();
  Session.subscribe(SessionExpiredEvent.TYPE_ID, leaveEndedSession);
  Session.subscribe(SessionSwitchedEvent.TYPE_ID, offerWayOn);
  // Saving fails after the session has ended, so the user is asked again whether to leave the page.
  messagePort.sessionEnded = async (isSaving) => {
    if (isSaving || question) await offerWayOn();
  };
  AppShell.viewChange(() => {
    if (Session.isEnded()) offerWayOn();
  });
  const sid = SessionTokens.getActiveSessionId();
  // Without a session id, the browser's other tabs would assume that this tab has another session.
  if (sid) Session.activate({ sid, psid: parseQueryString(location.search).psid });
}

/** Signs in again. Asks first if unsaved changes would be lost, or if sign-ins could repeat endlessly. */
export const leaveEndedSession = () =>
  ask(async () => {
    const isExpired = Session.getState() === 'EXPIRED';
    if (!isExpired || DirtyStateService.mayLoseChanges || (await wouldRepeat())) return offer();
    await signIn();
    return false;
  });

/** Notifies the user that the session has ended, and offers to sign in or to open the home page. */
const offerWayOn = () => ask(offer);

/** Simultaneous calls share a question about the session. Resolves only if the user stays on the page. */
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
  // The user can only stay on the page and sign in later if a page is visible or changes are unsaved.
  const canWait = AppShell.hasView || DirtyStateService.mayLoseChanges;
  const isTaken = await offerInDialog({ ...way, canWait });
  if (isTaken) {
    agreeToExit();
    await way.open();
  }
  return !isTaken;
}

/** The text and the action that are offered to a user whose session has ended. */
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
  // The service redirects this address to the home page of the new session.
  open: () => openPage(location.pathname),
});

function signIn() {
  return Router.toLoginPage({ withMobileTicket: true, sid: Session.getId() });
}
