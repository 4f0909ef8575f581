/*
 * Connects a help topic to its view: it fetches the content, passes the result, loading state and
 * error to `EventPageView`, and offers `refresh` as the retry. Independently of the loading, it
 * reports the topic as seen.
 */
import { useCallback, useEffect } from 'react';
import { useAsync } from '../../../../core/react/hooks/useAsync';
import { PersonalExperienceContentService } from '../../../../services/supportPanel/PersonalExperienceContentService';
import type { SupportTopic } from '../../../../services/supportPanel/supportPanelRecords';
import { EventPageView } from './EventPageView';
import { PersonalExperienceEventsService } from './PersonalExperienceEventsService';

interface EventPageProps {
  event: SupportTopic;
  /** Something else stands in its place: nobody has seen it. */
  isHidden?: boolean;
  isBackButtonEnabled?: boolean;
  onBackButtonClick?: () => void;
}

/** Loads what a topic tells, and counts it as read. */
export function EventPage({ event, isHidden = false, ...props }: EventPageProps) {
  // Runs again when `isHidden` becomes false, so a covered topic is reported once it comes into
  // view.
  useEffect(() => {
    if (!isHidden) PersonalExperienceEventsService.addSeenEvent(event);
  }, [event, isHidden]);

  // Depends on the topic object, so an equal copy would load again. A checklist gets an empty list
  // here because `EventPageView` has it load from its own URL.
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
