/*
 * Keeps the draft in a ref and redraws through a counter, so a change can be read right after the
 * call, before React renders again.
 */
import { useReducer } from 'react';
import { useLazyRef } from '../../../core/react/hooks/commonHooks';
import { type FiltersPanelModel, FiltersPanelState } from '../columns/FiltersPanelState';
import type { FiltersContainerProps } from './filtersPanelProps';

export type ChangeModel = (update: (model: FiltersPanelModel) => FiltersPanelModel) => void;

/** The filters that the user is editing. `newest` has the latest state, even in functions that wait. */
export function useFiltersDraft(props: FiltersContainerProps) {
  const newest = useLazyRef(() => begin(props));
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const change: ChangeModel = (update) => {
    newest.current = update(newest.current);
    rerender();
  };
  return { newest, change };
}

/**
 * Typed edits win by field: filters A and B with an edit of B give the old A and the edited B.
 */
const begin = ({ filters, filterEdits, columns, ...props }: FiltersContainerProps) =>
  FiltersPanelState.buildInitialState({
    ...props,
    columns,
    filters: { ...filters, ...filterEdits },
  });
