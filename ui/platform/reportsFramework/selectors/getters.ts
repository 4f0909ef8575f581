import type { ReportSelector } from '../../services/reports/reportViewRecords';

export const getParameters = ({ parameters }: ReportSelector) => parameters;

/** A copy of a selector's parameters, for callers that change them. */
export const copyParameters = ({ parameters }: ReportSelector) => ({ ...parameters });
export const copyOptions = ({ options }: ReportSelector) => ({ ...options });
