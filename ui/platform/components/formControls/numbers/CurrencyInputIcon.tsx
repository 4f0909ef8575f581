import { classNames } from '../../../core/dom/domUtils';
import './CurrencyInputIcon.css';

interface CurrencyInputIconProps {
  currencySymbol?: string;
  isDisabled?: boolean;
}

/** The symbol of a currency, at the end of its field. */
export const CurrencyInputIcon = ({ currencySymbol, isDisabled }: CurrencyInputIconProps) => (
  <span
    className={classNames('c-currency-input-icon', isDisabled && 'm-disabled')}
    data-currency={currencySymbol}
  />
);
CurrencyInputIcon.displayName = 'CurrencyInputIcon';
