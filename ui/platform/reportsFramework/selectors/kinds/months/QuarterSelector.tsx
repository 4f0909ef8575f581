/*
 * Edits a year and a quarter with two lists that share one change handler. `resolveQuarterValues`
 * supplies the values to show, and the same values are stored with a change.
 */
import { localize } from '@tovu/i18n';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { capitalize } from '../../../../core/text/stringUtils';
import type { SelectorProps } from '../../SelectorProps';
import {
  buildQuarterYearOptions,
  QUARTER_SELECTOR_CONSTANTS,
  resolveQuarterValues,
  toNumberOption,
} from './quarters';
import './texts';
import '../dates/dateFields.css';

const QUARTERS = [1, 2, 3, 4].map(toNumberOption);

export function QuarterSelector({ parameters, onChange }: SelectorProps) {
  // The handler tells the fields apart by the name it gets, and that entry comes last so that it
  // overrides the value shown. If 2027 and quarter 2 are shown and 3 is chosen, both 2027 and 3
  // are stored.
  const { yearValue, quarterValue } = resolveQuarterValues({ parameters });
  // What stands beside the change is stored with it, or it would be another quarter later on.
  const change = (value: string, name = '') =>
    onChange({ ...parameters, Year: yearValue, Quarter: quarterValue, [name]: value });
  const shared = { valueFieldName: 'id', labelFieldName: 'display_name', onChange: change };
  return (
    <div className="c-date-fields__row">
      <SelectUnified
        {...shared}
        name={QUARTER_SELECTOR_CONSTANTS.YEAR}
        label={capitalize(localize('core.year'))}
        options={buildQuarterYearOptions()}
        value={yearValue}
      />
      <SelectUnified
        {...shared}
        name={QUARTER_SELECTOR_CONSTANTS.QUARTER}
        label={localize('employee.quarter')}
        options={QUARTERS}
        value={quarterValue}
      />
    </div>
  );
}
