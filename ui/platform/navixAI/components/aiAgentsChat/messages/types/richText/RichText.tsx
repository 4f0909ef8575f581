/*
 * Shows a reply as one flowing paragraph in which some words carry a tooltip. `RichText` reads the
 * reply's `parts` and hands each record to `Part`, which picks the output by the record's type.
 * `richTextReply` pairs this display with a check for replies that have no parts.
 */
import { Icon } from '../../../../../../components/icons/Icon';
import { Tooltip } from '../../../../../../components/popovers/tooltips/Tooltip';
import { classNames } from '../../../../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../../../../core/react/hooks/modifierHooks';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { type ReplyRecord, readRecords, readResponse, readText } from '../../replyContent';
import '../../../../../../components/markdown/Markdown.css';
import './RichText.css';

/** A text with explanations of some of its words. */
export function RichText({ message: { text } }: MessageDisplayProps) {
  const surface = useBackgroundModifiers();
  const { parts } = readResponse(text);
  // Without an array there is nothing to show, not even the paragraph.
  if (!Array.isArray(parts)) return null;
  return (
    <div className={classNames('c-markdown', surface)}>
      <p className="c-ai-rich-text">
        {readRecords(parts).map((part, index) => (
          <Part key={`${readText(part.type)}-${index}`} part={part} />
        ))}
      </p>
    </div>
  );
}

export const richTextReply: MessageView = {
  Display: RichText,
  // Returns 'all' if no part can be read, and undefined as soon as there is one record.
  findGap: (text) => (readRecords(readResponse(text).parts).length ? undefined : 'all'),
};

/**
 * A text part returns a bare string, so it runs on within the paragraph next to a tooltip's label.
 * Parts of other types are left out.
 */
function Part({ part }: { part: ReplyRecord }) {
  if (part.type === 'text') return readText(part.content);
  if (part.type !== 'tooltip') return null;
  return (
    <Tooltip text={readText(part.tooltipText)}>
      <span className="c-ai-rich-text__tooltip">
        {readText(part.label)}
        <Icon icon="icon-question" className="c-ai-rich-text__tooltip-icon" />
      </span>
    </Tooltip>
  );
}
