import { BaseService } from '../../core/http/BaseService';

export interface SpeechInformation {
  transcription_properties?: {
    enabled?: boolean;
    /** The length of a recorded segment, in ms. */
    rate?: number;
  };
}

/** Loads whether the user can dictate. */
class SpeechCapabilitiesServiceClass extends BaseService {
  private information?: Promise<SpeechInformation | null>;

  /** All callers share one request. After a failure, the next caller sends a new one. */
  getSpeechCapabilities() {
    this.information ??= this.ask();
    return this.information;
  }

  private async ask() {
    let answer: SpeechInformation | null = null;
    try {
      const options = { isBackground: true, isRequired: true };
      answer = await this.get<SpeechInformation>('/ui/speech/info', undefined, undefined, options);
      return answer;
    } finally {
      if (!answer) this.information = undefined;
    }
  }
}

export const SpeechCapabilitiesService = new SpeechCapabilitiesServiceClass();
