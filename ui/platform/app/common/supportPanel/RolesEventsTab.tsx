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
  /** Asks which role the user wants to have; the topics wait behind the question. */
  isOptInActive: boolean;
  roles: readonly OptInRole[];
  panelName?: string;
  events: readonly SupportTopic[];
  tabsContentRef: RefObject<HTMLElement | null>;
  /** Gets a text that confirms the choice. */
  onConfirmOptIn: (message: string) => unknown;
  onCancelOptIn: () => unknown;
}

/** Both parts stay, so that the topics are as they were when the question has gone. */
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
