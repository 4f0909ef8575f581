import type { Request } from 'express';
import type { Temporal } from 'temporal-polyfill';
import type { Applicant } from './applicants';
import type { Employee } from './employees';

export interface LookupRow {
  id: number | string;
  [column: string]: unknown;
}

/** What lists are made of that aren't the same for everybody. */
export interface LookupRecords {
  /** Who looks something up, and their day. */
  person: Employee;
  today: Temporal.PlainDate;
  company_id: number;
  /** Those of the company. */
  employees: Employee[];
  applicants: Applicant[];
}

export type LookupList = LookupRow[] | ((records: LookupRecords, request: Request) => LookupRow[]);
