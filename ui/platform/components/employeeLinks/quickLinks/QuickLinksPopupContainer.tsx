/*
 * Loads an employee's quick links and passes them to the popup's view, along with the states for
 * loading and failure. Loading fetches the links first, because the definitions of the actions are
 * requested for what the service returned, then merges and sorts the parts into props of the view.
 * The component itself keeps only which groups are open, by their position in the sorted list.
 */
import { useCallback, useState } from 'react';
import { explainFailure } from '../../../core/http/explainFailure';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { compareTexts } from '../../../core/text/compareTexts';
import type {
  AccountQuickLinks,
  QuickLink,
} from '../../../services/quickLinks/QuickLinksConverter';
import { QuickLinksService } from '../../../services/quickLinks/QuickLinksService';
import { POPUP_WIDTH } from '../../popups/PopupWrapper';
import { getQuickLinksTitle } from '../getQuickLinksTitle';
import { QuickLinksPopupView } from './QuickLinksPopupView';
import {
  buildActionMessages,
  loadQuickActionDefinitions,
  mergeActionDefinitions,
} from './quickActions';

export interface QuickLinksPopupContainerProps {
  service?: { getAccountQuickLinks(accountId: string | number): Promise<AccountQuickLinks> };
  popupTitle?: string;
  accountId: string | number;
  isSavePageStateBeforeNavigate?: boolean;
  onClose?: () => void;
  /** Called with the type of each action that the user has completed. */
  onActionCompleted?: (type: string) => void;
}

/** An employee's links and actions, loaded again each time the popup opens. */
export function QuickLinksPopupContainer({
  service = QuickLinksService,
  popupTitle = getQuickLinksTitle(),
  accountId,
  isSavePageStateBeforeNavigate,
  onClose,
  onActionCompleted,
}: QuickLinksPopupContainerProps) {
  // `useAsync` gets a new function only if the service or the account changes, so a caller that
  // passes a `service` should keep the same object between renders.
  const load = useCallback(() => loadContent(service, accountId), [service, accountId]);
  const { data, error, isError, isLoading, refresh } = useAsync(load);
  const [openGroups, setOpenGroups] = useState<Partial<Record<number, boolean>>>({});

  // Only links with children get `isExpanded`. A group that hasn't been toggled has no entry, so
  // its value is undefined.
  const profileLinks = data?.profileLinks.map((link, index) =>
    link.children ? { ...link, isExpanded: openGroups[index] } : link,
  );
  // The spread comes first so that `profileLinks` with the open states replaces the loaded list.
  // Two links make the popup wide; one or none makes it small.
  return (
    <QuickLinksPopupView
      {...data}
      popupTitle={popupTitle}
      isSavePageStateBeforeNavigate={isSavePageStateBeforeNavigate}
      onClose={onClose}
      onActionCompleted={onActionCompleted}
      isLoading={isLoading}
      popupWidth={(profileLinks?.length ?? 0) > 1 ? POPUP_WIDTH.WIDE : POPUP_WIDTH.SMALL}
      profileLinks={profileLinks}
      onToggleLinks={(_type, isExpanded, index) =>
        setOpenGroups((groups) => ({ ...groups, [index]: isExpanded }))
      }
      failure={
        isError
          ? {
              reason: explainFailure(error).join(' '),
              // `loadContent` has already logged the error, so the rejection is dropped here to
              // avoid an unhandled one.
              onRetry: () => void refresh().catch(() => {}),
            }
          : undefined
      }
    />
  );
}
QuickLinksPopupContainer.displayName = 'QuickLinksPopupContainer';

async function loadContent(
  service: NonNullable<QuickLinksPopupContainerProps['service']>,
  accountId: string | number,
) {
  try {
    const { quickLinks, quickActions, quickOrvantisActions, account } =
      await service.getAccountQuickLinks(accountId);
    const { accountLink, profileLinks } = splitAccountLink(quickLinks);
    // The two loads don't depend on each other and run together; if either fails, the whole
    // content fails.
    const [definitions, orvantisDefinitions] = await Promise.all([
      loadQuickActionDefinitions('QUICK_ACTION', quickActions),
      loadQuickActionDefinitions('ORVANTIS', quickOrvantisActions),
    ]);
    const orvantisActions = mergeActionDefinitions(quickOrvantisActions, orvantisDefinitions);
    // Sorting in place doesn't touch the service's list of links, since `splitAccountLink` returns
    // a filtered copy. The Orvantis actions aren't sorted and keep the order of the merge.
    return {
      account,
      accountLink,
      profileLinks: sortByLabel(profileLinks),
      actions: sortByLabel(mergeActionDefinitions(quickActions, definitions)),
      orvantisActions,
      orvantisMessages: buildActionMessages(orvantisActions, orvantisDefinitions),
    };
  } catch (error) {
    console.error(error);
    throw error;
  }
}

/** Separates the first link to the employee's own page, since the employee's name links there. */
export function splitAccountLink(links: readonly QuickLink[]) {
  // The filter compares by identity: of two links of this type, the first goes to the name and the
  // second stays in the list. If there's none, all links stay.
  const accountLink = links.find(({ type }) => type === 'EMPLOYEE_PROFILE');
  return { accountLink, profileLinks: links.filter((link) => link !== accountLink) };
}

/** Sorts the given list in place. */
export const sortByLabel = <Entry extends { label?: string }>(list: Entry[]) =>
  list.sort((a, b) => compareTexts(a.label ?? '', b.label ?? ''));
