import { type RefObject, useEffect, useState } from 'react';
import { debounce } from '../../../core/async/functionUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { ReportSelectorsService } from '../../model/requests/ReportSelectorsService';
import type { FiltersPanelModel } from '../columns/FiltersPanelState';
import type { ChangeModel } from './useFiltersDraft';

/** Changes of a report's selectors within this time, in ms, cause a single request for new options. */
const REFRESH_DELAY = 300;

/**
 * Updates the options of selectors that depend on others, such as the schedules of a selected month. Only one
 * request runs at a time. If the user changes a selector meanwhile, another request follows.
 */
export function useSelectorsRefresh(
  reportKey: string,
  newest: RefObject<FiltersPanelModel>,
  change: ChangeModel,
) {
  const [state] = useState({ isAsking: false, isOutdated: false, isGone: false });
  const ask = useEvent(async () => {
    if (state.isAsking) {
      state.isOutdated = true;
      return;
    }
    state.isAsking = true;
    do {
      state.isOutdated = false;
      const asked = newest.current.selectorsById;
      try {
        const answer = await ReportSelectorsService.getSelectors(reportKey, asked);
        if (!state.isOutdated && !state.isGone)
          change((model) => mergeSelectorOptions(model, answer));
      } catch (error) {
        console.error('What the selectors offer could not be loaded.', error);
      }
    } while (state.isOutdated && !state.isGone);
    state.isAsking = false;
  });
  const [askLater] = useState(() => debounce(ask, REFRESH_DELAY));
  useEffect(() => {
    state.isGone = false;
    return () => {
      state.isGone = true;
      askLater.cancel();
    };
  }, [state, askLater]);

  const hasDependent = (changedName = '') => {
    const { selectorsById } = newest.current;
    return ReportSelectorsService.getDependentSelectors(selectorsById, changedName).length > 0;
  };
  return {
    now: useEvent(() => {
      if (hasDependent()) void ask();
    }),
    afterChangeOf(name: string) {
      if (hasDependent(name)) askLater();
    },
  };
}

/** Merges new options into the selectors. Values stay, and so do selectors missing in the response. */
function mergeSelectorOptions(model: FiltersPanelModel, answer: readonly ReportSelector[]) {
  const offered = new Map(answer.map((selector) => [selector.name, selector]));
  const selectorsById = Object.fromEntries(
    Object.entries(model.selectorsById).map(([name, selector]) => {
      const { parameters, origin } = selector;
      const { parameters: _, origin: __, ...offer } = offered.get(name) ?? selector;
      const next = { ...selector, ...offer, parameters, ...(origin && { origin }) };
      return [name, deepEqual(next, selector) ? selector : next];
    }),
  );
  return { ...model, selectorsById };
}
