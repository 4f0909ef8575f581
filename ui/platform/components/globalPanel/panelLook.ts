import { User } from '@tovu/runtime';

/** Whether panels slide in and out, and have the current colours. */
export const hasNewPanelLook = () => User.isToggleEnabled('DOZURURERURER_VISUAL_REFRESH');
