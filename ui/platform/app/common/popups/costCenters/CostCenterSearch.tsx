/*
 * Shows a search field with the matching cost centers below it, and hands the clicked one to the
 * caller. A first search with an empty text runs on mount, and the search field starts the later
 * ones. They all go through one `newest` wrapper, so an answer that has been overtaken by a later
 * search is dropped. A single state object holds the text, the busy flag, the result and the
 * error, and the markup is derived from it.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { HighlightedText } from '../../../../components/display/HighlightedText';
import { NoData } from '../../../../components/display/NoData';
import { Spinner } from '../../../../components/display/Spinner';
import { RealTimeSearchInput } from '../../../../components/formControls/search/RealTimeSearchInput';
import { ErrorInlineAlert, InfoInlineAlert } from '../../../../components/messages/InlineAlert';
import { newestOnly } from '../../../../core/async/newestOnly';
import { explainFailure } from '../../../../core/http/explainFailure';
import { useEffectOnce, useEvent } from '../../../../core/react/hooks/commonHooks';
import { buildMessage } from '../../../../core/text/messages';
import type { CostCenterProvider } from '../../../../services/costCenters/CostCenterProvider';
import type { CostCenterSearchResult } from '../../../../services/costCenters/CostCenterService';
import './CostCenterSearch.css';
import './texts';

interface CostCenterSearchProps {
  costCenterProvider: CostCenterProvider;
  /**
   * `object_id` is the id turned into a string, so 8 arrives as "8". `label` is the display name,
   * or the plain name where the display name is empty.
   */
  onCostCenterSelect: (choice: { object_id: string; label?: string }) => void;
}

interface SearchState {
  /** The text of the latest search for a cost center. */
  query: string;
  isSearching: boolean;
  /** The latest result. It is hidden during the next search, and shown again if that search fails. */
  result?: CostCenterSearchResult;
  /**
   * Anything but `undefined` here shows the error alert.
   */
  error?: unknown;
}

/** Finds a cost center by its name, and selects it with a single click. */
export function CostCenterSearch({
  costCenterProvider,
  onCostCenterSelect,
}: CostCenterSearchProps) {
  // React calls `newestOnly` once, as the initial state. Each search must share this one wrapper,
  // or an earlier search could not be recognized as overtaken.
  const [newest] = useState(newestOnly);
  const [state, setState] = useState<SearchState>({ query: '', isSearching: true });
  const { query, isSearching, result, error } = state;

  const search = useEvent(async (text: string) => {
    // The new state has no `error`, so the message of a failed search disappears as soon as the
    // next one starts.
    setState({ query: text, isSearching: true, result });
    try {
      const found = await newest(costCenterProvider.costCenterSearch(text));
      // Without `found`, this search was overtaken, and the state belongs to the later one. The
      // answer is wrapped in an object, so an empty result still counts as found.
      if (found) setState({ query: text, isSearching: false, result: found.answer });
    } catch (failure) {
      // Builds on the current state, not on the one captured before the wait, so the new text and
      // the previous result are both kept.
      setState((now) => ({ ...now, isSearching: false, error: failure }));
    }
  });
  useEffectOnce(() => {
    search('');
    // Runs on unmount, so that a pending answer is no longer taken.
    return newest.cancel;
  });

  // Falls back to an empty list while there is no result. The markup also checks `result` itself,
  // so a failed first search shows its error without claiming that nothing was found.
  const costCenters = result?.costCenters ?? [];
  return (
    <div className="cc-look-up" data-tab-view="cc-search">
      <div className="f--search-field">
        <RealTimeSearchInput placeholder={localize('core.searchByName')} onSearch={search} />
      </div>
      {error !== undefined && (
        <ErrorInlineAlert>{explainFailure(error).join(' ')}</ErrorInlineAlert>
      )}
      {result?.exceedLimit && !isSearching && (
        <InfoInlineAlert>
          {buildMessage(localize('core.searchResultsLimits'), costCenterProvider.searchLimit)}
        </InfoInlineAlert>
      )}
      {!isSearching && result && (
        <p className="cc-look-up__count" role="status">
          {localize('core.searchResults')} ({costCenters.length})
        </p>
      )}
      <div className="c-search-list">
        {isSearching && <Spinner size={4} />}
        {!isSearching && result && !costCenters.length && (
          <NoData message={localize('core.searchNoResults')} />
        )}
        {!isSearching && costCenters.length > 0 && (
          <ul className="cc-list">
            {costCenters.map(({ id, name, display_name }) => (
              <li key={id}>
                <button
                  type="button"
                  onClick={() =>
                    onCostCenterSelect({ object_id: String(id), label: display_name || name })
                  }
                >
                  <HighlightedText text={display_name || name} highlight={query} />
                </button>
              </li>
            ))}
          </ul>
        )}
      </div>
    </div>
  );
}
