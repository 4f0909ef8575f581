/** What the service has understood from the user's words. */
export interface SpeechIntents {
  send_message?: boolean;
  complete_thought?: boolean;
  /** The dictated message without the slips of speech. */
  clean_message?: string;
}

export interface TranscriptionMessage {
  type: 'transcription';
  result: { message: string; complete: boolean; confidence: number; intents?: SpeechIntents };
}

/** A message of the service about a dictation. Messages of other types are ignored. */
export type SpeechMessage =
  | TranscriptionMessage
  | { type: 'transcription-complete'; result?: { intents?: SpeechIntents } }
  | { type: 'client-closed' }
  | { type: 'error'; result: unknown };
