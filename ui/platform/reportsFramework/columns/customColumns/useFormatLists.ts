import { useEffect, useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { CompanyCurrencyService } from '../../../services/reports/CompanyCurrencyService';
import { TypeFormatsService } from '../../../services/reports/TypeFormatsService';
import { findKnownCurrencyCode, normalizeCurrencyCodes } from './customColumnCurrencyUtils';
import type { CustomColumnsPopupState } from './customColumnsState';
import {
  addFormatLists,
  addMoneyFormats,
  getFormatTypesToLoad,
  isMoneyDataType,
} from './customColumnTypeUtils';

type Change = (state: CustomColumnsPopupState) => CustomColumnsPopupState;

type ListState = 'loaded' | 'failed' | 'askedAgain';

/** The name of the list with general formats. Lists with formats of amounts are named by currency code. */
const FORMATS = 'formats';
const CURRENCIES = 'currencies';

/**
 * Loads the formats for custom columns. If the company has several currencies, the hook also loads these, and
 * the formats of each currency in use. `onLoad` is called with a function that merges the loaded data into
 * the state.
 */
export function useFormatLists(
  { customColumns, currencyCodes }: CustomColumnsPopupState,
  isMultiCurrencyEnabled: boolean,
  onLoad: (change: Change) => void,
) {
  const amounts = isMultiCurrencyEnabled
    ? customColumns.filter(({ attributes }) => isMoneyDataType(attributes.data_type))
    : [];
  const codesInUse = amounts.flatMap(
    ({ attributes }) => findKnownCurrencyCode(currencyCodes, attributes.currency_code) ?? [],
  );
  const wanted = [FORMATS, ...(amounts.length ? [CURRENCIES] : []), ...codesInUse];

  const asked = useRef(new Set<string>());
  const [outcomes, setOutcomes] = useState<Readonly<Record<string, ListState>>>({});
  const setOutcome = (list: string, outcome: ListState) =>
    setOutcomes((others) => ({ ...others, [list]: outcome }));
  const load = useEvent(async (list: string) => {
    asked.current.add(list);
    try {
      onLoad(await loadList(list, isMultiCurrencyEnabled));
      setOutcome(list, 'loaded');
    } catch (error) {
      console.error(error);
      setOutcome(list, 'failed');
    }
  });
  useEffect(() => {
    for (const list of wanted) if (!asked.current.has(list)) void load(list);
  });

  const failed = wanted.filter((list) => outcomes[list] === 'failed');
  const tryAgain = () => {
    for (const list of failed) {
      setOutcome(list, 'askedAgain');
      void load(list);
    }
  };
  return {
    isLoading: !outcomes[FORMATS],
    /** Loads the failed lists of formats again. Missing if all lists have been loaded. */
    tryAgain: failed.length ? tryAgain : undefined,
  };
}

async function loadList(list: string, isMultiCurrencyEnabled: boolean): Promise<Change> {
  if (list === CURRENCIES) {
    const currencyCodes = await CompanyCurrencyService.loadWithCache();
    return (state) => ({
      ...state,
      currencyCodes,
      customColumns: normalizeCurrencyCodes(
        state.customColumns,
        currencyCodes,
        isMultiCurrencyEnabled,
      ),
    });
  }
  if (list === FORMATS) {
    const types = getFormatTypesToLoad(isMultiCurrencyEnabled);
    const reply = await TypeFormatsService.load(types);
    return (state) => ({ ...state, formatsMap: addFormatLists(state.formatsMap, types, reply) });
  }
  const reply = await TypeFormatsService.load(['MONEY'], list);
  return (state) => ({ ...state, formatsMap: addMoneyFormats(state.formatsMap, list, reply) });
}
