import { type ComponentProps, useState } from 'react';
import { EMPTY_COUNTERS } from '../../services/selectorLists/GeneralSelectorListService';
import type { EmployeeSelection } from '../../services/selectorLists/selectorTypes';
import { StyledButton } from '../buttons/StyledButton';
import { LayoutColumns } from '../layout/LayoutColumns';
import { ViewPopupService } from '../popups/ViewPopupService';
import { EmployeeLookupInput } from './EmployeeLookupInput';
import { EmployeeLookupPopup } from './popup/EmployeeLookupPopup';

/** A selection with saved lists: some can be changed, some can't, some are empty or deleted. */
const WITH_LISTS: EmployeeSelection = {
  id: 2,
  display_name: 'Employees (8)',
  counters: { ...EMPTY_COUNTERS, total: 8, visible: 8, visible_items: 2, visible_saved_lists: 4 },
};

/** Stores the selection in its state, as a form does. */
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

/** Service accounts and OAuth applications can be selected, too. */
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
