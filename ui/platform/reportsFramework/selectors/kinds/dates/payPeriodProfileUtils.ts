import { localize } from '@tovu/i18n';
import { compareTexts } from '../../../../core/text/compareTexts';
import { joinLabel } from '../../../../core/text/punctuation';
import type {
  PayPeriodChoice,
  PayPeriodProfile,
} from '../../../../services/reports/PayPeriodsService';
import { MY_PROFILE_ID, PAY_PERIOD_TYPE } from '../../../model/selectors/dateSelectorConstants';
import { readText } from '../../parameterValues';
import './texts';

type Profiles = readonly PayPeriodProfile[];

const findOwn = (profiles: Profiles) => profiles.find(({ is_user_profile }) => is_user_profile);

/** The profiles that can be selected: the user's own, then those that are in use, by name. */
function getPayPeriodProfiles(profiles: Profiles) {
  const active = profiles
    .filter((profile) => profile.active)
    .map(({ id, name }) => ({ label: name, value: String(id) }))
    .sort((a, b) => compareTexts(a.label, b.label));
  const own = findOwn(profiles);
  if (!own) return active;
  return [
    { label: joinLabel(localize('core.myProfile'), own.name), value: MY_PROFILE_ID },
    ...active,
  ];
}

function getPayPeriodProfilesMap(profiles: Profiles): ReadonlyMap<string, PayPeriodProfile> {
  const own = findOwn(profiles);
  return new Map([
    ...profiles
      .filter(({ active }) => active)
      .map((record) => [String(record.id), record] as const),
    ...(own ? [[MY_PROFILE_ID, own] as const] : []),
  ]);
}

/** Finds a pay period profile by its id, also one that is no longer in use. */
const findProfile = (profiles: Profiles, id: string) =>
  getPayPeriodProfilesMap(profiles).get(id) ?? profiles.find((record) => String(record.id) === id);

/** The parameter that requests a type of pay period from the service. */
function getPayPeriodParamsToSend(payPeriodType: unknown, date: string): PayPeriodChoice {
  switch (readText(payPeriodType)) {
    case PAY_PERIOD_TYPE.NEXT:
      return { key: 'next', value: true };
    case PAY_PERIOD_TYPE.PREVIOUS:
      return { key: 'previous', value: true };
    case PAY_PERIOD_TYPE.DATE:
      return { key: 'date', value: date };
    default:
      return { key: 'current', value: true };
  }
}

export const payPeriodProfileUtils = {
  findProfile,
  getPayPeriodProfiles,
  getPayPeriodProfilesMap,
  getPayPeriodParamsToSend,
};
