/*
 * Shows users their own record as a form and stores what they change. The values come from two
 * places: the employee's record, shared with the rest of the service, and personal data kept per
 * account. `toValues` joins them into one object, which serves both as the content of the form and
 * as the basis for finding changes. PUT overlays the changes on it, collects all complaints, and
 * writes to both places only if there are none. National ids need extra care, because clients may
 * get them masked or not at all.
 */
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
import { getEmployer } from '../data/companies';
import type { Employee } from '../data/employees';
import { createJobHistory, type DatedJob } from '../data/jobHistory';
import { type Language, languageOf, type Text, text } from '../data/languages';
import {
  createPersonalData,
  nationalIdTypes,
  type PersonalData,
  type Phone,
  readPhone,
} from '../data/personalData';
import { buildProfileForm, type DatedDepot, depots, PROFILE_LABELS } from '../data/profileForm';
import { nameIt } from '../data/readersLanguage';
import { settingsOf } from '../data/users';
import { getLocalTime, getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import { refuseFields } from '../refusals';
import type { Service } from '../Service';
import { listComplaints, toText } from './employeeRoutes';

/** The user's whole record, with the fields and layout of its form. */
export function personalRoutes(service: Service) {
  const router = Router();

  // Creates the data at the first access and stores it at once. Callers thus get the stored
  // object, and PUT can change it in place.
  const readData = (employee: Employee) => {
    const { personalData } = service.data;
    const data = personalData.get(employee.account_id) ?? createPersonalData(employee);
    personalData.set(employee.account_id, data);
    return data;
  };
  const canEditWork = (employee: Employee) => settingsOf(employee).isManager;
  const readValues = (request: Request) => {
    const employee = getSignedIn(service, request);
    const today = getLocalTime(service, request).toPlainDate().toString();
    // A history made up for lack of a stored one isn't stored here, so it keeps following the
    // employee's record.
    const jobs = service.data.jobHistories.get(employee.account_id) ?? createJobHistory(employee);
    return toValues(employee, readData(employee), today, jobs);
  };
  const describe = (request: Request) => {
    const employee = getSignedIn(service, request);
    const language = languageOf(request);
    const rights = {
      canEditWork: canEditWork(employee),
      idSettings: { isCanMask: true, isMaskedControl: true, configSet: listIdTypes(language) },
    };
    return buildProfileForm(readValues(request), rights, language);
  };

  router
    .route('/ui/my-profile/personal')
    .get((request, response) => {
      response.json(describe(request));
    })
    .put((request, response) => {
      const employee = getSignedIn(service, request);
      const data = readData(employee);
      // Must be read before anything is assigned, since the changes are determined against these
      // values.
      const stored = readValues(request);
      const changes = readChanges(request, stored, { labels: PROFILE_LABELS });
      // Fields that weren't changed keep their stored values, so the checks below run on the
      // complete record.
      const sent = { ...stored, ...changes };
      const person = {
        first_name: toText(sent.first_name),
        last_name: toText(sent.last_name),
        email: toText(sent.email),
      };
      const today = getLocalTime(service, request).toPlainDate();
      // Merged before the checks, so that these see real numbers instead of masked ones.
      const numbers = mergeNumbers(data.national_id_numbers, sent.national_id_numbers);
      // The last argument singles out the user's own record among the employees.
      const complaints = listComplaints(service, person, (other) => other === employee);
      if (!isBirthday(sent.birth_date, today)) {
        complaints.push({ field: 'birth_date', text: TEXTS.birthDate });
      }
      // Reports at most one part: if both are missing, the complaint is about the street. Spaces
      // alone count as missing.
      const missing = ['address_line_1', 'city'].find((part) => !sent.address?.[part]?.trim());
      if (missing) complaints.push({ field: `address.${missing}`, text: TEXTS.address });
      // Covers the merged list, which can include ids that the user neither sent nor sees.
      for (const number of getNationalIdNumbersList(numbers)) {
        if (isComplete(number)) continue;
        complaints.push({ field: `national_id_numbers.${number.type}`, text: TEXTS.number });
      }
      // Nothing has been assigned up to here, so a refused request leaves no half-stored record.
      if (complaints.length) {
        const language = languageOf(request);
        throw refuseFields(
          ...complaints.map(({ field, text }) => ({ field, text: text[language] })),
        );
      }
      const { birth_date, address } = sent;
      const phones = preferOne(sent.phones, stored.phones);
      Object.assign(data, { birth_date, address, phones, national_id_numbers: numbers });
      // The work phone is also written to the employee's record as text, from which `toValues`
      // reads it back.
      Object.assign(employee, person, { phone: writePhone(phones?.work_phone) });
      // For users who aren't managers, the hiring day and depots stay as they are, without a
      // complaint.
      if (canEditWork(employee)) {
        if (sent.hired_on) employee.hired_on = sent.hired_on;
        // Tests `changes`, not `sent`: the depots in `sent` may be the stored ones prepared for
        // display, which needn't be written again.
        if (changes.depot?.ttoc) data.depots = readDepots(changes.depot.ttoc);
      }
      // Reads everything afresh, so the answer shows the stored state, with ids masked again.
      response.json(describe(request));
    });
  return router;
}

function toValues(
  employee: Employee,
  data: PersonalData,
  today: string,
  jobs: readonly DatedJob[],
) {
  const { first_name, last_name, email, employee_id, username, hired_on, phone } = employee;
  // An entry without a depot has no name, and then the key is left out.
  const ttoc = data.depots.map(({ display_name, ...depot }) => ({
    ...depot,
    ...(display_name && { display_name: nameIt(display_name) }),
  }));
  // Takes the last entry that has already begun, which relies on the list being sorted by day.
  // With entries from 2026-01-01 and 2027-06-01, the first is current on 2027-03-15. ISO days can
  // be compared as texts.
  const current = ttoc.findLast(({ effective_from }) => effective_from <= today);
  return {
    first_name,
    last_name,
    email,
    employee_id,
    username,
    hired_on,
    birth_date: data.birth_date,
    address: data.address,
    // The work phone comes from the employee's record, where others may have changed it.
    phones: { ...data.phones, work_phone: { ...data.phones.work_phone, ...readPhone(phone) } },
    national_id_numbers: showNumbers(data),
    employer: getEmployer(employee.ein_id).display_name,
    job: employee.job.display_name,
    depot: {
      ttoc,
      currentTTOC: current?.id ? { id: current.id, display_name: current.display_name } : null,
    },
    jobs: jobs.map(({ job, effective_from }) => ({
      id: job.display_name,
      date_from: effective_from,
    })),
  };
}

/** Two tabs may each mark another phone as the primary one. Then the later choice counts. */
function preferOne(phones: PersonalData['phones'], old: PersonalData['phones']) {
  // With no primary phone or just one, there is no conflict to settle.
  if (Object.values(phones).filter(({ primary }) => primary).length < 2) return phones;
  const { work_phone, home_phone, cell_phone } = phones;
  // A phone that was primary before gives way. If the work phone was primary and the cell phone is
  // now marked as well, the work phone loses its mark and the cell phone keeps it.
  const outdo = (phone: Phone, { primary }: Phone) => ({
    ...phone,
    primary: phone.primary && !primary,
  });
  return {
    work_phone: outdo(work_phone, old.work_phone),
    home_phone: outdo(home_phone, old.home_phone),
    cell_phone: outdo(cell_phone, old.cell_phone),
  };
}

/**
 * Code "49" and number "30123" give "+49 30123". Without a number the result is empty, even if
 * there is a code.
 */
const writePhone = (phone?: Phone) =>
  phone?.number ? `${phone.code ? `+${phone.code} ` : ''}${phone.number}` : '';

/** Reads the depots that an employee works at, sorted by the day from which each one counts. */
const readDepots = (sent: Omit<DatedDepot, 'display_name'>[]): DatedDepot[] =>
  sent
    .map(({ id, effective_from }) => {
      // For an unknown or missing id, `depot` is undefined and the entry keeps the `id: null` set
      // below. It still counts from its day, as a time without a depot.
      const depot = depots.find((known) => known.id === Number(id));
      return { id: null, ...depot, effective_from: String(effective_from) };
    })
    .toSorted((a, b) => a.effective_from.localeCompare(b.effective_from));

/**
 * Gives undefined for unknown types. The callers' optional chaining then treats these as neither
 * visible nor editable.
 */
const typeOf = (id: string) => nationalIdTypes.find((type) => type.id === id);

/** The national ids that the user may see. Masked ones only show their end. */
function showNumbers({ national_id_numbers }: PersonalData): NationalIdNumbers {
  // The primary number is wrapped in an array to pass through the same filter. If it is absent or
  // hidden, taking element 0 gives undefined.
  const { primary_number, secondary_numbers } = national_id_numbers;
  const show = (entries: NationalIdNumber[]) =>
    entries
      .filter(({ type }) => typeOf(type)?._access?.view)
      .map((entry) => ({ ...entry, value: showNumber(entry) }));
  return {
    primary_number: show(primary_number ? [primary_number] : [])[0],
    secondary_numbers: show(secondary_numbers ?? []),
  };
}

const listIdTypes = (language: Language) =>
  nationalIdTypes.map(
    ({ label, ...type }): NationalIdTypeConfig => ({ ...type, display_name: label[language] }),
  );

/**
 * Replaces each character that has at least four more after it: "123456789" becomes "*****6789".
 */
function showNumber({ type, value }: NationalIdNumber) {
  return typeOf(type)?._access?.masked ? value?.replace(/.(?=.{4})/g, '*') : value;
}

/** Merges the sent national ids. Masked ids that come back unchanged and read-only ids stay as stored. */
function mergeNumbers(stored: NationalIdNumbers, sent: NationalIdNumbers): NationalIdNumbers {
  const known = getNationalIdsByType(stored);
  const merge = (entry: NationalIdNumber) => {
    const old = known[entry.type];
    // Compares the sent value with what the user was shown. If "123456789" was shown as
    // "*****6789" and comes back like that, the stored number is kept. Without this, the mask
    // would replace the number.
    const isKept = old && (!typeOf(entry.type)?._access?.edit || entry.value === showNumber(old));
    return isKept ? old : { type: entry.type, value: entry.value ?? '' };
  };
  // Clients can't send back ids that they never saw. Stored ids whose type is absent from the
  // request are therefore kept if the user can't edit them. An absent id that is editable counts
  // as deleted.
  const sentTypes = getNationalIdNumbersList(sent).map(({ type }) => type);
  const untouched = getNationalIdNumbersList(stored).filter(
    ({ type }) => !sentTypes.includes(type) && !typeOf(type)?._access?.edit,
  );
  return {
    primary_number: sent.primary_number && merge(sent.primary_number),
    secondary_numbers: [...(sent.secondary_numbers ?? []).map(merge), ...untouched],
  };
}

/**
 * A type that isn't configured is never complete, while "NO_ID_NEEDED" is complete without a
 * value.
 */
function isComplete({ type, value }: NationalIdNumber) {
  const config = typeOf(type);
  if (!config || type === 'NO_ID_NEEDED') return Boolean(config);
  const pattern = Object.entries(NATIONAL_ID_PATTERNS).find(([kind]) => kind === type)?.[1];
  // The number of characters without separators: a pattern of 11 characters, two of them
  // separators, gives 9.
  const whole = pattern?.PATTERN_VALUE.replaceAll(pattern.PATTERN_SEPARATOR, '').length;
  // The type's own limits come first, then the pattern's length as both minimum and maximum, and
  // finally 1 to 25.
  const least = config.format?.min_length ?? whole ?? 1;
  const most = config.format?.max_length ?? whole ?? 25;
  const length = value?.length ?? 0;
  // `mergeNumbers` has already put the stored number in place of an unchanged mask. An asterisk
  // left here means that the mask was edited, and such a value mustn't be stored.
  return !value?.includes('*') && length >= least && length <= most;
}

/**
 * A missing day is accepted, today and later days are not. Text that isn't a date makes `compare`
 * throw and is refused as well.
 */
function isBirthday(day: string | null, today: Temporal.PlainDate) {
  try {
    return !day || Temporal.PlainDate.compare(day, today) < 0;
  } catch {
    return false;
  }
}

/**
 * Complaints carry all languages until PUT picks one for the answer.
 */
const TEXTS = {
  birthDate: text(
    'This can’t be a date of birth.',
    'Das kann kein Geburtsdatum sein.',
    'Ce n’est pas une date de naissance possible.',
  ),
  address: text(
    'The address needs a street and a city.',
    'Zur Adresse gehören Straße und Ort.',
    'L’adresse doit avoir une rue et une ville.',
  ),
  number: text(
    'This number isn’t complete.',
    'Diese Nummer ist nicht vollständig.',
    'Ce numéro est incomplet.',
  ),
} satisfies Record<string, Text>;
