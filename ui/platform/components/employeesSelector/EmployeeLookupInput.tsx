import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { messagePort } from '../../core/http/messagePort';
import { useEffectOnce, useEvent } from '../../core/react/hooks/commonHooks';
import { Device } from '../../core/shell/Device';
import { buildMessage } from '../../core/text/messages';
import { loadPart } from '../../runtime/loaders/loadPart';
import { GeneralSelectorListService } from '../../services/selectorLists/GeneralSelectorListService';
import type { EmployeeSelection } from '../../services/selectorLists/selectorTypes';
import { ViewPopupService } from '../popups/ViewPopupService';
import { SelectUnified, type SelectUnifiedProps } from '../selection/SelectUnified';
import { EMPLOYEE_SELECTION_TYPES } from './employeeSelectionTypes';
import { SelectorCountersUtils } from './SelectorCountersUtils';
import '../../core/http/texts';
import './texts';

export interface EmployeeLookupInputProps
  extends Pick<
    SelectUnifiedProps,
    | 'allowEmpty'
    | 'label'
    | 'name'
    | 'required'
    | 'disabled'
    | 'errors'
    | 'isErrorIconShown'
    | 'underneathText'
  > {
  /** Without a selection, or with an empty one, all employees are selected. */
  selection?: EmployeeSelection | null;
  /**
   * The label of a selection that hasn't loaded yet, or whose size is unknown. Without this label, the field
   * would show "All employees" for such a selection.
   */
  chosenLabel?: string;
  /** Account ids, joined by commas. The popup starts with them as long as there is no selection. */
  accounts?: string;
  /**
   * Called with null for all employees. The popup stays open until the returned promise resolves. If the
   * promise rejects, `onChange` has to tell the user why.
   */
  onChange?: (selection: EmployeeSelection | null) => unknown;
  isDisplayAllEmployeesOption?: boolean;
  /** Replaces the label "All employees". */
  allCustomLabel?: string;
  /** What the selected employees are used for: one of `EMPLOYEE_SELECTION_TYPES`, or null. */
  selectionType?: string | null;
  /** The id of the only employer whose employees can be selected. */
  availableAccountsEin?: string | number;
  /** Whether a filter is replaced with the employees that it finds, for pages that can't use filters. */
  isExpandFilterBeforeApply?: boolean;
  error?: boolean;
  displayLabel?: boolean;
}

const BROWSE = 'browse';
const ALL = 'all';
const SELECTION = 'selection';

/** A select for employees: all of them, or a selection that the user makes in a popup. */
export function EmployeeLookupInput({
  selection,
  chosenLabel,
  accounts,
  onChange,
  isDisplayAllEmployeesOption = true,
  allCustomLabel = '',
  selectionType,
  availableAccountsEin,
  isExpandFilterBeforeApply,
  displayLabel = false,
  ...select
}: EmployeeLookupInputProps) {
  const [openings, setOpenings] = useState(0);
  const [isOpening, setIsOpening] = useState(false);
  const shared = useSharing();
  const isEveryone = !chosenLabel && SelectorCountersUtils.isSelectorFullyEmpty(selection);
  const chosenName = chosenLabel || (selection && nameSelection(selection));
  const everyone = {
    label: allCustomLabel || localize('core.employeesSelectorAllEmployees'),
    value: ALL,
  };
  const options = [
    { label: localize('core.browse'), value: BROWSE },
    ...(isDisplayAllEmployeesOption ? [everyone] : []),
    ...(chosenName && !isEveryone ? [{ label: chosenName, value: SELECTION }] : []),
  ];

  /** Calls the latest `onChange`, which can change while the popup is open. */
  const save = useEvent((chosen?: EmployeeSelection | null) =>
    onChange?.(chosen && !SelectorCountersUtils.isSelectorFullyEmpty(chosen) ? chosen : null),
  );
  const browse = async () => {
    // Gives the select a new key on iOS, where it would go on showing "Browse…".
    if (Device.ios && Device.touch) setOpenings(openings + 1);
    setIsOpening(true);
    try {
      const { EmployeeLookupPopup } = await loadPart(import('./popup/EmployeeLookupPopup'));
      ViewPopupService.showPopup({
        baseId: 'employee-lookup-modal',
        componentElement: (
          <EmployeeLookupPopup
            selectionType={selectionType}
            availableAccountsEin={availableAccountsEin}
            isExpandFilterBeforeApply={isExpandFilterBeforeApply}
            selection={selection ?? accounts}
            {...shared}
            onSave={save}
          />
        ),
      });
    } catch (error) {
      console.error(error);
      messagePort.error({ content: localize('core.connectionLost') });
    }
    setIsOpening(false);
  };
  const choose = (value: string) => {
    if (value === BROWSE) {
      if (!isOpening) browse();
    } else if (value !== SELECTION) onChange?.(null);
  };
  const chosen = isEveryone ? (isDisplayAllEmployeesOption ? ALL : '') : SELECTION;
  // "Browse…" stays selected until the popup opens.
  const value = isOpening ? BROWSE : chosen;
  return (
    <div className="c-employee-lookup-input" aria-busy={isOpening || undefined}>
      <SelectUnified
        key={openings}
        {...select}
        displayLabel={displayLabel}
        options={options}
        value={value}
        onChange={choose}
      />
    </div>
  );
}
EmployeeLookupInput.EMPLOYEE_SELECTION_TYPES = EMPLOYEE_SELECTION_TYPES;

/** The selection's name or, for one without a name such as a new copy, its number of employees. */
const nameSelection = ({ display_name, counters }: EmployeeSelection) =>
  display_name ||
  (counters && SelectorCountersUtils.countAccounts(counters)) ||
  buildMessage(localize('core.employeesSelectorTitle'), '(0)');

const { serviceAccountsSettings, oauthAccountsSettings } = GeneralSelectorListService;

/** Whether the company lets users select service accounts and OAuth applications beside employees. */
function useSharing() {
  const [canShareServiceAccounts, setServiceAccounts] = useState(false);
  const [canShareOAuthAccounts, setOAuthAccounts] = useState(false);
  useEffectOnce(() => {
    const readSetting = async (load: typeof serviceAccountsSettings, id: string) =>
      (await load()).items?.find((item) => item.id === id)?.visible ?? false;
    readSetting(serviceAccountsSettings, 'can_share_service_accounts').then(
      setServiceAccounts,
      (error) => console.error('Error fetching service accounts settings:', error),
    );
    readSetting(oauthAccountsSettings, 'can_share_oauth_accounts').then(setOAuthAccounts, (error) =>
      console.error('Error fetching oauth accounts settings:', error),
    );
  });
  return { canShareServiceAccounts, canShareOAuthAccounts };
}
