import { User } from '@tovu/runtime';

/** Whether the company's pages have today's look; the others keep the older one. */
export function hasNewLook() {
  return User.isToggleEnabled('ENABLE_VISUAL_REFRESH_STYLES');
}

/** The same for inline messages, which changed at another time. */
export function hasNewMessageLook() {
  return User.isToggleEnabled('ENABLE_INLINE_MESSAGES_STYLES');
}
