import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { readText } from '../parameterValues';

export const SEARCH_SELECTOR_TYPES = {
  TextSearch: 'TextSearch',
  FullTextSearch: 'FullTextSearch',
} as const;
export type SearchType = keyof typeof SEARCH_SELECTOR_TYPES;

type Selectors = readonly ReportSelector[];

/** The last one of the type. */
export const findSearch = (selectors: Selectors, type: SearchType) =>
  selectors.findLast((selector) => selector.type === type);

export const readSearchText = (parameters: ReportSelector['parameters'] | undefined) =>
  readText(parameters?.SearchText);

/** What was typed and hasn't been searched for yet. It stays while the head of the report takes another shape. */
export type TypedSearches = Map<SearchType, { text: string; applied: string }>;

/** What a field shows: what applies, unless somebody has typed since. */
export function readTypedText(
  type: SearchType,
  parameters: ReportSelector['parameters'] | undefined,
  typed?: TypedSearches,
) {
  const applied = readSearchText(parameters);
  const own = typed?.get(type);
  return own?.applied === applied ? own.text : applied;
}

/** The searches with these texts, by type; all other parameters stay as they are. */
export const withSearchTexts = (
  selectors: Selectors,
  texts: Partial<Record<string, string>>,
): ReportSelector[] =>
  selectors.map((selector) => {
    const text = texts[selector.type];
    return text === undefined ? selector : { ...selector, parameters: { SearchText: text } };
  });
