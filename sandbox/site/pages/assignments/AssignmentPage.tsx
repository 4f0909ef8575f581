/*
 * Shows one assignment in a form, where the id in the address decides between editing and adding.
 * With an id, the stored entries are loaded before the form gets them; without one, the form
 * starts from NO_ENTRIES.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { Router } from '../../../../ui/platform/core/router/Router';
import { loadEntries, NO_ENTRIES } from '../../data/assignments';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { LoadingForm } from '../../parts/LoadingForm';
import { AssignmentForm } from './AssignmentForm';
import './texts';

const waiting = (
  <LoadingForm>
    <AssignmentForm id="" entries={NO_ENTRIES} />
  </LoadingForm>
);

/** Assigns employees to a project. Edits a new assignment, or the one whose id is in the address. */
export function AssignmentPage() {
  // Read once when the page mounts, so the title, the loading and the id keep agreeing even if the
  // address changes later.
  const [given] = useState(() => Router.getParam('id'));
  // Kept in state because a UUID made during each render would give the form a different id every
  // time.
  const [id] = useState(() => given ?? crypto.randomUUID());
  return (
    <PageLayout>
      <PageLayout.Header
        title={localize(given ? 'site.assignments.one' : 'site.assignments.add')}
        backButtonFallback="team/assignments"
      />
      <PageLayout.Content>
        <Card>
          <Loaded load={async () => (given ? loadEntries(given) : NO_ENTRIES)} skeleton={waiting}>
            {(entries) => <AssignmentForm id={id} entries={entries} />}
          </Loaded>
        </Card>
      </PageLayout.Content>
    </PageLayout>
  );
}
