import type { ReportSelector } from '../../services/reports/reportViewRecords';

export const getParameters = ({ parameters }: ReportSelector) => parameters;

/** For callers who change what they get. */
export const copyParameters = ({ parameters }: ReportSelector) => ({ ...parameters });
export const copyOptions = ({ options }: ReportSelector) => ({ ...options });
