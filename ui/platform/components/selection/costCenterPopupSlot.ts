import type { ComponentType } from 'react';
import type { CostCenterContext } from './buildCostCenterListParams';
import type { CostCenter, CostCenterId, CostCenterOption } from './costCenters';

/** Finds cost centers in their surroundings. */
export interface CostCenterProvider extends CostCenterContext {
  getRights(): Promise<CostCenterRights | null | undefined>;
}

export interface CostCenterRights {
  canSearch?: unknown;
  canUseTreeSearch?: unknown;
  isDefaultList?: boolean;
  rootId?: CostCenterId;
}

export interface CostCenterRow {
  value: CostCenterId;
  name?: string;
}

/** What was picked: rows from the list and the search, one item or a set of ids from the tree. */
export interface CostCenterSelection {
  view: 'listView' | 'treeView' | 'searchView';
  selectedCCs: readonly CostCenterRow[] | CostCenterOption | ReadonlySet<number>;
  /** The one ticked item of the tree. */
  center?: CostCenter | null;
}

export interface CostCenterPopupProps {
  costCenterProvider: CostCenterProvider;
  isSearchAvailable: boolean;
  isTreeAvailable: boolean;
  isMultiSelect?: boolean;
  onCCSelect: (selection: CostCenterSelection) => void;
  selectedItems: ReadonlySet<number>;
  selectedCCRows: readonly CostCenterRow[];
  rowKeyType: string;
  ccParams: Record<string, unknown>;
  isDefaultList?: boolean;
}

/** The popup to browse cost centers in, filled in by the part that has it. Without it nothing opens. */
export const costCenterPopupSlot: {
  load?: () => Promise<ComponentType<CostCenterPopupProps>>;
} = {};
