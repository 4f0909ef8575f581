import { formatFileSize, getFileExtension } from '../../services/files/fileDescriptions';
import type { SpeechIntents, TranscriptionMessage } from '../speech/speechMessages';
import { CHAT_INPUT_LINE_HEIGHT, CHAT_INPUT_MAX_LINES } from './chatInputConstants';

/** What the service is less sure of is noise. */
const LEAST_CONFIDENCE = 0.05;

/** Makes a text area as high as its text, up to the greatest number of lines. */
export function autoGrowTextArea(
  element: HTMLTextAreaElement,
  setIsMultiline: (isMultiline: boolean) => void,
) {
  const { parentElement: frame, style } = element;
  // What scrolls above the field would move if that were low for a moment.
  if (frame) frame.style.minHeight = `${frame.offsetHeight}px`;
  style.height = 'auto';
  const height = Math.min(element.scrollHeight, CHAT_INPUT_LINE_HEIGHT * CHAT_INPUT_MAX_LINES);
  // A text that fits again stays below the buttons, or it would jump to and fro.
  if (!element.value) setIsMultiline(false);
  else if (height > CHAT_INPUT_LINE_HEIGHT) {
    style.height = `${height}px`;
    setIsMultiline(true);
  }
  if (frame) frame.style.minHeight = '';
}

/** The size and the kind of a file, in a line. */
export const describeFile = ({ name, size }: Pick<File, 'name' | 'size'>) =>
  [formatFileSize(size), getFileExtension(name)].filter(Boolean).join(' • ');

interface TranscriptionHandlers {
  data: TranscriptionMessage;
  stopListening: () => void;
  onTranscriptionUpdate: (text: string) => void;
  onTranscriptionComplete: (text: string, intents?: SpeechIntents) => void;
}

/** Passes on what the service has heard so far, or in the end. */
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

/** Whether two files hold the same; digests are there on secure pages only. */
export async function hasSameContent(file: File, other: File) {
  if (file.size !== other.size || file.type !== other.type) return false;
  const [bytes, others] = await Promise.all(
    [file, other].map(async (one) => new Uint8Array(await one.arrayBuffer())),
  );
  return Boolean(bytes?.every((byte, index) => byte === others?.[index]));
}

/** A text in pieces; those between pairs of asterisks are bold. */
export const renderBoldText = (text: string) =>
  text.split(/\*\*(.*?)\*\*/s).map((piece, index) =>
    // Every second piece stood between asterisks.
    index % 2 ? <b key={index}>{piece}</b> : piece,
  );
