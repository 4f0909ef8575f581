/*
 * Defines the actions that need no separately loaded definition. The entries are functions, so the
 * labels and the email slot are read when an action is looked up, not when this module loads.
 */
import { localize } from '@tovu/i18n';
import { LOGIN_AS_TYPE, LoginAsService } from '../../../services/LoginAsService';
import { sendEmailSlot } from '../sendEmailSlot';
import type { EmployeeActionDefinition } from './quickActions';
import { writeToEmployees } from './writeToEmployees';
import '../texts';

/** The actions that are built into the client, by name. */
export const STATIC_QUICK_ACTIONS: Partial<
  Record<string, () => EmployeeActionDefinition | undefined>
> = {
  'login-as-employee': () => ({
    type: 'QUICK_ACTION',
    label: localize('core.loginAsEmployee'),
    onAction: ({ accountId }) =>
      LoginAsService.login({ type: LOGIN_AS_TYPE.CLIENT, isInNewWindow: true, accountId }),
  }),

  // Gives `undefined` while the slot is empty, which leaves the action out of the loaded
  // definitions.
  communicate: () =>
    sendEmailSlot.load && {
      type: 'QUICK_ACTION',
      label: localize('actions.communicate'),
      onAction: ({ accountId }) => writeToEmployees([accountId]),
    },
};
