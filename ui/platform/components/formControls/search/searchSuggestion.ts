import type { ReactNode } from 'react';

export interface SearchSuggestion {
  id: string | number;
  /** Markup, as the search service gives it. */
  label: string;
  subLabel?: string;
  /** Leads to all results. */
  isViewAll?: boolean;
  className?: string;
  /** The kind of result. */
  search_type?: string;
  /** Draws the suggestion itself; the usual element is handed in. */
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

/** What both search fields take for their list of suggestions. */
export interface SuggestionsOptions {
  /** An empty list means that nothing was found; without one the field has no suggestions at all. */
  suggestions?: readonly SuggestionGroup[];
  isSearching?: boolean;
  onSuggestionClick?: (suggestion: SearchSuggestion) => void;
}
