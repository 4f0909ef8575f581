/*
 * Connects the employee lookup to a report parameter that holds either preselected account ids or
 * a selection. Account ids are first turned into a selection through `askForPeople`, and either
 * kind then gets its counters and title there. Until that succeeds, the field shows what
 * `nameChosen` can tell from the parameters alone. A new choice goes out through `onChange` as a
 * selection, whatever the old value was.
 */
import { useCallback } from 'react';
import { EmployeeLookupInput } from '../../../../components/employeesSelector/EmployeeLookupInput';
import { EMPLOYEE_SELECTION_TYPES } from '../../../../components/employeesSelector/employeeSelectionTypes';
import { useAsync } from '../../../../core/react/hooks/useAsync';
import { useSameWhileEqual } from '../../../../core/react/hooks/useSameWhileEqual';
import type { EmployeeSelection } from '../../../../services/selectorLists/selectorTypes';
import { EditorFailure } from '../../editors/EditorFailure';
import type { SelectorProps } from '../../SelectorProps';
import {
  type ChosenEmployees,
  getAllText,
  getCountLabel,
  nameChosen,
  readAccounts,
  readSelection,
} from './accountLists';
import { completeSelection, selectAccounts } from './askForPeople';

/**
 * Selects the employees that a report is about. Employees whom the page or the view has selected stay
 * selected while their details load, and also if the service refuses to return them.
 */
export function AccountsListSelector({
  selectorName: name,
  label,
  parameters,
  onChange,
}: SelectorProps) {
  // Empty without preselected accounts. If there are some, they take precedence and `given` stays
  // undefined.
  const accounts = readAccounts(parameters).join(',');
  const given = useSameWhileEqual(accounts ? undefined : readSelection(parameters));
  // The result carries its own inputs, so that the render below can tell which parameters it
  // belongs to.
  const load = useCallback(async () => {
    const selection = accounts ? await selectAccounts(accounts) : given;
    return { accounts, given, selection: selection && (await completeSelection(selection)) };
  }, [accounts, given]);
  const { data, error, isError, isLoading, refresh } = useAsync(load);

  // Data of an earlier load must not appear under new parameters, so it counts only if both inputs
  // still match.
  const isCurrent = data?.accounts === accounts && data.given === given;
  const selection = isCurrent ? data.selection : given;
  const choose = (chosen: EmployeeSelection | null) => {
    const { counters } = chosen ?? {};
    // Null, the choice of all employees, passes through unchanged. Without counters there is no
    // `pillLabel`, and the pill has to request its text.
    const named: ChosenEmployees | null = chosen && {
      ...chosen,
      pillLabel: counters && getCountLabel(name, counters.visible),
    };
    onChange({ selection: named });
  };
  return (
    <>
      <EmployeeLookupInput
        label={label}
        selectionType={EMPLOYEE_SELECTION_TYPES.REPORT_SELECTOR}
        allCustomLabel={getAllText(name)}
        selection={selection}
        accounts={accounts}
        chosenLabel={selection?.display_name || nameChosen({ name, parameters })}
        onChange={choose}
      />
      {isError && (
        <EditorFailure
          isLoading={isLoading}
          error={error}
          onRetry={() => refresh().catch(() => {})}
        />
      )}
    </>
  );
}
