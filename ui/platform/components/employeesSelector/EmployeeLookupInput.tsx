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
  /** None stands for everybody. */
  selection?: EmployeeSelection | null;
  /**
   * What chosen people are called whose selection isn't there yet, or says nothing of whom it holds. Without
   * it such a selection stands for everybody, too.
   */
  chosenLabel?: string;
  /** Their ids, joined by commas: browsing begins with them as long as there is no selection. */
  accounts?: string;
  /**
   * Gets null for everybody. The selector stays open until a promise is kept; whoever breaks one says why.
   */
  onChange?: (selection: EmployeeSelection | null) => unknown;
  isDisplayAllEmployeesOption?: boolean;
  /** In place of "All employees". */
  allCustomLabel?: string;
  /** One of `EMPLOYEE_SELECTION_TYPES`, or null for none of them. */
  selectionType?: string | null;
  /** The only employer whose people can be picked. */
  availableAccountsEin?: string | number;
  /** The owner can do nothing with a filter: it becomes the people whom it finds. */
  isExpandFilterBeforeApply?: boolean;
  error?: boolean;
  displayLabel?: boolean;
}

const BROWSE = 'browse';
const ALL = 'all';
const SELECTION = 'selection';

/** Asks whom something is for: everybody, or a selection that one browses for. */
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

  /** Its owner may hold other entries by the time that the popup closes. */
  const save = useEvent((chosen?: EmployeeSelection | null) =>
    onChange?.(chosen && !SelectorCountersUtils.isSelectorFullyEmpty(chosen) ? chosen : null),
  );
  const browse = async () => {
    // There the select would go on showing what was pressed. Macs count as iOS, too.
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
  // What was pressed stays in sight until the selector has come.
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

/** A copy that the service has made has no name, nor has a filter that finds nobody at present. */
const nameSelection = ({ display_name, counters }: EmployeeSelection) =>
  display_name ||
  (counters && SelectorCountersUtils.countAccounts(counters)) ||
  buildMessage(localize('core.employeesSelectorTitle'), '(0)');

const { serviceAccountsSettings, oauthAccountsSettings } = GeneralSelectorListService;

/** What the company allows to be selected, besides employees. */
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
