/*
 * Renders a reply's sections in their given order inside one card, choosing the display by each
 * section's type. The reply is unwrapped first, both for the display and for the check that
 * decides whether there is anything to show.
 */
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { readRecord, readRecords, readText } from '../../replyContent';
import { DataRow } from '../card/MainContentDataList';
import { ReplyCard } from '../card/ReplyCard';
import { unwrapNestedResponse } from '../card/unwrapNestedResponse';
import { CardEmbeddedTable } from './CardEmbeddedTable';

/** A card with several sections: lists of data, and tables that can be expanded. */
export function CompositeCardWrapper({ message: { text } }: MessageDisplayProps) {
  const card = unwrapNestedResponse(text);
  return (
    <ReplyCard card={{ headerProps: card.headerProps }}>
      {readRecords(card.sections).map((section, index) => {
        // The position is part of a row's key, so items with equal or missing ids still get
        // distinct keys.
        if (section.type === 'fields') {
          return (
            <div key={index} className="c-ai-agent-card__data-list">
              {readRecords(section.items).map((item, position) => (
                <DataRow key={`${readText(item.id)}-${position}`} item={item} />
              ))}
            </div>
          );
        }
        // Sections of other types are skipped without affecting the rest.
        if (section.type !== 'table') return null;
        // The label also serves as the table's id. A missing count becomes NaN, which fails the
        // table's test for above 0, so no badge appears.
        const label = readText(section.label);
        return (
          <CardEmbeddedTable
            key={index}
            id={label}
            label={label}
            table={readRecord(section.table)}
            isExpanded={section.isExpanded === true}
            count={Number(section.count)}
            footer={readText(section.footer)}
          />
        );
      })}
    </ReplyCard>
  );
}

export const compositeCardReply: MessageView = {
  Display: CompositeCardWrapper,
  findGap: (text) => (readRecords(unwrapNestedResponse(text).sections).length ? undefined : 'all'),
};
