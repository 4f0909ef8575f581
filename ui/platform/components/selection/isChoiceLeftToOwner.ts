import { User } from '@tovu/runtime';

/** Whether form controls only report a change, and show it once they get the new value as a prop. */
export const isChoiceLeftToOwner = () =>
  User.isToggleEnabled('R105_DISABLE_TOR_MODIFY_COST_CENTER_FIX');
