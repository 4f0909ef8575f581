import { localize } from '@tovu/i18n';
import { messagePort } from '../../core/http/messagePort';
import { openPage } from '../../core/navigation/openPage';
import { Router } from '../../core/router/Router';
import { Session, SessionExpiredEvent, SessionSwitchedEvent } from '../../core/session/Session';
import { SessionStateRelay } from '../../core/session/SessionStateRelay';
import { SessionTokens } from '../../core/session/SessionTokens';
import { parseQueryString } from '../../core/text/addressQuery';
import { offerInDialog } from './dialogs/offerInDialog';
import './texts';

/** Takes part in the session that the page's address names, and says so when it has ended. */
export function followSession() {
  SessionStateRelay.start();
  Session.subscribe(SessionExpiredEvent.TYPE_ID, () => {
    Router.toLoginPage({ withMobileTicket: true, sid: Session.getId() });
  });
  Session.subscribe(SessionSwitchedEvent.TYPE_ID, offerHomePage);
  // Who has stayed is asked again at the next page, which can't load any more, and when saving.
  messagePort.sessionSwitched = offerHomePage;
  Router.routeChange(() => {
    if (Session.getState() === 'SWITCHED') offerHomePage();
  });
  const sid = SessionTokens.getActiveSessionId();
  // Without an id, the other tabs would take this one for another session's.
  if (sid) Session.activate({ sid, psid: parseQueryString(location.search).psid });
}

const offerHomePage = () =>
  offerInDialog({
    id: 'company_switched',
    title: localize('core.companySwitched.title'),
    content: localize('core.companySwitched.text'),
    label: localize('actions.openHomePage'),
    // The service leads from the plain address to the home page of the new session.
    onAccept: () => openPage(location.pathname),
  });
