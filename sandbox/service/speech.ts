const SENTENCE = 'Who has the early shift on Friday, and who could take over?'.split(' ');
/** After how many segments of a recording another word is recognized. */
const SEGMENTS_A_WORD = 3;

interface Spoken {
  /** The segment's number within its recording. */
  offset?: number;
  close?: boolean;
}

export const isSpeechTopic = (topic: string) => topic.endsWith('/speech/transcription');

/** Recognizes the same sentence whatever the user says, one word after the other. */
export function transcribe({ offset = 0, close }: Spoken) {
  if (close) return [{ type: 'client-closed' }];
  const count = offset / SEGMENTS_A_WORD;
  const message = SENTENCE.slice(0, count).join(' ');
  if (!message || !Number.isInteger(count) || count > SENTENCE.length) return [];
  const complete = count === SENTENCE.length;
  const intents = complete ? { send_message: true, complete_thought: true } : {};
  const confidence = complete ? 0.96 : 0.7;
  return [
    { type: 'transcription', result: { message, complete, confidence, intents } },
    ...(complete ? [{ type: 'transcription-complete', result: { intents } }] : []),
  ];
}
