import { User } from '@tovu/runtime';
import { isPlainObject } from '../../runtime/objects/objectUtils';

/** Whether the announcements in the user's record include a toast of this type. */
export const hasToast = (toastType: string) =>
  Array.isArray(User.announcements) &&
  User.announcements.some(
    (item: unknown) =>
      isPlainObject(item) && item.type === 'TOAST' && item.toast_type === toastType,
  );
