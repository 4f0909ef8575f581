import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { FormActions } from '../../../../ui/platform/components/buttonRows/FormActions';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { type AddedEmployee, loadWorkChoices } from '../../data/newEmployee';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { LoadingForm } from '../../parts/LoadingForm';
import { openSitePage } from '../../parts/SitePageLink';
import { NewEmployeeWizard } from './NewEmployeeWizard';
import './NewEmployeeWizard.css';
import './texts';

/** Adds a new employee step by step. */
export function NewEmployeePage() {
  const [added, setAdded] = useState<AddedEmployee>();
  const [isAnother, setIsAnother] = useState(false);
  const addAnother = () => {
    setAdded(undefined);
    setIsAnother(true);
  };
  return (
    <PageLayout>
      <PageLayout.Header
        title={localize('site.newEmployee.title')}
        backButtonFallback="team/people"
      />
      <PageLayout.Content>
        <Card>
          {added ? (
            <Added employee={added} onAddAnother={addAnother} />
          ) : (
            <Loaded load={loadWorkChoices} skeleton={waiting}>
              {(choices) => (
                <NewEmployeeWizard choices={choices} isFocused={isAnother} onAdded={setAdded} />
              )}
            </Loaded>
          )}
        </Card>
      </PageLayout.Content>
    </PageLayout>
  );
}

const waiting = (
  <LoadingForm>
    <NewEmployeeWizard choices={{ employers: [], jobs: [] }} isFocused={false} onAdded={() => {}} />
  </LoadingForm>
);

interface AddedProps {
  employee: AddedEmployee;
  onAddAnother: () => void;
}

function Added({ employee: { display_name, employee_id }, onAddAnother }: AddedProps) {
  const text = { name: display_name, number: employee_id };
  const message = useRef<HTMLDivElement>(null);
  useEffect(() => message.current?.focus(), []);
  return (
    <div ref={message} tabIndex={-1} className="site-new-employee__step">
      <InlineMessages>
        <InlineMessages.Success>{localize('site.newEmployee.added', text)}</InlineMessages.Success>
      </InlineMessages>
      <FormActions>
        <StyledButton
          primary
          label={localize('site.newEmployee.show')}
          onClick={() => openSitePage(`team/people?q=${encodeURIComponent(employee_id)}`)}
        />
        <StyledButton label={localize('site.newEmployee.another')} onClick={onAddAnother} />
      </FormActions>
    </div>
  );
}
