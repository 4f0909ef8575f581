/*
 * Decides what happens when a push message arrives: an ended session leads to the login, a tapped
 * notification to its page, and anything else is ignored or refused. The type of the item selects
 * a route, which opens only if the user's menu contains it.
 */
import { localize } from '@tovu/i18n';
import { newDebugger } from '@tovu/runtime';
import { maskSecrets } from '../../../core/errors/maskSecrets';
import { NavigationModel } from '../../../core/navigation/NavigationModel';
import { Router } from '../../../core/router/Router';
import { Session } from '../../../core/session/Session';
import type { PushMessage } from '../../../core/shell/ShellBridge';
import { loadModal } from '../dialogs/loadModal';
import { leaveEndedSession } from '../followSession';
import '../texts';

const debug = newDebugger('Shell::PushNotifications');

/** The routes that push notifications open, by the type of the item that a notification is about. */
const ROUTES = new Map([
  ['todo', 'todo/todoList'],
  ['mailbox', 'todo/mailbox'],
  ['pallo_alert', 'todo/palloAlerts'],
]);

export const PushNotificationHandler = {
  /** Opens what a push notification is about, once the user has tapped it. */
  handleMessage(message?: PushMessage) {
    // This comes before the check for an empty message, so even a call without a message leads
    // away from an ended session.
    if (Session.isEnded()) {
      debug(`Invalid user session ${maskSecrets(location.href)}`);
      leaveEndedSession();
      return;
    }
    if (!message) {
      console.error('error empty message');
      return;
    }
    const { tap, messageType, type = '', id = '' } = message;
    if (!tap || messageType !== 'notification') return;
    const route = ROUTES.get(type);
    if (route && PushNotificationHandler.hasRoute(route)) {
      Router.navigate(`${route}?id=${encodeURIComponent(id)}`);
    } else {
      // An unknown or absent type and a page outside the menu end in the same notice.
      refuse().catch(console.error);
    }
  },

  hasRoute: (route: string) => NavigationModel.getNavItems(route).length > 0,
};

async function refuse() {
  const modal = await loadModal();
  modal.error({ content: localize('core.securityViolationContactSysAdmin') });
}
