import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { EmployeeLookupInput } from '../../../ui/platform/components/employeesSelector/EmployeeLookupInput';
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
  const [isChoosing, setIsChoosing] = useState(false);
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
            selection={selection}
            selectionType={null}
            onChange={(chosen) => {
              setIsChoosing(true);
              const saving = save(choice.save(chosen)).finally(() => setIsChoosing(false));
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
    ...{ field, who: stored.data, isChoosing },
    /** Another one with each choice, also with one that was kept though no answer came. */
    key: chosenId === first ? undefined : chosenId,
  };
}
