import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { readText } from '../parameterValues';

export const SEARCH_SELECTOR_TYPES = {
  TextSearch: 'TextSearch',
  FullTextSearch: 'FullTextSearch',
} as const;
export type SearchType = keyof typeof SEARCH_SELECTOR_TYPES;

type Selectors = readonly ReportSelector[];

/** Finds the search field of the given type among a report's parameters. The last one counts. */
export const findSearch = (selectors: Selectors, type: SearchType) =>
  selectors.findLast((selector) => selector.type === type);

export const readSearchText = (parameters: ReportSelector['parameters'] | undefined) =>
  readText(parameters?.SearchText);

/** Typed text that hasn't been searched for yet. It stays when the report's header changes its layout. */
export type TypedSearches = Map<SearchType, { text: string; applied: string }>;

/** The text of a search field: the applied one, unless the user has typed another one since. */
export function readTypedText(
  type: SearchType,
  parameters: ReportSelector['parameters'] | undefined,
  typed?: TypedSearches,
) {
  const applied = readSearchText(parameters);
  const own = typed?.get(type);
  return own?.applied === applied ? own.text : applied;
}

/** Replaces the texts of a report's search fields, by type. All other parameters stay as they are. */
export const withSearchTexts = (
  selectors: Selectors,
  texts: Partial<Record<string, string>>,
): ReportSelector[] =>
  selectors.map((selector) => {
    const text = texts[selector.type];
    return text === undefined ? selector : { ...selector, parameters: { SearchText: text } };
  });
