import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import type { AccountId } from './personEvents';
import { USER_PICTURE_COLORS, type UserPictureColor } from './userPictureConstants';

const COLORS = Object.values(USER_PICTURE_COLORS);

/** The class for the colour behind a person's initials. The colour is the same on all pages. */
export function getAccountColor(accountId: AccountId) {
  let hash = 0;
  for (const unit of String(accountId).split('')) {
    hash = (Math.imul(hash, 31) + unit.charCodeAt(0)) | 0;
  }
  return COLORS[Math.abs(hash) % COLORS.length];
}

/** The class for the colour behind initials; none in the classic look or on dark backgrounds. */
export function useUserPictureColor({
  accountId,
  colorModifier,
  visualRefreshModifier,
}: {
  accountId?: AccountId | null;
  colorModifier?: UserPictureColor | '';
  visualRefreshModifier: readonly string[];
}) {
  const isPlain = useBackgroundModifiers().length > 0 || visualRefreshModifier.length > 0;
  if (isPlain) return undefined;
  if (colorModifier) return COLORS.find((color) => color === colorModifier);
  return accountId || accountId === 0 ? getAccountColor(accountId) : undefined;
}
