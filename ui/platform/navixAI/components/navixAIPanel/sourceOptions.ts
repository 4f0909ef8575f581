import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { NAVIX_AI_PANEL_TRACKING_IDS } from './trackingIds';
import './texts';

/** A source in which the assistant looks for answers. */
export interface SourceOption {
  /** The code of a source in which the assistant looks for answers, such as "COMPANY". */
  value: string;
  name: string;
  trackingId?: string;
}

const LABELS = new Map([
  ['GLOBAL', 'navixAI.productHelpDocumentation'],
  ['COMPANY', 'navixAI.companyDocuments'],
]);

/** The codes of the sources in which the assistant looks for answers, in the service's order. */
export function getSources(): string[] {
  const { navix_search_sources: sources } = User;
  return Array.isArray(sources) ? sources.map(String) : [];
}

/** Sources of answers, such as the company's documents, show their codes if they have no label. */
export const toSourceOptions = (codes: readonly string[]): SourceOption[] =>
  codes.map((value) => ({
    value,
    name: LABELS.has(value) ? localize(LABELS.get(value) ?? '') : value,
    trackingId: `${NAVIX_AI_PANEL_TRACKING_IDS.SOURCE_OPTION}-${value.toLowerCase()}`,
  }));
