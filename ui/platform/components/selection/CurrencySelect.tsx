import { type FunctionComponent, type Ref, useState } from 'react';
import { getCurrenciesForSelect } from '../../core/numbers/currencyUtils';
import type { AnyComponent } from '../../core/react/wrapper';
import { SelectUnified, type SelectUnifiedProps } from './SelectUnified';
import { SelectControl } from './SelectUnifiedControl';

/** Props that aren't listed here have no effect on the select. */
export interface CurrencySelectProps
  extends Pick<SelectUnifiedProps, 'name' | 'label' | 'isReadOnly' | 'isClearable' | 'onClear'> {
  /** The currency's code, such as "EUR". */
  value?: string | null;
  isDisabled?: boolean;
  isError?: boolean;
  errorClass?: string;
  onChange?: (code: string, name?: string) => void;
  /** A ref to the select component, not to its element. */
  inputRef?: Ref<object>;
}

type SelectProps = Partial<SelectUnifiedProps> & { errorClass?: string; ref?: Ref<object> };

/** Wraps a select so that it offers all currencies. */
export const withCurrencyOptions =
  ({ getCurrencySelectDisplayName }: { getCurrencySelectDisplayName: () => string }) =>
  (select: AnyComponent) => {
    // The plain select and the form control take the same props here.
    const Select = select as unknown as FunctionComponent<SelectProps>;
    function WithCurrencies(props: CurrencySelectProps) {
      const { name, label, value, isReadOnly, isClearable, onClear, onChange, errorClass } = props;
      const [options] = useState(getCurrenciesForSelect);
      return (
        <Select
          name={name}
          label={label}
          value={value}
          isReadOnly={isReadOnly}
          isClearable={isClearable}
          onClear={onClear}
          onChange={onChange}
          errorClass={errorClass}
          options={options}
          ref={props.inputRef}
          disabled={props.isDisabled}
          error={props.isError}
          allowEmpty={false}
          required={false}
        />
      );
    }
    WithCurrencies.displayName = getCurrencySelectDisplayName();
    return WithCurrencies;
  };

export const CurrencySelect = withCurrencyOptions({
  getCurrencySelectDisplayName: () => 'CurrencySelect',
})(SelectUnified);

/** A select of currencies that is bound to a form. */
export const CurrencySelectControl = withCurrencyOptions({
  getCurrencySelectDisplayName: () => 'CurrencySelectControl',
})(SelectControl);
