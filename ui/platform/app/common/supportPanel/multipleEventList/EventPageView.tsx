/*
 * Lays out an open help topic: a header with an optional back button, the body, and a checkbox for
 * hiding the topic if the topic asks for one. `Content` shows exactly one of checklist, spinner,
 * failure, empty notice or content, in that order of precedence. The parent loads the content and
 * handles the retry, while the checkbox saves its change through `PersonalExperienceEventsService`
 * itself.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { IconButton } from '../../../../components/buttons/IconButton';
import { Spinner } from '../../../../components/display/Spinner';
import { EmptyNotice } from '../../../../components/messages/EmptyNotice';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { classNames } from '../../../../core/dom/domUtils';
import { explainFailure } from '../../../../core/http/explainFailure';
import type { ContentItem } from '../../../../services/supportPanel/PersonalExperienceContentService';
import type { SupportTopic } from '../../../../services/supportPanel/supportPanelRecords';
import { PanelFailure } from '../PanelFailure';
import { ContentChecklist } from './checklist/ContentChecklist';
import { EventContentView } from './EventContentView';
import { PersonalExperienceEventsService } from './PersonalExperienceEventsService';
import './EventPageView.css';
import './texts';

interface EventPageViewProps {
  event: SupportTopic;
  /**
   * Not used for a checklist, which loads from its own URL.
   */
  eventContent?: readonly ContentItem[];
  isDataLoading: boolean;
  /** Why the help topic's content couldn't be loaded. */
  failure?: unknown;
  onRetry: () => void;
  /**
   * `MultipleEventList` turns this off for a page's only topic, since there is no list to go back
   * to.
   */
  isBackButtonEnabled?: boolean;
  onBackButtonClick?: () => void;
}

/** A help topic with its title, its content or checklist, and a checkbox that hides it in future. */
export function EventPageView({
  event,
  isBackButtonEnabled = true,
  onBackButtonClick,
  ...content
}: EventPageViewProps) {
  const { title, isShowCheckbox } = event;
  return (
    <div className="c-event-page">
      <div className="c-event-page__header">
        {isBackButtonEnabled && (
          <IconButton
            iconName="icon-back"
            ariaLabel={localize('core.back')}
            onClick={onBackButtonClick}
          />
        )}
        <h3
          className={classNames(
            'c-event-page__title',
            !isBackButtonEnabled && 'm-title-left-padding',
          )}
        >
          {title}
        </h3>
      </div>
      <Content event={event} {...content} />
      {isShowCheckbox && <HideTopicCheckBox event={event} />}
    </div>
  );
}

type ContentProps = Pick<
  EventPageViewProps,
  'event' | 'eventContent' | 'isDataLoading' | 'failure' | 'onRetry'
>;

function Content({ event, eventContent, isDataLoading, failure, onRetry }: ContentProps) {
  // The default lets a topic without `content` pass through to the empty notice.
  const { id, title, content: { type, url } = {} } = event;
  // Must come first: the parent passes an empty list for a checklist, which would otherwise end in
  // the empty notice. The key makes React mount a new checklist when the URL changes, so no state
  // carries over.
  if (url && PersonalExperienceEventsService.isContentChecklistType(type)) {
    return <ContentChecklist key={url} eventId={id} eventTitle={title} checklistsUrl={url} />;
  }
  // Checked before `failure`, so a retry shows the spinner even if the previous error is still
  // set.
  if (isDataLoading) return <Spinner ariaLabel={localize('core.loading')} />;
  if (failure) {
    // An empty reason becomes `undefined`, so `PanelFailure` gets no reason instead of a blank
    // one.
    const [reason] = explainFailure(failure, '');
    return <PanelFailure reason={reason || undefined} onRetry={onRetry} />;
  }
  // Covers both missing content and an empty list.
  if (!eventContent?.length) {
    return <EmptyNotice illustration="document">{localize('core.myEvents.noContent')}</EmptyNotice>;
  }
  return <EventContentView content={eventContent} />;
}

/** Hides a topic. The checkbox is read-only while the change is saved, and changes back on failure. */
function HideTopicCheckBox({ event }: { event: SupportTopic }) {
  // Starts unchecked whenever the topic is opened, since the state lives only as long as this
  // component.
  const [isHidden, setIsHidden] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  const change = async (checked: boolean) => {
    // Shows the new state before the request ends, so the checkbox reacts at once.
    setIsHidden(checked);
    setIsSaving(true);
    try {
      await PersonalExperienceEventsService.addShowEvent(event, checked);
    } catch (error) {
      // The error is only logged, since the user has already seen it.
      console.error(error);
      // The checkbox is read-only during saving, so no second change can come between, and
      // `!checked` is the state before this one.
      setIsHidden(!checked);
    }
    // Reached after success and failure alike, because the error is caught above. Without it the
    // checkbox would stay read-only.
    setIsSaving(false);
  };
  return (
    <CheckBox
      label={localize('dashboard.doNotShowThisTopicAgain')}
      checked={isHidden}
      readOnly={isSaving}
      onChange={change}
    />
  );
}
