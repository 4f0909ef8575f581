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

/** The topics of a page, or the one that is open. */
export function MultipleEventList({ events, tabsContentRef, isHidden }: TopicsTabProps) {
  useEffect(() => {
    store.init();
    return () => store.destroy();
  }, []);
  const activeId = useObservableValue(store.activeEventId);
  const isSingle = store.isSingleEvent(events);
  const open = isSingle ? events[0] : store.findPanelContentById(events, activeId);

  // What one reads stays open on a page that has other topics, too.
  const single = isSingle && !isHidden ? events[0] : undefined;
  useEffect(() => {
    if (single) store.setActiveEventId(single);
  }, [single]);

  const { root, noteMove } = usePlaceInList(open, tabsContentRef);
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

/** A topic begins at its top, and the way back leads to where one was in the list. */
function usePlaceInList(
  open: SupportTopic | undefined,
  tabsContentRef: TopicsTabProps['tabsContentRef'],
) {
  const root = useRef<HTMLDivElement>(null);
  const place = useRef({ scrollTop: 0, key: '' });
  const isPressed = useRef(false);
  const openKey = open ? toTopicKey(open) : '';
  const drawnKey = useRef(openKey);
  useLayoutEffect(() => {
    if (drawnKey.current === openKey) return;
    drawnKey.current = openKey;
    const { scrollTop, key } = place.current;
    tabsContentRef.current?.scrollTo({ top: openKey ? 0 : scrollTop });
    // The pressed button has gone, and the focus with it.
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
  /** Something else stands in its place: nobody has seen it. */
  isHidden?: boolean;
  isBackButtonEnabled?: boolean;
  onBackButtonClick?: () => void;
}

/** Loads what a topic tells, and counts it as read. */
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
