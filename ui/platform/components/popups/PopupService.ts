import { PopupManager } from './stack/PopupManager';

/** Opens, updates and closes the client's popups. */
export const PopupService = new PopupManager();
