import { localize } from '@tovu/i18n';
import '../texts';
import { reloadPage } from '../../../core/http/reloadPage';
import { Router } from '../../../core/router/Router';
import { offerInDialog } from './offerInDialog';

/** Offers to reload the whole client, and to open the page again that couldn't be loaded. */
export async function offerReload(path: string) {
  const isAccepted = await offerInDialog({
    id: 'page_not_loaded',
    title: localize('core.pageNotLoaded'),
    content: localize('core.reloadClient'),
    label: localize('actions.reloadPage'),
  });
  if (!isAccepted) return;
  Router.navigate(path, undefined, true);
  reloadPage();
}
