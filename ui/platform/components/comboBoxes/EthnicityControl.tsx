/*
 * Passes its props on to InternationalFieldControl, with type, entry and label set last so that
 * callers can't replace them.
 */
import { localize } from '@tovu/i18n';
import {
  InternationalFieldControl,
  type InternationalFieldProps,
} from './InternationalFieldControl';
import './texts';

/** Selects an employee's ethnicity. */
export const EthnicityControl = (props: InternationalFieldProps) => (
  <InternationalFieldControl
    {...props}
    type="ETHNICITY"
    entry="eth"
    label={localize('employee.ethnicity_usa')}
  />
);
EthnicityControl.displayName = 'EthnicityControl';
