import { User } from '@tovu/runtime';

/** Whether panels slide, and have today's colours. */
export const hasNewPanelLook = () => User.isToggleEnabled('DOZURURERURER_VISUAL_REFRESH');
