/*
 * Offers the years between two bounds that come with the parameters, and shows the one that
 * `resolveYear` settles on.
 */
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { readNumber, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { toNumberOption } from './quarters';
import { resolveYear } from './resolveYear';

export function YearSelector({ label, options, parameters, onChange }: SelectorProps) {
  // The bounds are passed on with each choice. Without them the list would shrink to a single year
  // after the first change.
  const { RangeMinYear, RangeMaxYear, SetYearReadOnly } = parameters;
  const year = resolveYear({ parameters, options });
  return (
    <SelectUnified
      ariaLabel={label}
      options={listYears(RangeMinYear, RangeMaxYear, year)}
      valueFieldName="id"
      labelFieldName="display_name"
      value={String(year)}
      isDisabled={readText(SetYearReadOnly) === 'Y'}
      onChange={(choice) => onChange({ Year: choice, RangeMaxYear, RangeMinYear })}
    />
  );
}

/** Without bounds there is nothing else to choose. */
function listYears(min: unknown, max: unknown, year: number) {
  const [first, last] = [readNumber(min), readNumber(max)];
  // One missing bound is enough for this, and so are bounds in the wrong order. The list then
  // holds just the current year.
  if (first === undefined || last === undefined || last < first) return [toNumberOption(year)];
  // Both ends are included: 2025 to 2028 gives 2028 - 2025 + 1 = 4 years.
  return Array.from({ length: last - first + 1 }, (_, index) => toNumberOption(first + index));
}
