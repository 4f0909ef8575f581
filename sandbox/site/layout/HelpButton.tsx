/*
 * Starts the help on demand for a click, and in the background to learn whether it has unread
 * content. Both ways go through `loadHelp`, but a failure is reported to the user only after a
 * click.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { IconButton } from '../../../ui/platform/components/buttons/IconButton';
import { classNames } from '../../../ui/platform/core/dom/domUtils';
import { loadPart } from '../../../ui/platform/runtime/loaders/loadPart';
import { whenFirstPageIsReady } from '../../../ui/start/whenFirstPageIsReady';
import { siteService } from '../data/siteService';
import { useSaving } from '../parts/useSaving';
import '../../../ui/platform/core/http/texts';
import './texts';

/**
 * The module is loaded once, but `startHelp` runs on each call, so it has to cope with being
 * called repeatedly.
 */
const loadHelp = async () => (await loadPart(import('../panels/startHelp'))).startHelp();

export async function openHelp() {
  const help = await loadHelp().catch(() => siteService.refuse(localize('core.serverError')));
  help.open();
}

/** Opens the help for the page, and shows whether there is unread content. */
export function HelpButton() {
  const hasNews = useNews();
  const [isLoading, open] = useSaving(openHelp);
  const label = localize(hasNews ? 'site.helpUnread' : 'site.help');
  return (
    <IconButton
      iconName="icon-help"
      ariaLabel={label}
      title={label}
      modifiers="m-monochrome"
      buttonClasses={classNames('site-help', hasNews && 'm-unread')}
      aria-busy={isLoading}
      onClick={open}
    >
      {localize('site.help')}
    </IconButton>
  );
}

/** Whether the help has unread content. It is loaded after the first page. */
function useNews() {
  const [hasNews, setHasNews] = useState(false);
  useEffect(() => {
    // The button may be removed while the help is still loading. Then there is nothing to
    // unsubscribe yet, and this flag keeps `follow` from subscribing afterwards.
    let isGone = false;
    let stop = () => {};
    const follow = async () => {
      await whenFirstPageIsReady();
      const { isAllSeen } = await loadHelp();
      if (isGone) return;
      // Without `isAllSeen`, nothing is subscribed and the button stays unmarked.
      const subscription = isAllSeen?.subscribe((isSeen) => setHasNews(!isSeen));
      stop = () => subscription?.unsubscribe();
    };
    // Only logged, since the user hasn't asked for anything yet.
    follow().catch(console.error);
    return () => {
      isGone = true;
      stop();
    };
  }, []);
  return hasNews;
}
