import { localize } from '@tovu/i18n';
import { loadPersonalData } from '../../data/personalData';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
import { Skeleton } from '../../parts/Skeleton';
import { PersonalDataForm } from './PersonalDataForm';
import './texts';

/** What the company knows of the signed-in person besides their work. */
export const PersonalDataPage = () => (
  <div className="site-narrow">
    <PageHead
      title={localize('site.personal.title')}
      subtitle={localize('site.personal.subtitle')}
    />
    <Card>
      <Loaded load={loadPersonalData} skeleton={<Skeleton fields={12} />}>
        {(data) => <PersonalDataForm stored={data} />}
      </Loaded>
    </Card>
  </div>
);
