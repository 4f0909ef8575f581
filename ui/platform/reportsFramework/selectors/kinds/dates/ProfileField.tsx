import { localize } from '@tovu/i18n';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import type { PayPeriodProfile } from '../../../../services/reports/PayPeriodsService';
import { payPeriodProfileUtils } from './payPeriodProfileUtils';
import './texts';
import './dates.css';

interface ProfileFieldProps {
  profiles: readonly PayPeriodProfile[];
  /** The id of the selected pay period profile, or "-3" for the user's own one. */
  value: string;
  onChange: (profile: string) => void;
}

/** Selects a pay period profile. A selected profile that is no longer in use still shows its name. */
export function ProfileField({ profiles, value, onChange }: ProfileFieldProps) {
  const choices = payPeriodProfileUtils.getPayPeriodProfiles(profiles);
  const isOffered = choices.some((choice) => choice.value === value);
  const record = payPeriodProfileUtils.findProfile(profiles, value);
  return (
    <>
      <SelectUnified
        name="profile"
        label={localize('employee.profile')}
        options={record && !isOffered ? [...choices, { label: record.name, value }] : choices}
        value={value}
        error={!record}
        onChange={onChange}
      />
      {value && !isOffered && <p className="danger-info">{localize('reports.profileNotInUse')}</p>}
    </>
  );
}
