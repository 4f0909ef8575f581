const SENTENCE = 'Who has the early shift on Friday, and who could take over?'.split(' ');
/** How many segments it takes to understand one more word. */
const SEGMENTS_A_WORD = 3;

interface Spoken {
  /** The segment's number within its recording. */
  offset?: number;
  close?: boolean;
}

export const isSpeechTopic = (topic: string) => topic.endsWith('/speech/transcription');

/** What the service understands whatever is said: one sentence, which grows until it is whole. */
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
