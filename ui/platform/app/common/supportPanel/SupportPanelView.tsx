import { localize } from '@tovu/i18n';
import type { ReactNode, RefObject } from 'react';
import { Spinner } from '../../../components/display/Spinner';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { hasNewPanelLook } from '../../../components/globalPanel/panelLook';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import type { InlineMessageItem } from '../../../components/messages/messageKinds';
import { TabsNav } from '../../../components/tabs/TabsNav';
import type { SupportPanelTab } from '../../../services/supportPanel/supportPanelRecords';
import './SupportPanelView.css';
import './texts';

export interface SupportPanelTabItem {
  id: SupportPanelTab;
  label: string;
  element: ReactNode;
}

interface SupportPanelViewProps {
  /** The support panel's accessible name. */
  ariaTitle: string;
  title: ReactNode;
  activeTab?: SupportPanelTab;
  tabs: readonly SupportPanelTabItem[];
  messages: readonly InlineMessageItem[];
  /** The scrolling element with the content of the support panel's tabs. */
  tabsContentRef: RefObject<HTMLDivElement | null>;
  isLoading?: boolean;
  /** Shown in place of the support panel's tabs, when there are none. */
  notice?: ReactNode;
  onTabChange?: (tab: SupportPanelTab) => void;
  onClose: () => void;
  /** Called when the user clicks a link in the support panel that leads to a page. */
  onLeave?: () => void;
}

const PAGE_LINK = 'a[href^="#"]:not([href="#"])';

/** The frame of the support panel: tabs, messages, and the content of the active tab. */
export function SupportPanelView({
  ariaTitle,
  title,
  activeTab,
  tabs,
  messages,
  tabsContentRef,
  isLoading = false,
  notice,
  onTabChange,
  onClose,
  onLeave,
}: SupportPanelViewProps) {
  const handleNavigate = (id: string) => {
    const tab = tabs.find((item) => item.id === id);
    if (tab) onTabChange?.(tab.id);
  };
  return (
    <GlobalPanel
      className="c-support-panel"
      ariaTitle={ariaTitle}
      title={title}
      onClose={onClose}
      isExpandPanelBtnAvailable
      hasNoBorderRadius={hasNewPanelLook()}
    >
      {isLoading ? (
        <Spinner ariaLabel={localize('core.loading')} />
      ) : (
        <div className="c-support-panel-container">
          {tabs.length > 0 && (
            <div className="c-support-panel-container__nav">
              <TabsNav items={tabs} selectedItemId={activeTab} onNavigate={handleNavigate} />
            </div>
          )}
          {messages.length > 0 && (
            <InlineMessages className="c-support-panel-container__messages">
              <InlineMessages.Messages messages={messages} />
            </InlineMessages>
          )}
          {/* biome-ignore lint/a11y/noStaticElementInteractions: handles clicks on the links in it. */}
          {/* biome-ignore lint/a11y/useKeyWithClickEvents: the browser turns a key pressed on a link into a click. */}
          <div
            ref={tabsContentRef}
            className="c-support-panel-container__content"
            onClick={({ target }) => {
              if (target instanceof Element && target.closest(PAGE_LINK)) onLeave?.();
            }}
          >
            {notice ?? tabs.find(({ id }) => id === activeTab)?.element}
          </div>
        </div>
      )}
    </GlobalPanel>
  );
}
