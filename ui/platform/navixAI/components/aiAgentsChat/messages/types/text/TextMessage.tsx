import { Markdown } from '../../../../../../components/markdown/Markdown';
import type { MessageDisplayProps } from '../../messageTypes';

/** What an agent says in words. */
export function TextMessage({ message: { text } }: MessageDisplayProps) {
  return <Markdown>{typeof text === 'string' ? text : String(text.response ?? '')}</Markdown>;
}
