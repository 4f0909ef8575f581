import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { loadPerson, type Person } from '../../data/people';
import { CardPage } from '../../parts/CardPage';
import { Loaded } from '../../parts/Loaded';
import { LoadingForm } from '../../parts/LoadingForm';
import { ContactForm } from './ContactForm';
import { ProfilePhoto } from './ProfilePhoto';
import '../../layout/texts';
import './texts';

const nobody = { first_name: '', last_name: '', email: '', phone: '' } as Person;
const waiting = (
  <LoadingForm>
    <ProfilePhoto person={nobody} />
    <ContactForm person={nobody} />
  </LoadingForm>
);

/** How others reach the signed-in person. */
export const ProfilePage = () => (
  <CardPage title={localize('site.contactData')} subtitle={localize('site.profile.subtitle')}>
    <Loaded load={() => loadPerson(User.account_id ?? '')} skeleton={waiting}>
      {(person) => (
        <>
          <ProfilePhoto person={person} />
          <ContactForm person={person} />
        </>
      )}
    </Loaded>
  </CardPage>
);
