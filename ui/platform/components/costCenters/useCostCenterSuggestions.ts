import { containsIgnoreCase } from '../../core/text/stringUtils';
import type { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import { CostCenterService } from '../../services/costCenters/CostCenterService';
import { useSuggestions } from '../lookups/useSuggestions';

/** The fields that cost centers have for lookups. */
export const COST_CENTER_FIELDS = { valueFieldName: 'id', labelFieldName: 'display_name' } as const;

/** The service says by itself how many it sends. */
const ALL = Number.POSITIVE_INFINITY;

/** Finds cost centers with the typed text in their names. */
export function useCostCenterSuggestions(provider: CostCenterProvider) {
  const { costCenterIndex, displayStyle, ein, includePositions, limitcc } = provider;
  const { onListSearch, ...suggestions } = useSuggestions(
    async (text) => {
      const { costCenters, exceedLimit } = await provider.costCenterSearch(text);
      // The service also finds them by their numbers and the like, which nobody could make out.
      const options = costCenters.filter(({ display_name = '' }) =>
        containsIgnoreCase(display_name, text),
      );
      return { options, total: exceedLimit ? undefined : options.length };
    },
    [
      costCenterIndex,
      displayStyle,
      ein,
      includePositions,
      limitcc,
      CostCenterService.getHeaders(provider),
    ],
  );
  return { ...suggestions, onListSearch: (text: string) => onListSearch(text, ALL) };
}
