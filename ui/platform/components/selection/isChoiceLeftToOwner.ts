import { User } from '@tovu/runtime';

/** Whether some form controls, such as radio buttons, show a new value only when it comes as a prop. */
export const isChoiceLeftToOwner = () =>
  User.isToggleEnabled('R105_DISABLE_TOR_MODIFY_COST_CENTER_FIX');
