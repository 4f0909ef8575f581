import { formatFileSize, getFileExtension } from '../../services/files/fileDescriptions';
import type { SpeechIntents, TranscriptionMessage } from '../speech/speechMessages';
import { CHAT_INPUT_LINE_HEIGHT, CHAT_INPUT_MAX_LINES } from './chatInputConstants';

/** Transcriptions with a lower confidence are regarded as noise. */
const LEAST_CONFIDENCE = 0.05;

/** Adjusts the height of a text area to its text, up to the maximum number of lines. */
export function autoGrowTextArea(
  element: HTMLTextAreaElement,
  setIsMultiline: (isMultiline: boolean) => void,
) {
  const { parentElement: frame, style } = element;
  // Fixes the frame's height while the text is measured, so that the content above doesn't move.
  if (frame) frame.style.minHeight = `${frame.offsetHeight}px`;
  style.height = 'auto';
  const height = Math.min(element.scrollHeight, CHAT_INPUT_LINE_HEIGHT * CHAT_INPUT_MAX_LINES);
  // Only an emptied field gets the layout for one line again. Otherwise, the text would jump.
  if (!element.value) setIsMultiline(false);
  else if (height > CHAT_INPUT_LINE_HEIGHT) {
    style.height = `${height}px`;
    setIsMultiline(true);
  }
  if (frame) frame.style.minHeight = '';
}

/** The size and type of a file, such as "2 MB • pdf". */
export const describeFile = ({ name, size }: Pick<File, 'name' | 'size'>) =>
  [formatFileSize(size), getFileExtension(name)].filter(Boolean).join(' • ');

interface TranscriptionHandlers {
  data: TranscriptionMessage;
  stopListening: () => void;
  onTranscriptionUpdate: (text: string) => void;
  onTranscriptionComplete: (text: string, intents?: SpeechIntents) => void;
}

/** Calls the callback for an intermediate or for a final transcription. Ignores noise. */
export function handleTranscriptionMessage({
  data: { result },
  stopListening,
  onTranscriptionUpdate,
  onTranscriptionComplete,
}: TranscriptionHandlers) {
  if (result.complete) {
    onTranscriptionComplete(result.message, result.intents);
    stopListening();
  } else if (result.confidence >= LEAST_CONFIDENCE) {
    onTranscriptionUpdate(result.message);
  }
}

/** Compares the files' contents byte by byte, since digests are available on secure pages only. */
export async function hasSameContent(file: File, other: File) {
  if (file.size !== other.size || file.type !== other.type) return false;
  const [bytes, others] = await Promise.all(
    [file, other].map(async (one) => new Uint8Array(await one.arrayBuffer())),
  );
  return Boolean(bytes?.every((byte, index) => byte === others?.[index]));
}

/** Renders a text in which parts between pairs of asterisks are bold. */
export const renderBoldText = (text: string) =>
  text.split(/\*\*(.*?)\*\*/s).map((piece, index) =>
    // Parts with an odd index stand between asterisks.
    index % 2 ? <b key={index}>{piece}</b> : piece,
  );
