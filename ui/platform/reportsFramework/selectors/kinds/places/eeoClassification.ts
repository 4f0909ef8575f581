/*
 * Ties the EEO classification to the selector for places in the same report.
 * `getEeoClassificationDependency` derives from the company's own country and the selected one
 * whether the classification applies, and `useEeoClassificationSync` uses that result to reset its
 * value.
 */
import { useEffect, useRef } from 'react';
import type { ReportSelector } from '../../../../services/reports/reportViewRecords';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import type { SelectorChoice } from '../../../model/selectors/selectorTypes';
import { readRecords, readText } from '../../parameterValues';
import { getDefaultCountry, isAustralia, isUnitedStates } from './countries';

const { EEO_CLASSIFICATION_SELECTOR_NAME: EEO, GEOGRAPHICAL_SELECTOR_TYPE: PLACE } =
  GEOGRAPHICAL_CONSTANTS;

const findPlace = (selectors: readonly ReportSelector[]) =>
  selectors.find(({ type, name }) => type === PLACE || name === PLACE);

/** Whether to hide or disable the EEO classification, which exists only in the United States. */
export function getEeoClassificationDependency(
  { name }: ReportSelector,
  selectors: readonly ReportSelector[],
) {
  // For any other selector no place is looked up, so neither flag is set.
  const place = name === EEO ? findPlace(selectors) : undefined;
  const country = getDefaultCountry(place?.options);
  return {
    shouldHide: isAustralia(country),
    shouldDisable: isUnitedStates(country) && !isUnitedStates(place?.parameters?.country),
  };
}

/** Resets the EEO classification when the user selects a country that doesn't have it. */
export function useEeoClassificationSync(
  selectors: readonly ReportSelector[],
  onSelectorChange: (name: string, parameters: Record<string, unknown>) => void,
) {
  // Remembers the last country handled, so that each change is treated once. The reset below
  // changes `selectors` and runs the effect again, which then stops at this comparison.
  const seenCountry = useRef('');
  useEffect(() => {
    const place = findPlace(selectors);
    const classification = selectors.find(({ name }) => name === EEO);
    const country = readText(place?.parameters?.country);
    if (!place || !classification || country === seenCountry.current) return;
    seenCountry.current = country;
    const { shouldHide, shouldDisable } = getEeoClassificationDependency(classification, selectors);
    const [first] = readRecords<SelectorChoice>(classification.options?.listOptions);
    if (!(shouldHide || shouldDisable)) return;
    // If the first option is already selected, there is nothing to report. Otherwise, a US company
    // that changes from the United States to Canada gets the first option here.
    if (readText(classification.parameters?.selectedValue) === readText(first?.value)) return;
    onSelectorChange(EEO, { selectedValue: first?.value });
  }, [selectors, onSelectorChange]);
}
