import { BaseService } from '../../core/http/BaseService';

export interface InternationalField {
  id: string | number;
  display_name: string;
}

export type InternationalFieldType = 'CITIZENSHIP' | 'ETHNICITY';

const service = new BaseService();

/** The codes of one kind that an EIN has; no options without an answer. */
export async function getInternationalFields(
  einId: string | number,
  type: InternationalFieldType,
  accountId?: string | number | null,
) {
  const answer = await service.get<{ items?: InternationalField[] }>(
    '/ui/lookup/international-fields',
    {
      ein_id: einId,
      international_field_type: type,
      ...(accountId && { account_id: accountId }),
    },
  );
  return { options: answer?.items };
}
