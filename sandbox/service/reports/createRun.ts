/*
 * Gathers what a report needs to know about its request: the company from the session, the user's
 * locale and local date, and the chosen options. The date is fixed once, so a run that passes
 * midnight keeps its day.
 */
import type { Request } from 'express';
import type { ReportSelector } from '../../../ui/platform/services/reports/reportViewRecords';
import type { Language } from '../data/languages';
import { getLocale, getLocalTime } from '../people';
import type { Service } from '../Service';
import type { ReportRun } from './engine/reportTypes';

/**
 * Selectors become a lookup by name; of two with the same name, the last counts.
 */
interface RunOptions {
  language: Language;
  parameters?: Record<string, unknown>;
  selectors?: readonly Pick<ReportSelector, 'name' | 'parameters'>[];
}

/** The context of a report that the signed-in user runs. */
export const createRun = (
  service: Service,
  request: Request,
  { language, parameters = {}, selectors = [] }: RunOptions,
): ReportRun => ({
  service,
  request,
  language,
  parameters,
  company_id: service.sessions.require(request).company_id,
  locale: getLocale(service, request),
  today: getLocalTime(service, request).toPlainDate(),
  chosen: Object.fromEntries(selectors.map(({ name, parameters: own }) => [name, own])),
});
