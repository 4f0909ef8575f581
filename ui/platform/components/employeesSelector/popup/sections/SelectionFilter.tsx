import { localize } from '@tovu/i18n';
import { useCallback, useState } from 'react';
import { Complaint } from '../../../../core/http/Complaint';
import { explainFailure } from '../../../../core/http/explainFailure';
import { useAsync } from '../../../../core/react/hooks/commonHooks';
import { useSameWhileEqual } from '../../../../core/react/hooks/useSameWhileEqual';
import { SelectorFilterService } from '../../../../services/selectorLists/SelectorFilterService';
import { AdvancedFilter } from '../../../advancedFilter/AdvancedFilter';
import type { StoredFilter } from '../../../advancedFilter/tree/ExpressionTreeNode';
import { Spinner } from '../../../display/Spinner';
import { FailureNotice } from '../../../messages/FailureNotice';
import {
  LostAnswer,
  type SelectionDraft,
  type WorkingSelection,
} from '../selection/SelectionDraft';
import '../texts';
import '../../../messages/texts';

/** The code by which the service returns the filter conditions for selecting employees. */
const EMPLOYEE_SELECTOR_FILTER_CODE = 200;

interface SelectionFilterProps {
  draft: SelectionDraft;
  selection: WorkingSelection;
}

/** The selection's filter, which adds all employees that match. Each change is saved at once. */
export function SelectionFilter({ draft, selection: { id, version } }: SelectionFilterProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: another version of the selection may have another filter.
  const load = useCallback(() => SelectorFilterService.getFilter<StoredFilter>(id), [id, version]);
  const { data, isLoading, isError, error, refresh } = useAsync(load);
  /** The filter shown last, so that an open editor stays mounted while the filter loads again. */
  const [stored, setStored] = useState<{ filter?: StoredFilter | null }>();
  if (data && data !== stored && !isLoading) setStored(data);
  const filter = useSameWhileEqual(stored?.filter);

  const change = async (next?: StoredFilter | null) => {
    try {
      await draft.updateFilter(next);
    } catch (failure) {
      if (!(failure instanceof LostAnswer)) throw failure;
      // Warns the user, since the editor still shows the change, although it may be lost.
      throw new Complaint(localize('core.employeesSelectorFilterUnanswered'));
    }
    setStored({ filter: next });
  };
  return (
    <>
      {!stored && isLoading && <Spinner />}
      {isError && !isLoading && (
        <FailureNotice
          title={localize('core.notLoaded')}
          onTryAgain={() => refresh().catch(() => {})}
        >
          {explainFailure(error).join(' ')}
        </FailureNotice>
      )}
      {stored && (
        // Hides the editor if the filter can't be loaded, since a new filter would overwrite it unseen.
        <div hidden={isError}>
          <AdvancedFilter
            value={filter}
            isToggleVisible={false}
            filterParamType={EMPLOYEE_SELECTOR_FILTER_CODE}
            onChange={(next) => {
              const outcome = change(next);
              // Prevents an unhandled rejection, since the editor doesn't wait for `outcome` after a removal.
              outcome.catch(() => {});
              return outcome;
            }}
          />
        </div>
      )}
    </>
  );
}
