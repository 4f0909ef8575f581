import { useMemo } from 'react';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import type { SelectUnifiedProps } from '../../selection/SelectUnified';
import {
  SingleSelectLookupPopup,
  type SingleSelectLookupPopupProps,
} from '../SingleSelectLookupPopup';
import { createRiskFactorSelect } from './createRiskFactorSelect';
import { RISK_FACTOR_LOOKUP, type RiskFactorValue, searchRiskFactors } from './riskFactorLookup';

type OfPopup =
  'selectionPopupRef' | 'isValueSelected' | 'selectedRowsData' | 'defaultSearch' | 'close';

interface RiskFactorLookupPopupProps extends Pick<SingleSelectLookupPopupProps, OfPopup> {
  /** The risk factors by which the table can be filtered. */
  riskFactorOptions?: SelectUnifiedProps['options'];
  onSelect?: (value?: RiskFactorValue) => void;
}

/** A popup in which the user selects a value of a risk factor. */
export function RiskFactorLookupPopup({
  riskFactorOptions,
  onSelect,
  ...props
}: RiskFactorLookupPopupProps) {
  const options = useSameWhileEqual(riskFactorOptions);
  // Created for new options only: a new component at each rendering would lose its state.
  const selector = useMemo(
    () => ({
      name: RISK_FACTOR_LOOKUP.SELECT_NAME,
      component: createRiskFactorSelect({ options }),
    }),
    [options],
  );
  return (
    <SingleSelectLookupPopup
      {...props}
      title={RISK_FACTOR_LOOKUP.UI_PROPS.POPUP_TITLE}
      tableSettings={RISK_FACTOR_LOOKUP.TABLE_SETTINGS}
      selector={selector}
      onSearch={searchRiskFactors}
      onLookupSelect={(_key, [row]) => onSelect?.(row as RiskFactorValue | undefined)}
    />
  );
}
RiskFactorLookupPopup.COLUMNS = RISK_FACTOR_LOOKUP.COLUMNS;
