/*
 * Renders a checklist from its props alone, without state or requests. The handlers and the
 * selected step pass unchanged from the checklist through each group to its items, which call
 * them. Progress figures arrive already calculated, for the whole list and for each group.
 */
import { localize } from '@tovu/i18n';
import { ProgressBar } from '../../../../../components/display/ProgressBar';
import { TextEditor } from '../../../../../components/textEditor/TextEditor';
import { formatPercent } from '../../../../../core/numbers/numberFormatUtils';
import { buildMessage } from '../../../../../core/text/messages';
import type {
  Checklist,
  ChecklistGroup,
} from '../../../../../services/supportPanel/ContentChecklistMapper';
import { ContentChecklistItem, type ItemHandlers } from './ContentChecklistItem';
import './ContentChecklistView.css';
import '../texts';

/**
 * Extends the handlers of the items, so a handler added there reaches the items without a change
 * here.
 */
interface ContentChecklistViewProps extends ItemHandlers {
  /**
   * The title of the surrounding topic. The checklist's own title is left out if it is the same,
   * so that it doesn't appear twice.
   */
  eventTitle?: string;
  checklist: Checklist;
  /** Whether a change of the checklist is being saved. */
  isSaving?: boolean;
}

/** The progress of a checklist, and its steps by group. */
export function ContentChecklistView({
  eventTitle,
  checklist,
  isSaving = false,
  ...handlers
}: ContentChecklistViewProps) {
  const { title, description, groups, isProgressVisible, isAnchorDate, dateStarted } = checklist;
  // The start date is part of the progress bar, so it also stays hidden when the checklist shows
  // no progress.
  const startedOn =
    dateStarted && !isAnchorDate
      ? buildMessage(localize('core.myEvents.startedOn'), dateStarted)
      : undefined;
  // While a change is saved, the list is only marked as busy, and its steps can still be used. The
  // tests wait for this attribute to turn false.
  return (
    <div className="c-content-checklist" aria-busy={isSaving}>
      {title && title !== eventTitle && <h4 className="c-content-checklist__title">{title}</h4>}
      {description && <TextEditor isReadonly isNoParagraphIndents value={description} />}
      {isProgressVisible && (
        <ProgressBar
          progress={checklist.progress}
          icon={checklist.icon}
          status={localize(checklist.status)}
          statusClass={checklist.statusClass}
          progressClass={checklist.progressClass}
          description={startedOn}
        />
      )}
      {groups.map((group) => (
        <ContentChecklistGroup key={group.id} {...group} {...handlers} />
      ))}
    </div>
  );
}

/**
 * The rest parameter also collects the group's other fields, such as its id, which the items
 * ignore. The group's title names the list for screen readers, too.
 */
const ContentChecklistGroup = ({
  title,
  items,
  isProgressVisible,
  progress,
  ...handlers
}: ChecklistGroup & ItemHandlers) => (
  <section className="c-content-checklist-group">
    <div className="c-content-checklist-group__header">
      {title && <h4 className="c-content-checklist-group__title">{title}</h4>}
      {isProgressVisible && (
        <span className="c-content-checklist-group__progress">
          {formatPercent(progress)} {localize('core.myEvents.complete')}
        </span>
      )}
    </div>
    <ul aria-label={title}>
      {items.map((item) => (
        <ContentChecklistItem key={item.id} item={item} {...handlers} />
      ))}
    </ul>
  </section>
);
