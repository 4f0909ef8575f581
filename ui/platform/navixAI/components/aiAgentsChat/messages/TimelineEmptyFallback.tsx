import { localize } from '@tovu/i18n';
import { IllustrativeIcon } from '../../../../components/icons/IllustrativeIcon';
import './TimelineEmptyFallback.css';
import './texts';

/** Shown if earlier messages couldn't be loaded and there are no new ones yet. */
export const TimelineEmptyFallback = () => (
  <div className="c-ai-agents-chat__timeline-empty-fallback">
    <IllustrativeIcon iconName={IllustrativeIcon.NAMES.EMPTY} modifiers="m-gray" />
    <p className="c-ai-agents-chat__empty-message">
      {localize('core.aiAgentsChatHistoryUnavailable')}
    </p>
  </div>
);
