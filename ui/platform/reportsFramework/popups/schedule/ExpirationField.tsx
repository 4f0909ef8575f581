/*
 * Lets the user choose an expiration option and, only while that option is SPECIFIC_DATE, a day
 * that is not before the company's today. The picker works with text and the value holds a
 * Temporal.PlainDate, so toDay converts in one direction and toString in the other. The parent
 * holds both fields and receives each change separately.
 */
import { localize } from '@tovu/i18n';
import { DatePickerControl } from '../../../components/formControls/dates/DatePickerControl';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import { companyToday } from '../../model/companyClock';
import {
  checkExpirationOption,
  checkSpecificDate,
  EXPIRATION_OPTION_IDS,
  type ExpirationFields,
  type ExpirationOption,
  type ExpirationOptionId,
} from './expirationOptions';
import './texts';

interface ExpirationFieldProps {
  /**
   * Choosing another option changes expirationOptionId alone, so a date picked earlier stays in
   * the value while its picker is hidden.
   */
  value: ExpirationFields;
  options: readonly ExpirationOption[];
  /**
   * Doesn't filter the options here. It goes to the check of the chosen option.
   */
  isNeverExpireAllowed: boolean;
  onChange: (changes: Partial<ExpirationFields>) => void;
}

/** Sets how long completed reports are stored. */
export function ExpirationField({
  value: { expirationOptionId, specificExpirationDate },
  options,
  isNeverExpireAllowed,
  onChange,
}: ExpirationFieldProps) {
  return (
    <>
      <div className="c-schedule-report-popup__schedule-form-field">
        <ContextInfoWithTooltip
          iconType="info"
          text={localize('reports.expirationInfoCompletedReports')}
          textTitle={localize('employee.expiry')}
          styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
        >
          <SelectUnifiedControl
            name="expirationOptionId"
            label={localize('employee.expiry')}
            valueFieldName="id"
            options={options}
            value={expirationOptionId}
            validate={(id) => checkExpirationOption(String(id), isNeverExpireAllowed)}
            onChange={(id) => onChange({ expirationOptionId: id as ExpirationOptionId })}
          />
        </ContextInfoWithTooltip>
      </div>
      {expirationOptionId === EXPIRATION_OPTION_IDS.SPECIFIC_DATE && (
        <div className="c-schedule-report-popup__schedule-form-field">
          <DatePickerControl
            name="specificExpirationDate"
            label={localize('reports.date')}
            required
            minDate={companyToday().toString()}
            value={specificExpirationDate?.toString() ?? ''}
            validate={(date) => checkSpecificDate(toDay(date))}
            onChange={(date) => onChange({ specificExpirationDate: toDay(date) })}
          />
        </div>
      )}
    </>
  );
}

/**
 * An emptied picker gives no day, so empty text, null and undefined all become null. Without this
 * test, PlainDate.from would throw on them.
 */
const toDay = (date?: string | null) => (date ? Temporal.PlainDate.from(date) : null);
