import type { Query } from '../../core/http/requestTypes';
import { DataService } from '../DataService';
import { encodeQuery } from '../encodeQuery';

/** A place in an offer letter that the service fills with what it knows about the applicant. */
export interface PlaceholderRecord {
  /** What stands in the letter, in braces. */
  id: string;
  type: string;
  description?: string;
}

const PATH = '/ui/recruitment/offer-letters';

class OfferLetterServiceClass extends DataService {
  getPlaceholders = async () =>
    (await this.get<PlaceholderRecord[]>(`${PATH}/mapping-fields`, undefined, undefined, {
      // The table says why it has no rows.
      isReturnErrors: true,
      canShowOfflineModal: false,
    })) ?? [];

  /** A letter as its reader will see it. */
  generatePreviewBase64(id: number | string, body: unknown, query?: Query) {
    const path = `${PATH}/${encodeURIComponent(id)}/preview-base64`;
    return this.put(path + this.composeQuery(encodeQuery(query)), body);
  }
}

export const OfferLetterService = new OfferLetterServiceClass();
