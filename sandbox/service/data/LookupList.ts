import type { Request } from 'express';
import type { Temporal } from 'temporal-polyfill';
import type { Applicant } from './applicants';
import type { Employee } from './employees';

export interface LookupRow {
  id: number | string;
  [column: string]: unknown;
}

/** The records from which lookups create rows that aren't the same for all users. */
export interface LookupRecords {
  /** The user, and the current day at the user's employer. */
  person: Employee;
  today: Temporal.PlainDate;
  company_id: number;
  /** The employees of the user's company. */
  employees: Employee[];
  applicants: Applicant[];
}

export type LookupList = LookupRow[] | ((records: LookupRecords, request: Request) => LookupRow[]);
