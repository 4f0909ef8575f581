import { useReducer } from 'react';
import { useLazyRef } from '../../../core/react/hooks/commonHooks';
import { type FiltersPanelModel, FiltersPanelState } from '../columns/FiltersPanelState';
import type { FiltersContainerProps } from './filtersPanelProps';

export type ChangeModel = (update: (model: FiltersPanelModel) => FiltersPanelModel) => void;

/** What is edited. Changes that come together build on each other, and whoever has waited reads the newest. */
export function useFiltersDraft(props: FiltersContainerProps) {
  const newest = useLazyRef(() => begin(props));
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const change: ChangeModel = (update) => {
    newest.current = update(newest.current);
    redraw();
  };
  return { newest, change };
}

const begin = ({ filters, filterEdits, columns, ...props }: FiltersContainerProps) =>
  FiltersPanelState.buildInitialState({
    ...props,
    columns,
    filters: { ...filters, ...filterEdits },
  });
