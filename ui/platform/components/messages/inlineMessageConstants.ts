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

/** The messages of a group that show before the rest is asked for. */
export const INLINE_MESSAGES_INITIAL_ITEMS = 3;
/** After this time, in ms, a success closes by itself. */
export const INLINE_MESSAGES_AUTO_CLOSE_DELAY = 5000;
/** How long a closed group stays, in ms, while it goes. */
export const INLINE_MESSAGES_ANIMATION_TIMEOUT = 500;
