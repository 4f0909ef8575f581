/*
 * Renders a history entry as a list item with a card, so the caller has to provide the surrounding
 * list. Below the content is a row of buttons for attachments, notes and deletion. Which buttons
 * appear depends on the callbacks that are passed, and each callback gets the entry's id, so one
 * function can serve all entries.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { Card } from './Card';
import './HistoryCard.css';
import './texts';

/**
 * The title's element id is derived from `id` and names the card through `aria-labelledby`. Two
 * entries with the same `id` on a page would therefore share a name reference.
 */
interface HistoryCardProps {
  /** The id of the history's entry, which all callbacks receive. */
  id: string;
  title?: ReactNode;
  /** The class that sets the colour of the card. */
  color?: string;
  children?: ReactNode;
  onAttachmentsClick?: (id: string) => void;
  attachmentsCount?: number;
  onNotesClick?: (id: string) => void;
  notesCount?: number;
  onDeleteClick?: (id: string) => void;
  /**
   * Matters only together with `onDeleteClick`; without that callback there is no delete button
   * anyway.
   */
  removable?: boolean;
}

/** An entry in the history of a record. */
export function HistoryCard({
  id,
  title,
  color,
  children,
  onAttachmentsClick,
  attachmentsCount = 0,
  onNotesClick,
  notesCount = 0,
  onDeleteClick,
  removable = true,
}: HistoryCardProps) {
  // Decides about both the row of buttons and the card's `card-with-action` class, so the two stay
  // in step.
  const hasActions = Boolean(onAttachmentsClick || onNotesClick || onDeleteClick);
  return (
    <li>
      <Card
        cardClasses={classNames(hasActions && 'card-with-action', color)}
        // Each card of the history can be focused by keyboard.
        attrs={{ role: 'group', 'aria-labelledby': `${id}-title`, tabIndex: 0 }}
      >
        <h3 id={`${id}-title`}>{title}</h3>
        {children}
        {hasActions && (
          <div className="card-foot-action">
            {onAttachmentsClick && (
              <CountButton
                icon="icon-clip"
                label={localize('core.attachments', [attachmentsCount])}
                count={attachmentsCount}
                onClick={() => onAttachmentsClick(id)}
              />
            )}
            {onNotesClick && (
              <CountButton
                icon="icon-note"
                label={localize('core.countedNotes', [notesCount])}
                count={notesCount}
                onClick={() => onNotesClick(id)}
              />
            )}
            {onDeleteClick && removable && (
              <button
                type="button"
                className="btn-delete"
                aria-haspopup
                aria-label={localize('actions.delete')}
                onClick={() => onDeleteClick(id)}
              >
                <i className="icon-delete" aria-hidden="true" />
              </button>
            )}
          </div>
        )}
      </Card>
    </li>
  );
}

/**
 * `label` comes already localized. The button puts the count before it to form the accessible
 * name, which replaces the visible number and icon for screen readers.
 */
interface CountButtonProps {
  icon: string;
  label: string;
  count: number;
  onClick: () => void;
}

/**
 * A count of 0 still shows the button, so that a first note or attachment can be reached, but
 * without the `notes-unread` class. The non-breaking space keeps the number and the icon on one
 * line.
 */
const CountButton = ({ icon, label, count, onClick }: CountButtonProps) => (
  <button
    type="button"
    className={classNames('notes-request', count > 0 && 'notes-unread')}
    aria-haspopup
    aria-label={`${count} ${label}`}
    onClick={onClick}
  >
    <span className="counter">{count}</span>
    {'\u00a0'}
    <i className={icon} />
  </button>
);
