import type { ComponentType, ReactNode } from 'react';
import type { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import type { CostCenter, CostCenterId, CostCenterOption } from './costCenters';

export interface CostCenterRow {
  value: CostCenterId;
  name?: string;
}

/** The selection: rows from the list or the search, or one item or a set of ids from the tree. */
export interface CostCenterSelection {
  view: 'listView' | 'treeView' | 'searchView';
  selectedCCs: readonly CostCenterRow[] | CostCenterOption | ReadonlySet<number>;
  /** The selected item of the tree, if there is a single one. */
  center?: CostCenter | null;
  /** The tree level of the selected items. */
  ccLevel?: number;
  /** For employees who can be scheduled elsewhere: whether these are their float or home cost centers. */
  ccType?: 'float' | 'home';
}

export interface CostCenterPopupProps {
  costCenterProvider: CostCenterProvider;
  title?: ReactNode;
  isSearchAvailable: boolean;
  isTreeAvailable: boolean;
  isMultiSelect?: boolean;
  /** Whether all selected cost centers have to be on the same tree level. */
  isSameCCLevelsRequired?: boolean;
  /** Whether the user adds cost centers as float or as home ones. */
  isSchedulableCC?: boolean;
  /** `isMCCView` and `isMSCCView` stand for types of popups, each of which remembers its latest view. */
  isMCCView?: boolean;
  isMSCCView?: boolean;
  onCCSelect: (selection: CostCenterSelection) => void;
  /** The ids that are selected in the tree. `ccLevel` is their level. */
  selectedItems?: ReadonlySet<number>;
  ccLevel?: number;
  /** The rows that are selected in the list. */
  selectedCCRows?: readonly CostCenterRow[];
  /** The address of the report that provides the list. */
  reportURI?: string;
  rowKeyType?: 'number' | 'string';
  ccParams: Record<string, unknown>;
  /** Whether the popup opens with the list, since the user has used the list last. */
  isDefaultList?: boolean;
  /** A further control in the footer. */
  extraFooterElement?: ReactNode;
}

/** The popup for browsing cost centers. The module that contains it sets `load`. Without it, no popup opens. */
export const costCenterPopupSlot: {
  load?: () => Promise<ComponentType<CostCenterPopupProps>>;
} = {};
