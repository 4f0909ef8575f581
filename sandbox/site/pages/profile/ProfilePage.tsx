import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { loadPerson } from '../../data/people';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
import { Skeleton } from '../../parts/Skeleton';
import { ContactForm } from './ContactForm';
import '../../layout/texts';
import './texts';

/** How others reach the signed-in person. */
export const ProfilePage = () => (
  <div className="site-narrow">
    <PageHead title={localize('site.contactData')} subtitle={localize('site.profile.subtitle')} />
    <Card>
      <Loaded load={() => loadPerson(User.account_id ?? '')} skeleton={<Skeleton fields={4} />}>
        {(person) => <ContactForm person={person} />}
      </Loaded>
    </Card>
  </div>
);
