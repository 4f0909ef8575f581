import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { EmployeeLookupInput } from '../../../ui/platform/components/employeesSelector/EmployeeLookupInput';
import { createTaskQueue } from '../../../ui/platform/core/async/createTaskQueue';
import type { ChosenEmployees, chosenEmployeesOf } from '../data/chosenEmployees';
import { Arriving } from './Loaded';
import { Skeleton } from './Skeleton';
import { useStored } from './useStored';
import './texts';
import './useWho.css';

type Choice = ReturnType<typeof chosenEmployeesOf>;

/** Whom a page is for. It is known once the service has told, and not while another choice is saved. */
export function useWho(choice: Choice) {
  const stored = useStored<ChosenEmployees>(choice.load);
  /** What was chosen last, until that is saved. */
  const [chosen, setChosen] = useState<ChosenEmployees>();
  // Of two quick choices the last one stays, however late the first arrives.
  const [enqueue] = useState(createTaskQueue);
  const chosenId = stored.data && (stored.data.selection?.id ?? null);
  /** What the page begins with, which it needn't wait for. */
  const [first, setFirst] = useState(chosenId);
  if (first === undefined && chosenId !== undefined) setFirst(chosenId);
  const field = (
    <div className="site-who">
      <Arriving stored={stored} skeleton={<Skeleton lines={2} />}>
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
              // A dialog tells of it, and only the selector waits for the outcome.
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
    /** Another one with each choice, also with one that was kept though no answer came. */
    key: chosenId === first ? undefined : chosenId,
  };
}
