import { useId, useState } from 'react';
import { classNames } from '../../../../../../core/dom/domUtils';
import type { ReplyRecord } from '../../replyContent';
import { CardTable } from '../card/CardTable';
import './CardEmbeddedTable.css';

const HEADER_ID = 'a7d3e1f2-5b8c-4a91-9e6d-8f2c1d4b7a3e';
const TABLE_BUTTONS_ID = 'a7d3e1f2-5b8c-4a91-9e6d-8f2c1d4b7a3f';

interface CardEmbeddedTableProps {
  id: string;
  label: string;
  table: ReplyRecord;
  /** Whether the table is expanded at first. */
  isExpanded?: boolean;
  /** The number that a badge shows beside the table's label, if it is above 0. */
  count?: number;
  footer?: string;
}

/** A table within a card. A click on the label expands or collapses the table. */
export function CardEmbeddedTable({
  id,
  label,
  table,
  isExpanded: isExpandedFirst = false,
  count = 0,
  footer,
}: CardEmbeddedTableProps) {
  const [isExpanded, setIsExpanded] = useState(isExpandedFirst);
  const contentId = useId();
  return (
    <div className="c-ai-agent-card-wrapper__table-section" data-id={id}>
      <button
        type="button"
        className="c-ai-agent-card-wrapper__table-header"
        aria-expanded={isExpanded}
        aria-controls={isExpanded ? contentId : undefined}
        data-tracking-id={HEADER_ID}
        onClick={() => setIsExpanded(!isExpanded)}
      >
        <span className="c-ai-agent-card-wrapper__data-label">{label}</span>
        {count > 0 && <span className="c-ai-agent-card-wrapper__count-badge">{count}</span>}
        <span
          className={classNames('c-ai-agent-card-wrapper__chevron', isExpanded && 'm-expanded')}
        />
      </button>
      {isExpanded && (
        <div id={contentId}>
          <CardTable table={table} buttonsTrackingId={TABLE_BUTTONS_ID} />
          {footer && <div className="c-ai-agent-card-wrapper__table-footer">{footer}</div>}
        </div>
      )}
    </div>
  );
}
