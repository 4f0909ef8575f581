/*
 * Connects the service's observable values to `SupportPanelView`. Each render derives the tabs,
 * the loading state and the notice from those values, and actions such as closing, changing tabs
 * or retrying go back to the service. The component itself keeps the messages and a reference to
 * the tabs' content. Opting in runs through the service first, and the focus is repaired
 * afterwards.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { EmptyNotice } from '../../../components/messages/EmptyNotice';
import type { InlineMessageItem } from '../../../components/messages/messageKinds';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { focusFirstFocusableItemInContainer } from '../../../core/dom/domUtils';
import { useEffectOnce, useObservableValue } from '../../../core/react/hooks/commonHooks';
import type { SupportPanelTab } from '../../../services/supportPanel/supportPanelRecords';
import { PanelFailure } from './PanelFailure';
import { ProductName } from './ProductName';
import { ChatTab, LinksTab } from './panelTabs';
import { RolesEventsTab } from './RolesEventsTab';
import { SupportPanelService } from './SupportPanelService';
import { SupportPanelView } from './SupportPanelView';
import { OPEN_TIME_KEY } from './supportPanelConstants';
import './texts';

/** The support panel, whose state `SupportPanelService` holds. */
export function SupportPanel() {
  const config = useObservableValue(SupportPanelService.config);
  const isInitializing = useObservableValue(SupportPanelService.isInitializing);
  const isConfigLoading = useObservableValue(SupportPanelService.isConfigLoading);
  const failure = useObservableValue(SupportPanelService.failure);
  const activeTab = useObservableValue(SupportPanelService.activeTab);
  const tabIds = useObservableValue(SupportPanelService.tabs) ?? [];
  const [messages, setMessages] = useState<readonly InlineMessageItem[]>([]);
  const tabsContentRef = useRef<HTMLDivElement>(null);
  useEffectOnce(() => SupportPanelService.init());
  useOpenTime();

  // Serves both confirming and declining. The focus is checked after the service has finished,
  // because the buttons may disappear during that time.
  const endOptIn = async () => {
    await SupportPanelService.handleOptIn();
    // Moves the focus only if the clicked button has disappeared, and the focus with it.
    if (document.activeElement !== document.body) return;
    // Starts at the parent of the tabs' content, so that elements beside the content, such as the
    // tabs, can take the focus too.
    focusFirstFocusableItemInContainer(tabsContentRef.current?.parentElement);
  };
  const confirmOptIn = (message: string) => {
    // The message lives in this component, not in the tab, so it outlasts the change from roles to
    // topics. Dismissing it empties the list.
    setMessages([{ type: 'success', message, onDismiss: () => setMessages([]) }]);
    return endOptIn();
  };
  // Until a configuration has come, the empty defaults let the rest render without special cases.
  const { panelName, roles = [], events = [], directLinks, searchSettings } = config ?? {};
  // Roles in the configuration mean that the user is still to be asked. They decide both the label
  // of the first tab and what it shows.
  const hasRoles = roles.length > 0;
  // Describes every possible tab. Which ones appear, and in what order, is decided by `tabIds`
  // below.
  const tabs: Record<SupportPanelTab, { label: string; element: ReactNode }> = {
    MULTIPLE_EVENT_LIST: {
      label: localize(
        hasRoles ? 'core.supportPanel.myRolesTabTitle' : 'core.supportPanel.myEventsTabTitle',
      ),
      element: (
        <RolesEventsTab
          isOptInActive={hasRoles}
          roles={roles}
          panelName={panelName}
          events={events}
          tabsContentRef={tabsContentRef}
          onConfirmOptIn={confirmOptIn}
          onCancelOptIn={endOptIn}
        />
      ),
    },
    CHAT: { label: localize('core.supportPanel.supportChat'), element: <ChatTab /> },
    LINKS: {
      label: localize('core.supportPanel.helpLinksTabTitle'),
      element: <LinksTab directLinks={directLinks} searchSettings={searchSettings} />,
    },
  };
  // A failure counts while there is no configuration. If a later update fails, the content that is
  // already there stays.
  const isFailed = !config && failure !== undefined;
  // Covers the time before the first answer. Where the panel isn't available nothing is awaited,
  // so it doesn't show as loading for this reason.
  const isWaiting = SupportPanelService.isAvailable() && !config && !isFailed;
  // After a failure, a retry shows as loading while the request runs, instead of leaving the old
  // notice. The failure notice takes precedence over the one for an empty list of tabs.
  return (
    <SupportPanelView
      ariaTitle={panelName ?? localize('core.supportPanel.supportPanel')}
      title={<SupportPanelTitle title={panelName} />}
      isLoading={isInitializing || isWaiting || (isFailed && isConfigLoading)}
      activeTab={activeTab}
      tabs={tabIds.map((id) => ({ id, ...tabs[id] }))}
      messages={messages}
      notice={
        isFailed ? (
          <PanelFailure onRetry={SupportPanelService.updateConfig} />
        ) : (
          getEmptyNotice(tabIds)
        )
      }
      tabsContentRef={tabsContentRef}
      onTabChange={SupportPanelService.handleTabChange}
      onClose={SupportPanelService.close}
      onLeave={SupportPanelService.makeWay}
    />
  );
}

/**
 * An empty title also gives way to the product's name.
 */
export const SupportPanelTitle = ({ title }: { title?: string }) => title || <ProductName />;

const getEmptyNotice = (tabs: readonly SupportPanelTab[]) =>
  tabs.length ? undefined : (
    <EmptyNotice illustration="chat-bubble">
      {localize('core.supportPanel.nothingHere')}
    </EmptyNotice>
  );

/** If the browser closes or reloads the page, stores how long the support panel has been open. */
function useOpenTime() {
  useEffect(() => {
    // Counts from the mounting of the panel. The empty dependency list keeps later renders from
    // starting the count anew.
    const openedAt = Date.now();
    const save = () =>
      localStorage.setItem(OPEN_TIME_KEY, formatDate(Date.now() - openedAt, 'HH:mm:ss'));
    window.addEventListener('beforeunload', save);
    // Once the panel has closed, unloading the page stores nothing more.
    return () => window.removeEventListener('beforeunload', save);
  }, []);
}
