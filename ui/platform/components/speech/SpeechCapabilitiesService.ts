import { BaseService } from '../../core/http/BaseService';

export interface SpeechInformation {
  transcription_properties?: {
    enabled?: boolean;
    /** The length of a recorded segment, in ms. */
    rate?: number;
  };
}

/** Tells whether the user may dictate. */
class SpeechCapabilitiesServiceClass extends BaseService {
  private information?: Promise<SpeechInformation | null>;

  /** Everyone who asks shares one answer. Where none has come, the next one asks again. */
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
