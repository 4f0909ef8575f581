import { localize } from '@tovu/i18n';
import { parseQueryString } from '../../core/coreUtils/addresses';
import { messagePort } from '../../core/http/messagePort';
import { openPage } from '../../core/navigation/openPage';
import { Router } from '../../core/router/Router';
import { Session, SessionExpiredEvent, SessionSwitchedEvent } from '../../core/session/Session';
import { SessionStateRelay } from '../../core/session/SessionStateRelay';
import { SessionTokens } from '../../core/session/SessionTokens';
import { loadModal } from './connectDialogs';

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

async function offerHomePage() {
  // The service leads from the plain address to the home page of the new session.
  const openHomePage = () => openPage(location.pathname);
  const content = localize('core.companySwitched.text');
  try {
    const modal = await loadModal();
    modal.showCustomModal({
      id: 'company_switched',
      type: modal.TYPE.WARNING,
      title: localize('core.companySwitched.title'),
      content,
      buttons: [
        { label: localize('actions.notNow') },
        { label: localize('actions.openHomePage'), primary: true, onClick: openHomePage },
      ],
    });
  } catch (error) {
    console.error(error);
    if (window.confirm(content)) openHomePage();
  }
}
