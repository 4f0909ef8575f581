import type { Query } from '../../core/http/requestTypes';
import { DataService } from '../DataService';
import { encodeQuery } from '../encodeQuery';

/** A placeholder in an offer letter, which the service replaces with data about the applicant. */
export interface PlaceholderRecord {
  /** The name of the placeholder, which the letter contains in braces. */
  id: string;
  type: string;
  description?: string;
}

const PATH = '/ui/recruitment/offer-letters';

class OfferLetterServiceClass extends DataService {
  getPlaceholders = async () =>
    (await this.get<PlaceholderRecord[]>(`${PATH}/mapping-fields`, undefined, undefined, {
      // No dialog shows errors, since the table of the offer letter's text placeholders shows them itself.
      isReturnErrors: true,
      canShowOfflineModal: false,
    })) ?? [];

  /** Loads a preview of an offer letter, as the applicant will see it. */
  generatePreviewBase64(id: number | string, body: unknown, query?: Query) {
    const path = `${PATH}/${encodeURIComponent(id)}/preview-base64`;
    return this.put(path + this.composeQuery(encodeQuery(query)), body);
  }
}

export const OfferLetterService = new OfferLetterServiceClass();
