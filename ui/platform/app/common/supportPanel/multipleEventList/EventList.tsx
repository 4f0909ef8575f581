/*
 * Shows the help topics of a page as buttons and reports a pressed one to the parent, which opens
 * it. Which topics are hidden or read comes from observable values of
 * `PersonalExperienceEventsService`, so the list renders again when either changes.
 */
import { localize } from '@tovu/i18n';
import { Icon } from '../../../../components/icons/Icon';
import { EmptyNotice } from '../../../../components/messages/EmptyNotice';
import { classNames } from '../../../../core/dom/domUtils';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import type { SupportTopic } from '../../../../services/supportPanel/supportPanelRecords';
import { PersonalExperienceEventsService } from './PersonalExperienceEventsService';
import { isSameId, isSameTopic, toTopicKey } from './topicReference';
import './EventList.css';
import './texts';

interface EventListProps {
  events: readonly SupportTopic[];
  onActiveEventChange: (event: SupportTopic) => void;
  className?: string;
}

/** The help topics that aren't hidden. A dot marks topics that the user hasn't opened yet. */
export function EventList({ events, onActiveEventChange, className }: EventListProps) {
  const shown = useObservableValue(PersonalExperienceEventsService.shownEvents);
  const seen = useObservableValue(PersonalExperienceEventsService.seenEvents);
  // Filtering `events` keeps their order, and leaves out topics that are known to the service but
  // don't belong to this page.
  const listed = events.filter(({ id }) => shown.some(isSameId(id)));
  // Applies both to a page without topics and to one whose topics are all hidden.
  if (!listed.length) {
    return (
      <EmptyNotice illustration="status-success">
        {localize('core.myEvents.nothingLeft')}
      </EmptyNotice>
    );
  }
  return (
    <div className={classNames('c-event-list', className)}>
      {listed.map((topic) => {
        const { title, icon } = topic;
        // Compares whole topics through `isSameTopic`, whereas the filter above goes by the id
        // alone.
        const isSeen = seen.some((other) => isSameTopic(other, topic));
        // `MultipleEventList` finds the button by its `data-topic` when the topic closes, and
        // focuses it, so both must use `toTopicKey`. The dot has no text, so `aria-description`
        // tells screen readers that the topic is unread.
        return (
          <button
            key={toTopicKey(topic)}
            type="button"
            className="c-event-list__button"
            title={title}
            aria-label={title}
            aria-description={isSeen ? undefined : localize('core.myEvents.notReadYet')}
            data-topic={toTopicKey(topic)}
            onClick={() => onActiveEventChange(topic)}
          >
            {!isSeen && <span className="c-event-list__indicator" />}
            {icon && <Icon icon={`icon-${icon}`} />}
            <span className={classNames('c-event-list__title', !icon && 'm-without-icon')}>
              {title}
            </span>
            <Icon icon="icon-link-arrow" />
          </button>
        );
      })}
    </div>
  );
}
