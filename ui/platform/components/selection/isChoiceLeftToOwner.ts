import { User } from '@tovu/runtime';

/** With this toggle a control reports a choice, and shows it only once its owner has accepted it. */
export const isChoiceLeftToOwner = () =>
  User.isToggleEnabled('R105_DISABLE_TOR_MODIFY_COST_CENTER_FIX');
