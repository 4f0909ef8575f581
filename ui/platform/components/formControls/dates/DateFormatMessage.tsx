import { localize } from '@tovu/i18n';
import { InlineButton } from '../../buttons/InlineButton';
import '../../../core/text/texts';
import '../texts';

interface DateFormatMessageProps {
  /** The label of the date field. */
  label: string;
  /** The user's date format, such as "mm/dd/yyyy". */
  format: string;
  /** Whether there is a previous date that can be restored. */
  canRestore: boolean;
  trackingId?: string;
  /** Restores the previous date, or clears the field. */
  onRestore: () => void;
}

/** Explains why a text isn't a date. A button restores the previous date or clears the field. */
export function DateFormatMessage({
  label,
  format,
  canRestore,
  trackingId = '',
  onRestore,
}: DateFormatMessageProps) {
  const action = localize(canRestore ? 'core.restorePreviousValue' : 'employee.clear');
  return (
    <>
      {label && localize('core.validationErrors.invalidInputDateFormat', { fieldLabel: label })}{' '}
      {localize('core.dateFormatIsDateFormat', { DateFormat: format })}{' '}
      <InlineButton
        title={action}
        trackingId={`${trackingId}-${canRestore ? 'restore' : 'clear'}`}
        onClick={onRestore}
      >
        {action}
      </InlineButton>
    </>
  );
}
