/*
 * Merges the recent cost centers of a provider with the current value into one list of options. A
 * new value moves to the front during render, while a list from the provider replaces the options
 * and gets the value in front only if it lacks it.
 */
import { useEffect, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { toText } from '../selection/selectEntries';
import {
  type CostCenter,
  type CostCenterMruProvider,
  type CostCenterOption,
  isSameId,
  toOption,
} from './costCenters';

type Options = readonly CostCenterOption[];

/** The cost centers to choose from: those of late, and the current one. */
export function useCostCenterOptions(
  value?: CostCenter | null,
  provider?: CostCenterMruProvider | null,
) {
  const current = toText(value?.id) ? value : null;
  const [recent, setRecent] = useState<Options>([]);
  const [options, setOptions] = useState<Options>(() => (current ? [toOption(current)] : []));
  const [last, setLast] = useState(value);
  // A new object with the same id and name leaves the options as they are.
  if (last !== value) {
    setLast(value);
    if (
      current &&
      !(isSameId(last?.id, current.id) && last?.display_name === current.display_name)
    ) {
      // Avoids a duplicate: with 3 and 5 as recent ones, the value 5 gives 5, 3.
      const others = recent.filter(({ object_id }) => !isSameId(object_id, current.id));
      setOptions([toOption(current), ...others]);
    }
  }

  const update = useEvent((list: Options) => {
    const isListed = !current || list.some(({ object_id }) => isSameId(object_id, current.id));
    setRecent(list);
    setOptions(isListed ? list : [toOption(current), ...list]);
  });
  useEffect(() => {
    if (!provider) return undefined;
    // The request can't be cancelled, so a reply after cleanup is ignored.
    let isCurrent = true;
    const take = (list?: Options | null) => {
      if (isCurrent) update(list ?? []);
    };
    provider.onConstCenterMruUpdated(take);
    provider.getMru().then(take, (error) => console.error(error));
    return () => {
      isCurrent = false;
      provider.offConstCenterMruUpdated(take);
    };
  }, [provider, update]);

  return options;
}
