import { type RefObject, useEffect, useState } from 'react';
import { debounce } from '../../../core/async/functionUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { ReportSelectorsService } from '../../model/requests/ReportSelectorsService';
import type { FiltersPanelModel } from '../columns/FiltersPanelState';
import type { ChangeModel } from './useFiltersDraft';

/** In ms: a burst of changes is one question. */
const REFRESH_DELAY = 300;

/**
 * Keeps what selectors offer in step with what is chosen in others: the schedules of February, say. One
 * question is open at a time, and it is asked again if somebody has changed something meanwhile.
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
        if (!state.isOutdated && !state.isGone) change((model) => takeOffers(model, answer));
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

/** What is chosen stays, and so does a selector that the answer leaves out. */
function takeOffers(model: FiltersPanelModel, answer: readonly ReportSelector[]) {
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
