import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { useAsync } from '../../../../core/react/hooks/useAsync';
import { PersonalExperienceContentService } from '../../../../services/supportPanel/PersonalExperienceContentService';
import type { SupportTopic } from '../../../../services/supportPanel/supportPanelRecords';
import type { TopicsTabProps } from '../tabParts';
import { EventList } from './EventList';
import { EventPageView } from './EventPageView';
import {
  PersonalExperienceEventsService,
  PersonalExperienceEventsService as store,
} from './PersonalExperienceEventsService';
import { toTopicKey } from './topicReference';

/** Lists the help topics of a page, or shows the topic that is open. */
export function MultipleEventList({ events, tabsContentRef, isHidden }: TopicsTabProps) {
  useEffect(() => {
    store.init();
    return () => store.destroy();
  }, []);
  const activeId = useObservableValue(store.activeEventId);
  const isSingle = store.isSingleEvent(events);
  const open = isSingle ? events[0] : store.findPanelContentById(events, activeId);

  // Marks a page's only help topic as open, so that it stays open on a page with other topics.
  const single = isSingle && !isHidden ? events[0] : undefined;
  useEffect(() => {
    if (single) store.setActiveEventId(single);
  }, [single]);

  const { root, noteMove } = useScrollPosition(open, tabsContentRef);
  return (
    <div ref={root} className="c-multiple-event-list">
      {open ? (
        <EventPage
          key={toTopicKey(open)}
          event={open}
          isHidden={isHidden}
          isBackButtonEnabled={!isSingle}
          onBackButtonClick={() => {
            noteMove();
            store.destroy();
          }}
        />
      ) : (
        <EventList
          events={events}
          onActiveEventChange={(topic) => {
            noteMove(topic);
            store.setActiveEventId(topic);
          }}
        />
      )}
    </div>
  );
}

/** Scrolls to the top when a topic opens, and back to the previous position when it closes. */
function useScrollPosition(
  open: SupportTopic | undefined,
  tabsContentRef: TopicsTabProps['tabsContentRef'],
) {
  const root = useRef<HTMLDivElement>(null);
  const place = useRef({ scrollTop: 0, key: '' });
  const isPressed = useRef(false);
  const openKey = open ? toTopicKey(open) : '';
  const renderedKey = useRef(openKey);
  useLayoutEffect(() => {
    if (renderedKey.current === openKey) return;
    renderedKey.current = openKey;
    const { scrollTop, key } = place.current;
    tabsContentRef.current?.scrollTo({ top: openKey ? 0 : scrollTop });
    // After a click, the focus moves to another button, since the clicked button no longer exists.
    if (!isPressed.current) return;
    isPressed.current = false;
    const buttons = [...(root.current?.querySelectorAll('button') ?? [])];
    const next = buttons.find(({ dataset }) => dataset.topic === key) ?? buttons[0];
    next?.focus({ preventScroll: true });
  }, [openKey, tabsContentRef]);

  const noteMove = (topic?: SupportTopic) => {
    isPressed.current = true;
    if (!topic) return;
    place.current = {
      scrollTop: tabsContentRef.current?.scrollTop ?? 0,
      key: toTopicKey(topic),
    };
  };
  return { root, noteMove };
}

interface EventPageProps {
  event: SupportTopic;
  /** Whether other content covers the help topic, so that it doesn't count as read. */
  isHidden?: boolean;
  isBackButtonEnabled?: boolean;
  onBackButtonClick?: () => void;
}

/** Loads the content of a help topic, and marks the topic as read. */
function EventPage({ event, isHidden = false, ...props }: EventPageProps) {
  useEffect(() => {
    if (!isHidden) PersonalExperienceEventsService.addSeenEvent(event);
  }, [event, isHidden]);

  const load = useCallback(async () => {
    const { content } = event;
    const isChecklist = PersonalExperienceEventsService.isContentChecklistType(content?.type);
    if (isChecklist || !content?.url) return [];
    return (await PersonalExperienceContentService.getContent(event)) ?? [];
  }, [event]);
  const { data, error, isLoading, refresh } = useAsync(load);
  return (
    <EventPageView
      {...props}
      event={event}
      eventContent={data}
      isDataLoading={isLoading}
      failure={error}
      onRetry={refresh}
    />
  );
}
