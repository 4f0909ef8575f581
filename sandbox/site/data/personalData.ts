import type { PhoneNumbers } from '../../../ui/platform/components/contactData/phoneNumbers';
import type {
  NationalIdNumbers,
  NationalIdTypeConfig,
} from '../../../ui/platform/components/nationalIds/nationalIdNumbersUtils';
import type { AddressRecord } from '../../../ui/platform/services/address/AddressService';
import { holds } from './holds';
import type { Sample } from './isLike';
import { quietService, read, TOLD_IN_FORM } from './siteService';

/** What the company knows of the signed-in person besides their work. */
export interface PersonalData {
  /** A day: YYYY-MM-DD. */
  birth_date: string | null;
  address: AddressRecord;
  phones: PhoneNumbers;
  /** Those that the person may not read come hidden, and stay when they are sent back so. */
  national_id_numbers: NationalIdNumbers;
  /** The kinds that the company allows. */
  national_id_types: NationalIdTypeConfig[];
}

const PATH = '/ui/my-profile/personal';

const PERSONAL_DATA: Sample<PersonalData> = { national_id_types: [{}] };

export const loadPersonalData = () => read<PersonalData>(PATH, PERSONAL_DATA);

export const savePersonalData = (data: PersonalData) =>
  quietService.confirm<PersonalData>(quietService.put(PATH, data, undefined, TOLD_IN_FORM), {
    sample: PERSONAL_DATA,
    readAnew: loadPersonalData,
    isSaved: (stored) => holds(stored, data),
  });
