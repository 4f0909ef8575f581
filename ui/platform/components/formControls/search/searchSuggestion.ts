import type { ReactNode } from 'react';

export interface SearchSuggestion {
  id: string | number;
  /** The text of a suggestion, as HTML from the search service. */
  label: string;
  subLabel?: string;
  /** Whether the suggestion leads to all results. */
  isViewAll?: boolean;
  className?: string;
  /** The kind of result, such as "Companies". */
  search_type?: string;
  /** Renders the suggestion. The default element is passed in. */
  renderItem?: (options: {
    defaultSuggestionElem: ReactNode;
    suggestion: SearchSuggestion;
    onSuggestionClick?: (suggestion: SearchSuggestion) => void;
    onCloseSuggestions?: () => void;
  }) => ReactNode;
}

export interface SuggestionGroup {
  id: string | number;
  label?: string;
  items: readonly SearchSuggestion[];
}

/** Props for the list of suggestions below a `SearchInput` or `RealTimeSearchInput`. */
export interface SuggestionsOptions {
  /** An empty list means that nothing was found. With `undefined`, the field has no suggestions. */
  suggestions?: readonly SuggestionGroup[];
  isSearching?: boolean;
  onSuggestionClick?: (suggestion: SearchSuggestion) => void;
}
