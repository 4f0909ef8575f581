export const INLINE_MESSAGES_TYPES = {
  ERROR: 'error',
  INFO: 'info',
  STATIC_INFO: 'static_info',
  SUCCESS: 'success',
  WARNING: 'warning',
  GLOBAL: 'global',
  PERSISTENT_SUCCESS: 'persistentSuccess',
} as const;
export type InlineMessageType = (typeof INLINE_MESSAGES_TYPES)[keyof typeof INLINE_MESSAGES_TYPES];

/** How many messages of a group are shown before it is expanded. */
export const INLINE_MESSAGES_INITIAL_ITEMS = 3;
/** After this time, in ms, a success message closes by itself. */
export const INLINE_MESSAGES_AUTO_CLOSE_DELAY = 5000;
/** How long a closed group stays mounted for its animation, in ms. */
export const INLINE_MESSAGES_ANIMATION_TIMEOUT = 500;
