import type { ComponentType, ReactNode } from 'react';
import type { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import type { CostCenter, CostCenterId, CostCenterOption } from './costCenters';

export interface CostCenterRow {
  value: CostCenterId;
  name?: string;
}

/** Selected cost centers: rows from the list or the search, or one item or a set of ids from the tree. */
export interface CostCenterSelection {
  view: 'listView' | 'treeView' | 'searchView';
  selectedCCs: readonly CostCenterRow[] | CostCenterOption | ReadonlySet<number>;
  /** The cost center that is selected in the tree, if there is only one. */
  center?: CostCenter | null;
  /** The tree level of the selected cost centers. */
  ccLevel?: number;
  /**
   * Set to add the cost centers to an employee: as the usual place of work ("home") or as places where the
   * employee can help out ("float").
   */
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
  /**
   * Whether a menu also offers to add the cost centers to an employee, as the usual place of work or as
   * places where the employee can help out.
   */
  isSchedulableCC?: boolean;
  /** Whether the popup remembers its latest view, list or tree, separately from popups without this flag. */
  isMCCView?: boolean;
  isMSCCView?: boolean;
  onCCSelect: (selection: CostCenterSelection) => void;
  /** The ids of the cost centers that are selected in the tree. `ccLevel` is their level. */
  selectedItems?: ReadonlySet<number>;
  ccLevel?: number;
  /** The cost centers that are selected in the list. */
  selectedCCRows?: readonly CostCenterRow[];
  /** The address of the report that provides the list of cost centers. */
  reportURI?: string;
  rowKeyType?: 'number' | 'string';
  ccParams: Record<string, unknown>;
  /** Whether the popup opens with the list instead of the tree, since the user has used the list last. */
  isDefaultList?: boolean;
  /** A further control in the footer of the popup for browsing cost centers. */
  extraFooterElement?: ReactNode;
}

/** The popup for browsing cost centers. The app sets `load` when it starts. Without it, no popup opens. */
export const costCenterPopupSlot: {
  load?: () => Promise<ComponentType<CostCenterPopupProps>>;
} = {};
