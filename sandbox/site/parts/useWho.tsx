import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { EmployeeLookupInput } from '../../../ui/platform/components/employeesSelector/EmployeeLookupInput';
import { createTaskQueue } from '../../../ui/platform/core/async/createTaskQueue';
import type { ChosenEmployees, chosenEmployeesOf } from '../data/chosenEmployees';
import { Arriving } from './Loaded';
import { useStored } from './useStored';
import { Waiting } from './Waiting';
import { WaitingField } from './WaitingChart';
import './texts';
import './useWho.css';

type Choice = ReturnType<typeof chosenEmployeesOf>;

const WAITING = (
  <Waiting>
    <WaitingField />
  </Waiting>
);

/** The employees for whom a page is used, and the field with which the user selects them. */
export function useWho(choice: Choice) {
  const stored = useStored<ChosenEmployees>(choice.load);
  /** The employees whom the user has selected last, until the selection has been saved. */
  const [chosen, setChosen] = useState<ChosenEmployees>();
  // Selections are saved one after another, so that the service stores the latest one last.
  const [enqueue] = useState(createTaskQueue);
  const chosenId = stored.data && (stored.data.selection?.id ?? null);
  /** The employees selected when the page was opened. The page's content loads without waiting for them. */
  const [first, setFirst] = useState(chosenId);
  if (first === undefined && chosenId !== undefined) setFirst(chosenId);
  const field = (
    <div className="site-who">
      <Arriving stored={stored} skeleton={WAITING}>
        {({ selection }, save) => (
          <EmployeeLookupInput
            displayLabel
            label={localize('site.who')}
            selection={chosen ? chosen.selection : selection}
            selectionType={null}
            onChange={(next) => {
              const own = { selection: next };
              setChosen(own);
              const saving = save(enqueue(() => choice.save(next))).finally(() =>
                setChosen((newest) => (newest === own ? undefined : newest)),
              );
              // Ignores a failure, which a dialog reports. Only the field waits for the result.
              saving.catch(() => {});
              return saving;
            }}
          />
        )}
      </Arriving>
    </div>
  );
  return {
    field,
    who: stored.data,
    isChoosing: chosen !== undefined,
    /** Changes with each new selection, even if the response to saving it was lost. */
    key: chosenId === first ? undefined : chosenId,
  };
}
