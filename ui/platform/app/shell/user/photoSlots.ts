import type { AccountId } from './UserPhotoModel';

interface EmployeeRecord {
  account_id: AccountId;
  display_name?: string;
  abbr?: string;
  _links?: { photo_href?: string };
}

interface ApplicantRecord {
  account_id: AccountId;
  first_name?: string;
  last_name?: string;
  full_name?: string;
  _links?: { photo_href?: string };
}

interface PhotoSlots {
  getEmployee(accountId: AccountId): Promise<EmployeeRecord | null>;
  lookupApplicants(): Promise<ApplicantRecord[] | null>;
  /** Shows by itself why a file can't be deleted. */
  deleteFile(path: string): Promise<unknown>;
}

const isMissing = () => Promise.reject(new Error('This part of the client isn’t there.'));

/** What the photo service needs of the areas about other people and documents, which fill it in. */
export const photoSlots: PhotoSlots = {
  getEmployee: isMissing,
  lookupApplicants: isMissing,
  deleteFile: isMissing,
};
