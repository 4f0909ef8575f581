import { hasNewLook } from '../../core/user/companyLook';

/** Sets a class for the classic look if the company uses it. Called once the company is known. */
export function markOlderLook() {
  document.documentElement.classList.toggle('m-older-look', !hasNewLook());
}
