import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { ERROR_CODE } from '../../../components/LibraryConstants';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { companyToday } from '../../model/companyClock';
import './texts';

type Day = Temporal.PlainDate;

export const EXPIRATION_TYPES = { EXPIRABLE: 'EXPIRABLE', NEVER_EXPIRE: 'NEVER_EXPIRE' } as const;
export type ExpirationType = keyof typeof EXPIRATION_TYPES;

/** Ids of the options for how long completed reports are stored. The service doesn't know them. */
export const EXPIRATION_OPTION_IDS = {
  QUARTER: 'quarter',
  YEAR: 'year',
  SPECIFIC_DATE: 'specificDate',
  NEVER_EXPIRE: 'neverExpire',
} as const;
export type ExpirationOptionId = (typeof EXPIRATION_OPTION_IDS)[keyof typeof EXPIRATION_OPTION_IDS];

export interface ExpirationOption {
  id: ExpirationOptionId;
  label: string;
  /** The date on which completed reports expire. `null` if the user picks it, or if there is none. */
  date: Day | null;
  type: ExpirationType;
}

/** An expiration date some days from today, with a label such as "In 90 days - 04/01/2027". */
export function describeDaysAhead(days: number) {
  const date = companyToday().add({ days });
  const label = `${localize('reports.inNDays', [days])} - ${formatDate(date)}`;
  return { label, date, type: EXPIRATION_TYPES.EXPIRABLE };
}

function buildExpirationOptions(isNeverExpireOptionVisible: boolean): ExpirationOption[] {
  const { QUARTER, YEAR, SPECIFIC_DATE, NEVER_EXPIRE } = EXPIRATION_OPTION_IDS;
  const { EXPIRABLE } = EXPIRATION_TYPES;
  return [
    { id: QUARTER, ...describeDaysAhead(90) },
    { id: YEAR, ...describeDaysAhead(365) },
    { id: SPECIFIC_DATE, label: localize('reports.specificDate'), date: null, type: EXPIRABLE },
    ...(isNeverExpireOptionVisible
      ? [
          {
            id: NEVER_EXPIRE,
            label: localize('reports.neverExpires'),
            date: null,
            type: EXPIRATION_TYPES.NEVER_EXPIRE,
          },
        ]
      : []),
  ];
}

/** The options for how long completed reports are stored. */
export function useExpirationOptions(isNeverExpireOptionVisible: boolean) {
  return useMemo(() => {
    const options = buildExpirationOptions(isNeverExpireOptionVisible);
    return {
      options,
      getOptionById: (id: string) => options.find((option) => option.id === id),
    };
  }, [isNeverExpireOptionVisible]);
}

export interface StoredExpiration {
  /** The date on which completed reports expire, as YYYY-MM-DD. */
  expirationDate?: string | null;
  expirationType?: string | null;
}

/** The expiration option for a stored schedule. */
export function getExpirationOptionId({ expirationType, expirationDate }: StoredExpiration) {
  if (expirationType === EXPIRATION_TYPES.NEVER_EXPIRE) return EXPIRATION_OPTION_IDS.NEVER_EXPIRE;
  return expirationDate ? EXPIRATION_OPTION_IDS.SPECIFIC_DATE : EXPIRATION_OPTION_IDS.QUARTER;
}

export const toExpirationDate = (stored?: string | null) =>
  stored ? Temporal.PlainDate.from(stored) : companyToday();

export const isNotBeforeToday = (day: Day) => Temporal.PlainDate.compare(day, companyToday()) >= 0;

/** The expiration of completed reports while the user edits it. */
export interface ExpirationFields {
  expirationOptionId: ExpirationOptionId;
  /** The expiration date that the user has picked. `null` while the field is empty. */
  specificExpirationDate: Day | null;
}

export const readExpiration = (stored: StoredExpiration): ExpirationFields => ({
  expirationOptionId: getExpirationOptionId(stored),
  specificExpirationDate: toExpirationDate(stored.expirationDate),
});

export function toStoredExpiration(
  { expirationOptionId, specificExpirationDate }: ExpirationFields,
  getOptionById: ReturnType<typeof useExpirationOptions>['getOptionById'],
) {
  const option = getOptionById(expirationOptionId);
  const isSpecific = expirationOptionId === EXPIRATION_OPTION_IDS.SPECIFIC_DATE;
  const date = isSpecific ? specificExpirationDate : option?.date;
  return { expiration_date: date?.toString() ?? null, expiration_type: option?.type ?? null };
}

export function checkSpecificDate(day: Day | null) {
  if (!day) return [ERROR_CODE.REQUIRED];
  return isNotBeforeToday(day) ? null : [localize('reports.expirationDateOverdue')];
}

export const checkExpirationOption = (id: string, isNeverExpireAllowed: boolean) =>
  id === EXPIRATION_OPTION_IDS.NEVER_EXPIRE && !isNeverExpireAllowed
    ? [localize('reports.neverExpiresPermissionsError')]
    : null;
