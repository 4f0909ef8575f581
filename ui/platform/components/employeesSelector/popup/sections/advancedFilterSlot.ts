import type { ComponentType } from 'react';

export type StoredFilter = object;

interface FilterEditorProps {
  /** As it is stored; without one there is no filter. */
  value?: StoredFilter | null;
  /** Gets null for an empty filter, and nothing when it is removed. */
  onChange: (filter?: StoredFilter | null) => Promise<unknown>;
  filterParamType: number;
  isToggleVisible?: boolean;
}

/** The field that shows and edits a filter. */
export const advancedFilterSlot: { Editor?: ComponentType<FilterEditorProps> } = {};
