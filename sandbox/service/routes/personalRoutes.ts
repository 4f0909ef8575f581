import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { NATIONAL_ID_PATTERNS } from '../../../ui/platform/components/nationalIds/nationalIdConstants';
import {
  getNationalIdNumbersList,
  getNationalIdsByType,
  type NationalIdNumber,
  type NationalIdNumbers,
  type NationalIdTypeConfig,
} from '../../../ui/platform/components/nationalIds/nationalIdNumbersUtils';
import { languageOf, type Text, text } from '../data/languages';
import { createPersonalData, nationalIdTypes, type PersonalData } from '../data/personalData';
import { getLocalTime, getSignedIn } from '../people';
import { refuseFields } from '../refusals';
import type { Service } from '../Service';

/** The signed-in person's own data, as one record, with the kinds of identity numbers that there are. */
export function personalRoutes(service: Service) {
  const router = Router();

  const readData = (request: Request) => {
    const employee = getSignedIn(service, request);
    const { personalData } = service.data;
    const data = personalData.get(employee.account_id) ?? createPersonalData(employee);
    personalData.set(employee.account_id, data);
    return data;
  };

  router
    .route('/ui/my-profile/personal')
    .get((request, response) => {
      response.json(toRecord(readData(request), request));
    })
    .put((request, response) => {
      const data = readData(request);
      const sent: PersonalData = { ...toRecord(data, request), ...request.body };
      const today = getLocalTime(service, request).toPlainDate();
      const numbers = mergeNumbers(data.national_id_numbers, sent.national_id_numbers);
      const complaints: { field: string; text: Text }[] = [];
      if (!isBirthday(sent.birth_date, today)) {
        complaints.push({ field: 'birth_date', text: TEXTS.birthDate });
      }
      const missing = ['address_line_1', 'city'].find((part) => !sent.address?.[part]?.trim());
      if (missing) complaints.push({ field: `address.${missing}`, text: TEXTS.address });
      for (const number of getNationalIdNumbersList(numbers)) {
        if (isComplete(number)) continue;
        complaints.push({ field: `national_id_numbers.${number.type}`, text: TEXTS.number });
      }
      if (complaints.length) {
        const language = languageOf(request);
        throw refuseFields(
          ...complaints.map(({ field, text }) => ({ field, text: text[language] })),
        );
      }
      const { birth_date, address, phones } = sent;
      Object.assign(data, { birth_date, address, phones, national_id_numbers: numbers });
      response.json(toRecord(data, request));
    });
  return router;
}

const typeOf = (id: string) => nationalIdTypes.find((type) => type.id === id);

/** Hidden numbers show their end; those that the person may not see aren't there. */
function toRecord(data: PersonalData, request: Request) {
  const { primary_number, secondary_numbers } = data.national_id_numbers;
  const show = (entries: NationalIdNumber[]) =>
    entries
      .filter(({ type }) => typeOf(type)?._access?.view)
      .map((entry) => ({ ...entry, value: showNumber(entry) }));
  return {
    ...data,
    national_id_numbers: {
      primary_number: show(primary_number ? [primary_number] : [])[0],
      secondary_numbers: show(secondary_numbers ?? []),
    },
    national_id_types: nationalIdTypes.map(
      ({ label, ...type }): NationalIdTypeConfig => ({
        ...type,
        display_name: label[languageOf(request)],
      }),
    ),
  };
}

function showNumber({ type, value }: NationalIdNumber) {
  return typeOf(type)?._access?.masked ? value?.replace(/.(?=.{4})/g, '*') : value;
}

/** A hidden number that comes back as it was shown stays, and so does one that nobody may change. */
function mergeNumbers(stored: NationalIdNumbers, sent: NationalIdNumbers): NationalIdNumbers {
  const known = getNationalIdsByType(stored);
  const merge = (entry: NationalIdNumber) => {
    const old = known[entry.type];
    const isKept = old && (!typeOf(entry.type)?._access?.edit || entry.value === showNumber(old));
    return isKept ? old : { type: entry.type, value: entry.value ?? '' };
  };
  const sentTypes = getNationalIdNumbersList(sent).map(({ type }) => type);
  const untouched = getNationalIdNumbersList(stored).filter(
    ({ type }) => !sentTypes.includes(type) && !typeOf(type)?._access?.edit,
  );
  return {
    primary_number: sent.primary_number && merge(sent.primary_number),
    secondary_numbers: [...(sent.secondary_numbers ?? []).map(merge), ...untouched],
  };
}

function isComplete({ type, value }: NationalIdNumber) {
  const config = typeOf(type);
  if (!config || type === 'NO_ID_NEEDED') return Boolean(config);
  const pattern = Object.entries(NATIONAL_ID_PATTERNS).find(([kind]) => kind === type)?.[1];
  const whole = pattern?.PATTERN_VALUE.replaceAll(pattern.PATTERN_SEPARATOR, '').length;
  const least = config.format?.min_length ?? whole ?? 1;
  const most = config.format?.max_length ?? whole ?? 25;
  const length = value?.length ?? 0;
  return !value?.includes('*') && length >= least && length <= most;
}

function isBirthday(day: string | null, today: Temporal.PlainDate) {
  try {
    return !day || Temporal.PlainDate.compare(day, today) < 0;
  } catch {
    return false;
  }
}

const TEXTS = {
  birthDate: text(
    'This can’t be a date of birth.',
    'Das kann kein Geburtsdatum sein.',
    'Ce n’est pas une date de naissance possible.',
  ),
  address: text(
    'The address needs a street and a town.',
    'Zur Adresse gehören Straße und Ort.',
    'L’adresse doit avoir une rue et une ville.',
  ),
  number: text(
    'This number isn’t complete.',
    'Diese Nummer ist nicht vollständig.',
    'Ce numéro est incomplet.',
  ),
} satisfies Record<string, Text>;
