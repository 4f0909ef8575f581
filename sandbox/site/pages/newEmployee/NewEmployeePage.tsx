import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { FormActions } from '../../../../ui/platform/components/buttonRows/FormActions';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { type AddedEmployee, loadWorkChoices } from '../../data/newEmployee';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
import { openSitePage } from '../../parts/SitePageLink';
import { NewEmployeeWizard } from './NewEmployeeWizard';
import './texts';

/** Enters a new colleague step by step. */
export function NewEmployeePage() {
  const [added, setAdded] = useState<AddedEmployee>();
  return (
    <>
      <PageHead title={localize('site.newEmployee.title')} />
      <Card>
        {added ? (
          <Added employee={added} onAddAnother={() => setAdded(undefined)} />
        ) : (
          <Loaded load={loadWorkChoices}>
            {(choices) => <NewEmployeeWizard choices={choices} onAdded={setAdded} />}
          </Loaded>
        )}
      </Card>
    </>
  );
}

interface AddedProps {
  employee: AddedEmployee;
  onAddAnother: () => void;
}

function Added({ employee: { display_name, employee_id }, onAddAnother }: AddedProps) {
  const text = { name: display_name, number: employee_id };
  return (
    <>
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
    </>
  );
}
