import { localize } from '@tovu/i18n';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { loadForm } from '../../data/forms';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import { ScannedForm } from './ScannedForm';
import './texts';

/** Shows a paper form of the company, which the user fills in on screen. */
export const FormsPage = () => (
  <PageLayout>
    <PageLayout.Header title={localize('site.forms.title')} />
    <PageLayout.Content>
      <Loaded load={loadForm} skeleton={<Skeleton rows={6} />}>
        {(form) => <ScannedForm form={form} />}
      </Loaded>
    </PageLayout.Content>
  </PageLayout>
);
