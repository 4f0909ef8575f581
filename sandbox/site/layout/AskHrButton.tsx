/*
 * Loads the panel for questions to HR only when it is asked for, then opens it. `useSaving` runs
 * `askHr` for the button and supplies the state that marks it as busy.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../ui/platform/components/buttons/IconButton';
import { loadPart } from '../../../ui/platform/runtime/loaders/loadPart';
import { siteService } from '../data/siteService';
import { useSaving } from '../parts/useSaving';
import '../../../ui/platform/core/http/texts';
import './texts';

export async function askHr() {
  // Only a failure to load is caught here. `refuse` reports it and rejects, so `openAskHr` is
  // never called without a panel.
  const panel = await loadPart(import('../panels/AskHrPanel')).catch(() =>
    siteService.refuse(localize('core.serverError')),
  );
  panel.openAskHr();
}

/** The button is on every page, since questions can come up anywhere. */
export function AskHrButton() {
  const [isLoading, open] = useSaving(askHr);
  return (
    <IconButton
      iconName="icon-chat"
      ariaLabel={localize('site.askHr')}
      title={localize('site.askHr')}
      modifiers="m-monochrome"
      buttonClasses="site-ask-hr"
      aria-busy={isLoading}
      onClick={open}
    >
      {localize('site.askHr')}
    </IconButton>
  );
}
