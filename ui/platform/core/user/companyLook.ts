import { User } from '@tovu/runtime';

/** Whether the company's pages have the modern look; the others keep the classic one. */
export function hasNewLook() {
  return User.isToggleEnabled('ENABLE_VISUAL_REFRESH_STYLES');
}

/** Whether the company's inline messages have the modern look, which is enabled separately. */
export function hasNewMessageLook() {
  return User.isToggleEnabled('ENABLE_INLINE_MESSAGES_STYLES');
}
