import type { RefObject } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { OptInRole, SupportTopic } from '../../../services/supportPanel/supportPanelRecords';
import { loadedPart } from './loadedPart';
import { TopicsTab } from './panelTabs';
import './RolesEventsTab.css';

const OptIn = loadedPart(
  async () => (await loadPart(import('./optIn/OptInContainer'))).OptInContainer,
);

interface RolesEventsTabProps {
  /** Whether the tab asks for the user's role at work, to find fitting help. Help topics are hidden then. */
  isOptInActive: boolean;
  roles: readonly OptInRole[];
  panelName?: string;
  events: readonly SupportTopic[];
  tabsContentRef: RefObject<HTMLElement | null>;
  /** Called when the user has selected a role at work, to get fitting help, with a text that confirms it. */
  onConfirmOptIn: (message: string) => unknown;
  onCancelOptIn: () => unknown;
}

/** Shows help topics, or asks for the user's role at work. Topics stay mounted, to keep their state. */
export const RolesEventsTab = ({
  isOptInActive,
  roles,
  panelName,
  events,
  tabsContentRef,
  onConfirmOptIn,
  onCancelOptIn,
}: RolesEventsTabProps) => (
  <>
    <div className={classNames('c-roles-events-tab__opt-in', isOptInActive && 'm-shown-opt-in')}>
      <OptIn
        roles={roles}
        panelName={panelName}
        onConfirm={onConfirmOptIn}
        onCancel={onCancelOptIn}
      />
    </div>
    <div
      className={classNames(
        'c-roles-events-tab__multiple-event-list',
        !isOptInActive && 'm-shown-multiple-event-list',
      )}
    >
      <TopicsTab events={events} tabsContentRef={tabsContentRef} isHidden={isOptInActive} />
    </div>
  </>
);
