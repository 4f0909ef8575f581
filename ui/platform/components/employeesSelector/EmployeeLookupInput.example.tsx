import { type ComponentProps, useState } from 'react';
import type { EmployeeSelection } from '../../services/selectorLists/selectorTypes';
import { StyledButton } from '../buttons/StyledButton';
import { LayoutColumns } from '../layout/LayoutColumns';
import { ViewPopupService } from '../popups/ViewPopupService';
import { EmployeeLookupInput } from './EmployeeLookupInput';
import { EmployeeLookupPopup } from './popup/EmployeeLookupPopup';

const NONE = {
  total: 0,
  visible: 0,
  visible_items: 0,
  visible_groups: 0,
  visible_profiles: 0,
  visible_saved_lists: 0,
  visible_service_accounts: 0,
  visible_oauth_accounts: 0,
  advanced_filter_configured: false,
};
/** Holds saved lists that can be changed or not, are empty or deleted. */
const WITH_LISTS: EmployeeSelection = {
  id: 2,
  display_name: 'Employees (8)',
  counters: { ...NONE, total: 8, visible: 8, visible_items: 2, visible_saved_lists: 4 },
};

/** Holds what is chosen, as a form does. */
function Held({ selection: first, ...props }: ComponentProps<typeof EmployeeLookupInput>) {
  const [selection, setSelection] = useState(first);
  return (
    <EmployeeLookupInput displayLabel {...props} selection={selection} onChange={setSelection} />
  );
}

export const WhomItIsFor = () => (
  <LayoutColumns isForm>
    <Held label="Everybody, at first" />
    <Held label="With saved lists" selection={WITH_LISTS} />
    <Held label="Only chosen people" isDisplayAllEmployeesOption={false} allowEmpty required />
    <Held label="Another word for everybody" allCustomLabel="The whole company" error />
  </LayoutColumns>
);

/** Programs can be selected, too. */
export const WithAccountsOfPrograms = () => (
  <StyledButton
    label="Browse"
    onClick={() =>
      ViewPopupService.showPopup({
        componentElement: (
          <EmployeeLookupPopup
            selection={WITH_LISTS}
            canShareServiceAccounts
            canShareOAuthAccounts
          />
        ),
      })
    }
  />
);
