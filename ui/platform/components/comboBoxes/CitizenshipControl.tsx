/*
 * Presets `InternationalFieldControl` for citizenship. The caller's props are spread first, so
 * they can't override the type, entry, label or `canBeZero` set here.
 */
import { localize } from '@tovu/i18n';
import {
  InternationalFieldControl,
  type InternationalFieldProps,
} from './InternationalFieldControl';
import './texts';

/** Selects an employee's citizenship. */
export const CitizenshipControl = (props: InternationalFieldProps) => (
  <InternationalFieldControl
    {...props}
    type="CITIZENSHIP"
    entry="citizen"
    label={localize('employee.citizenship_usa')}
    canBeZero={false}
  />
);
CitizenshipControl.displayName = 'CitizenshipControl';
