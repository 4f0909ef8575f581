/*
 * Wraps a currency select so that it works on a pair of currencies, the inherited one and the one
 * in use. Whether the inherited currency is replaced is derived by comparing the two, both for
 * display and in what is reported. A choice or a clearing goes through `report` to `onChange`, and
 * the select shows it once the owner passes a new `value`.
 */
import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { getCurrencyName } from '../../core/numbers/currencyUtils';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { ContextInfoWithTooltip } from '../popovers/tooltips/ContextInfoWithTooltip';
import { CurrencySelect, CurrencySelectControl, type CurrencySelectProps } from './CurrencySelect';
import './texts';

/** The currency that is used, and the inherited currency that it may replace. */
interface InheritedCurrency {
  parentCurrencyCode?: string;
  currencyCode?: string;
}

/** The currency that `onChange` receives. Its fields are named differently from those of `value`. */
export interface CurrencyOverrideValue {
  /**
   * False when the chosen code equals the inherited one, even if the user picked it from the
   * options instead of clearing.
   */
  is_overridden: boolean;
  parent_currency_code?: string;
  currency_code?: string;
}

interface CurrencyOverrideProps
  extends Pick<CurrencySelectProps, 'name' | 'isDisabled' | 'isError'> {
  value?: InheritedCurrency | null;
  label?: string;
  errorClass?: string;
  required?: boolean;
  onChange?: (value: CurrencyOverrideValue, name?: string) => void;
}

/** Wraps a currency select so that the user can replace an inherited currency, and restore it. */
export const withCurrencyOverrideInput = () => (Select: ComponentType<CurrencySelectProps>) => {
  function WithOverride({ value, label = '', onChange, ...props }: CurrencyOverrideProps) {
    const { parentCurrencyCode: parent, currencyCode: current } = value ?? {};
    // Without a `value` both codes are undefined, which counts as not overridden.
    const isOverridden = parent !== current;
    const report = (code?: string) =>
      onChange?.(
        { is_overridden: code !== parent, parent_currency_code: parent, currency_code: code },
        props.name,
      );
    // The label ends in "(default)", followed by the name of the inherited currency inside the
    // brackets while another one replaces it. Without an inherited code, the name is left out.
    const note = [localize('employee.default'), isOverridden && parent && getCurrencyName(parent)];
    const select = (
      <Select
        {...props}
        label={`${label} (${note.filter(Boolean).join(' ')})`}
        value={current}
        isClearable={isOverridden && !props.isDisabled}
        onChange={(code) => {
          // Choosing the current currency again reports nothing. Clearing reports the inherited
          // code, so with parent EUR and current USD the owner gets EUR and `is_overridden:
          // false`.
          if (code !== current) report(code);
        }}
        onClear={() => report(parent)}
      />
    );
    if (props.isDisabled) return select;
    return (
      <ContextInfoWithTooltip
        text={localize(
          isOverridden ? 'core.currency_is_overriden' : 'core.currency_can_be_overriden',
        )}
        styleModifications={{ hasLabel: true }}
      >
        {select}
      </ContextInfoWithTooltip>
    );
  }
  WithOverride.displayName = `withCurrencyOverrideInput(${getComponentDisplayName(Select)})`;
  return WithOverride;
};

/**
 * Both are created once at module level, since a component type made during rendering would
 * remount its select each time.
 */
export const CurrencyOverrideSelect = withCurrencyOverrideInput()(CurrencySelect);
export const CurrencyOverrideSelectControl = withCurrencyOverrideInput()(CurrencySelectControl);
