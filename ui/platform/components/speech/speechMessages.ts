/** What the service has made out of what was said. */
export interface SpeechIntents {
  send_message?: boolean;
  complete_thought?: boolean;
  /** The message without the slips of speech. */
  clean_message?: string;
}

export interface TranscriptionMessage {
  type: 'transcription';
  result: { message: string; complete: boolean; confidence: number; intents?: SpeechIntents };
}

/** What comes on the topic; types that aren't known are for others. */
export type SpeechMessage =
  | TranscriptionMessage
  | { type: 'transcription-complete'; result?: { intents?: SpeechIntents } }
  | { type: 'client-closed' }
  | { type: 'error'; result: unknown };
