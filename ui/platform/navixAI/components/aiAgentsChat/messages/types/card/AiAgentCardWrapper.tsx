/*
 * Shows a card reply: the agent's text is unwrapped first, and the same inner record then supplies
 * the frame, the text, the data and the buttons. The gap check unwraps it the same way, so both
 * judge the same card.
 */
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { readRecord, readText } from '../../replyContent';
import { toFooterActions } from './footerActions';
import { MainContentDataList } from './MainContentDataList';
import { ReplyCard } from './ReplyCard';
import { unwrapNestedResponse } from './unwrapNestedResponse';

/** A card with a text, a list of data, and buttons whose events the page handles. */
export function AiAgentCardWrapper({ message: { text } }: MessageDisplayProps) {
  const card = unwrapNestedResponse(text);
  return (
    <ReplyCard card={card} actions={toFooterActions(readRecord(card.footerProps).actions)}>
      {readText(card.content)}
      <MainContentDataList data={card.data} />
    </ReplyCard>
  );
}

export const cardReply: MessageView = {
  Display: AiAgentCardWrapper,
  // Footer buttons alone don't count, so such a card gives "all". An empty array as `data` is
  // truthy and does count.
  findGap(text) {
    const { headerProps, content, data } = unwrapNestedResponse(text);
    return headerProps || content || data ? undefined : 'all';
  },
};
