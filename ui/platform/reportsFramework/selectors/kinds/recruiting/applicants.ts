import { readRecords, readText } from '../../parameterValues';

export interface ChosenApplicant {
  account_id: number | string;
  display_name: string;
}

/** Reads applicants that are stored as JSON. If the text is invalid, no one is selected. */
export function readApplicants(stored: unknown): readonly ChosenApplicant[] {
  try {
    return readRecords<ChosenApplicant>(JSON.parse(readText(stored) || '[]'));
  } catch {
    return [];
  }
}
