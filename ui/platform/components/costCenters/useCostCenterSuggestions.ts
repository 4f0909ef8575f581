import { containsIgnoreCase } from '../../core/text/stringUtils';
import type { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import { CostCenterService } from '../../services/costCenters/CostCenterService';
import { useSuggestions } from '../lookups/useSuggestions';

/** The fields of a cost center that lookups use as value and label. */
export const COST_CENTER_FIELDS = { valueFieldName: 'id', labelFieldName: 'display_name' } as const;

/** The client sets no limit, since the service limits the number of results itself. */
const ALL = Number.POSITIVE_INFINITY;

/** Searches cost centers whose names contain the typed text. */
export function useCostCenterSuggestions(provider: CostCenterProvider) {
  const { costCenterIndex, displayStyle, ein, includePositions, limitcc } = provider;
  const { onListSearch, ...suggestions } = useSuggestions(
    async (text) => {
      const { costCenters, exceedLimit } = await provider.costCenterSearch(text);
      // Drops cost centers that the service found by hidden fields, which would puzzle the user.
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
