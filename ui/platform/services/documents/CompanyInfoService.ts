import { DataService, EXPLAINED_IN_PLACE } from '../DataService';

/** The company's rules for documents. */
export interface DocumentPolicy {
  /** Whether each document has to have a type. */
  doctype_required?: boolean;
}

class CompanyInfoServiceClass extends DataService {
  async getPolicy() {
    const path = '/ui/bootstrap/company-info';
    const answer = await this.read<{ policy?: DocumentPolicy }>(
      path,
      undefined,
      undefined,
      EXPLAINED_IN_PLACE,
    );
    return answer.policy;
  }
}

export const CompanyInfoService = new CompanyInfoServiceClass();
