import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import './Card.css';
import './HistoryCard.css';
import './texts';

interface HistoryCardProps {
  /** All callbacks get it. */
  id: string;
  title?: ReactNode;
  /** A class for the card. */
  color?: string;
  children?: ReactNode;
  onAttachmentsClick?: (id: string) => void;
  attachmentsCount?: number;
  onNotesClick?: (id: string) => void;
  notesCount?: number;
  onDeleteClick?: (id: string) => void;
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
  const hasActions = Boolean(onAttachmentsClick || onNotesClick || onDeleteClick);
  return (
    <li>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset would be for a form. */}
      <div
        className={classNames('card', hasActions && 'card-with-action', color)}
        role="group"
        aria-labelledby={`${id}-title`}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: keys lead from entry to entry.
        tabIndex={0}
      >
        <h3 id={`${id}-title`}>{title}</h3>
        {children}
        {hasActions && (
          <div className="card-foot-action">
            {onAttachmentsClick && (
              <CountButton
                icon="icon-clip"
                label={localize('core.attachments')}
                count={attachmentsCount}
                onClick={() => onAttachmentsClick(id)}
              />
            )}
            {onNotesClick && (
              <CountButton
                icon="icon-note"
                label={localize('core.notes')}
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
      </div>
    </li>
  );
}

interface CountButtonProps {
  icon: string;
  label: string;
  count: number;
  onClick: () => void;
}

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
