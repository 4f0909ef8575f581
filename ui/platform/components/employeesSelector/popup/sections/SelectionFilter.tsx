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

/** By this the service tells which conditions it offers here. */
const EMPLOYEE_SELECTOR_FILTER_CODE = 200;

interface SelectionFilterProps {
  draft: SelectionDraft;
  selection: WorkingSelection;
}

/** The selection's filter, which adds whoever fits. Each change is stored at once. */
export function SelectionFilter({ draft, selection: { id, version } }: SelectionFilterProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: another version may have another filter.
  const load = useCallback(() => SelectorFilterService.getFilter<StoredFilter>(id), [id, version]);
  const { data, isLoading, isError, error, refresh } = useAsync(load);
  /** What was shown last, so that an open editor outlives the next answer. */
  const [stored, setStored] = useState<{ filter?: StoredFilter | null }>();
  if (data && data !== stored && !isLoading) setStored(data);
  const filter = useSameWhileEqual(stored?.filter);

  const change = async (next?: StoredFilter | null) => {
    try {
      await draft.updateFilter(next);
    } catch (failure) {
      if (!(failure instanceof LostAnswer)) throw failure;
      // The editor shows what may be lost, not what the selection holds.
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
        // Where nobody knows the filter, another one would overwrite it unseen.
        <div hidden={isError}>
          <AdvancedFilter
            value={filter}
            isToggleVisible={false}
            filterParamType={EMPLOYEE_SELECTOR_FILTER_CODE}
            onChange={(next) => {
              const outcome = change(next);
              // The editor waits for it, but who removes a filter doesn't.
              outcome.catch(() => {});
              return outcome;
            }}
          />
        </div>
      )}
    </>
  );
}
