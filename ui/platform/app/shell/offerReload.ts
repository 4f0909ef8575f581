/*
 * Asks whether to load the client again, in the client's own dialog or, if that fails, in the
 * browser's.
 */
import { localize } from '@tovu/i18n';
import { reloadPage } from '../../core/http/reloadPage';
import { Router } from '../../core/router/Router';
import { loadModal } from './connectDialogs';

/** Offers to load the whole client anew, and with it the page that didn't come. */
export async function offerReload(path: string) {
  const reload = () => {
    // The address changes first, so that the reload starts at the wanted page and not at the
    // previous one.
    Router.navigate(path, undefined, true);
    reloadPage();
  };
  const title = localize('core.pageNotLoaded');
  try {
    const modal = await loadModal();
    modal.showCustomModal({
      id: 'page_not_loaded',
      type: modal.TYPE.WARNING,
      title,
      content: localize('core.reloadClient'),
      buttons: [
        { label: localize('actions.notNow') },
        { label: localize('actions.reloadPage'), primary: true, onClick: reload },
      ],
    });
  } catch (error) {
    console.error(error);
    // The dialog's code is loaded on demand and can fail like the page did, while `confirm` needs
    // no download.
    if (window.confirm(`${title}. ${localize('core.reloadClient')}`)) reload();
  }
}
