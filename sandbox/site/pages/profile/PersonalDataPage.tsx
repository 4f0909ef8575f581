/*
 * Loads the personal record and hands it to the form as its stored state. During the load the same
 * form stands in, filled with an empty record, so the placeholder has the shape of the real form.
 */
import { localize } from '@tovu/i18n';
import { loadPersonalData, type PersonalData } from '../../data/personalData';
import { CardPage } from '../../parts/CardPage';
import { Loaded } from '../../parts/Loaded';
import { LoadingForm } from '../../parts/LoadingForm';
import { PersonalDataForm } from './PersonalDataForm';
import './texts';

/**
 * Used by the placeholder alone.
 */
const nothing: PersonalData = {
  birth_date: null,
  address: {},
  phones: {},
  national_id_numbers: {},
  national_id_types: [],
};
/**
 * Built once, when the module loads.
 */
const waiting = (
  <LoadingForm>
    <PersonalDataForm stored={nothing} />
  </LoadingForm>
);

/** What the company knows of the signed-in person besides their work. */
export const PersonalDataPage = () => (
  <CardPage title={localize('site.personal.title')} subtitle={localize('site.personal.subtitle')}>
    <Loaded load={loadPersonalData} skeleton={waiting}>
      {(data) => <PersonalDataForm stored={data} />}
    </Loaded>
  </CardPage>
);
