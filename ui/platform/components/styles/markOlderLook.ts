import { hasNewLook } from '../../core/user/companyLook';

/** Tells the tokens, once the company is known, that it keeps the older look. */
export function markOlderLook() {
  document.documentElement.classList.toggle('m-older-look', !hasNewLook());
}
