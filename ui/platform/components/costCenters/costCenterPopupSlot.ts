import type { ComponentType, ReactNode } from 'react';
import type { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import type { CostCenter, CostCenterId, CostCenterOption } from './costCenters';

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
  /** The level of the ticked items. */
  ccLevel?: number;
  /** For people who can be scheduled elsewhere: what the cost centers are to them. */
  ccType?: 'float' | 'home';
}

export interface CostCenterPopupProps {
  costCenterProvider: CostCenterProvider;
  title?: ReactNode;
  isSearchAvailable: boolean;
  isTreeAvailable: boolean;
  isMultiSelect?: boolean;
  /** All that are chosen lie on one level of the tree. */
  isSameCCLevelsRequired?: boolean;
  /** They can be added as float or as home cost centers. */
  isSchedulableCC?: boolean;
  /** Each kind of picker remembers its own view. */
  isMCCView?: boolean;
  isMSCCView?: boolean;
  onCCSelect: (selection: CostCenterSelection) => void;
  /** What is chosen in the tree, and on which level. */
  selectedItems?: ReadonlySet<number>;
  ccLevel?: number;
  /** What is chosen in the list. */
  selectedCCRows?: readonly CostCenterRow[];
  /** The list is a report. */
  reportURI?: string;
  rowKeyType?: 'number' | 'string';
  ccParams: Record<string, unknown>;
  /** The user last looked at the list. */
  isDefaultList?: boolean;
  /** A further control in the footer. */
  extraFooterElement?: ReactNode;
}

/** The popup to browse cost centers in, filled in by the part that has it. Without it nothing opens. */
export const costCenterPopupSlot: {
  load?: () => Promise<ComponentType<CostCenterPopupProps>>;
} = {};
