/*
 * Provides the input fields for accrual parameters of reports, in a map from editor name to
 * component. The fields hold no state: they draw what `parameters` contains and hand each change
 * to `onChange`. The two category fields come from a shared factory, while the multiplier also
 * derives a third value from its two inputs.
 */
import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { TextInput } from '../../../../components/formControls/inputs/TextInput';
import { NumInput } from '../../../../components/formControls/numbers/NumInput';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { readNumber, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { Accruals2Period } from './Accruals2Period';
import './texts';
import './accruals.css';

/**
 * Both number inputs and `isWithin` use these limits, so what can be typed and what is accepted
 * stay in step. The minimum of 1 also rules out division by zero.
 */
const WHOLE = { min: 1, max: 9999, fraction: 0, negative: false };
/**
 * An empty input is null and fails here. The type guard lets `report` divide without another null
 * check.
 */
const isWithin = (number: number | null): number is number =>
  number !== null && number >= WHOLE.min && number <= WHOLE.max;

/** Edits an accrual multiplier: two whole numbers, whose quotient is also stored, as `enhanced`. */
function AccrualMultiplier({ parameters, onChange }: SelectorProps) {
  // A missing number becomes null, the value that stands for an empty input here.
  const dividend = readNumber(parameters.AccrualMultiplier1) ?? null;
  const divisor = readNumber(parameters.AccrualMultiplier2) ?? null;

  // Reports both numbers even if one is unusable, so that a half-completed entry is kept. For
  // example, 3 and 2 give `enhanced` 1.5 without errors, while 3 and null give `enhanced` null and
  // one error.
  const report = (first: number | null, second: number | null) => {
    const isWhole = isWithin(first) && isWithin(second);
    onChange({
      enhanced: isWhole ? first / second : null,
      AccrualMultiplier1: first,
      AccrualMultiplier2: second,
      hasErrors: !isWhole,
      errors: isWhole ? [] : [localize('reports.fractionNotWhole')],
    });
  };
  // Calculates the multiplier, `enhanced`, if a saved view contains only the dividend and the divisor.
  const complete = useEvent(() => {
    const isMissing = readNumber(parameters.enhanced) === undefined;
    // An incomplete pair is left alone, so merely opening the field doesn't report an error.
    if (isMissing && isWithin(dividend) && isWithin(divisor)) report(dividend, divisor);
  });
  // Runs after mounting, and again only if `complete` itself changes, not after each edit.
  useEffect(() => complete(), [complete]);

  return (
    <div className="c-accruals__layout">
      <NumInput
        {...WHOLE}
        ariaLabel={localize('core.accrualMultiplier')}
        value={dividend}
        onChange={(number) => report(number, divisor)}
      />
      <span className="c-accruals__icon" aria-hidden="true">
        /
      </span>
      <NumInput
        {...WHOLE}
        ariaLabel={localize('reports.divisor')}
        value={divisor}
        onChange={(number) => report(dividend, number)}
      />
    </div>
  );
}

/**
 * The account is reported as typed, without a check.
 */
const VarianceAccount = ({ parameters, onChange }: SelectorProps) => (
  <TextInput
    ariaLabel={localize('core.varianceAccount')}
    value={readText(parameters.VarianceAccount)}
    onChange={(account) => onChange({ VarianceAccount: account })}
  />
);

/**
 * Shared by both category editors: the id is stored, the display name is shown, and the empty
 * entry allows having no category.
 */
const categories = { valueField: 'id', labelField: 'display_name', allowEmpty: true };

/**
 * The keys must match the `editor` names in `accrualsRows`, which refer to these components.
 */
export const accrualsEditors: Editors = {
  VarianceAccount,
  AccrualMultiplier,
  Accruals2BankCategory: createOptionsEditor('Accruals2BankCategory', {
    ...categories,
    parameter: 'BankCategoryId',
    list: 'bankCategories',
  }),
  Accruals2Category: createOptionsEditor('Accruals2Category', {
    ...categories,
    parameter: 'CategoryId',
    list: 'categories',
  }),
  Accruals2Period,
};
