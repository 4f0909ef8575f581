import { readRecords, readText } from '../../parameterValues';

export interface ChosenApplicant {
  account_id: number | string;
  display_name: string;
}

/** They are stored as JSON; what can't be read names nobody. */
export function readApplicants(stored: unknown): readonly ChosenApplicant[] {
  try {
    return readRecords<ChosenApplicant>(JSON.parse(readText(stored) || '[]'));
  } catch {
    return [];
  }
}
