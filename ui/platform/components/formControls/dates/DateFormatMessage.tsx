import { localize } from '@tovu/i18n';
import { InlineButton } from '../../buttons/InlineButton';
import '../../../core/text/texts';
import '../texts';

interface DateFormatMessageProps {
  /** The name of the field. */
  label: string;
  /** How the user writes dates, such as "mm/dd/yyyy". */
  format: string;
  /** There is a date to go back to. */
  canRestore: boolean;
  trackingId?: string;
  /** Gives the field that date, or empties it. */
  onRestore: () => void;
}

/** Says why a text is no date, and offers a way out. */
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
