/*
 * Builds the applicants of `HALDEN` with a helper that fills in the usual values, which single
 * entries then override.
 */
import { HALDEN } from './companies';

export interface Applicant {
  account_id: number;
  company_id: number;
  username: string;
  first_name: string;
  last_name: string;
  isHired: boolean;
  hasPhoto: boolean;
}

/**
 * Each call creates new objects, so callers don't share changes.
 */
export function createApplicants(): Applicant[] {
  return [
    applicant(9001, 'Inès', 'Gauthier'),
    applicant(9002, 'Rónán', "O'Shea"),
    applicant(9003, 'Mikołaj', 'Zając'),
    applicant(9004, 'Hanna', 'Lindqvist'),
    { ...applicant(9005, 'Devika', 'Rao'), isHired: true },
    { ...applicant(9006, 'Per', 'Ås'), hasPhoto: false },
  ];
}

function applicant(account_id: number, first_name: string, last_name: string) {
  // Derived from the id, so 9001 becomes `applicant9001` and stays unique as long as the ids do.
  const username = `applicant${account_id}`;
  return {
    account_id,
    company_id: HALDEN,
    username,
    first_name,
    last_name,
    isHired: false,
    hasPhoto: true,
  };
}
