import { localize } from '@tovu/i18n';
import { toText } from '../selection/selectEntries';
import './texts';

export type CostCenterId = string | number;

/** The value of a field for cost centers. The ids of several cost centers are joined by commas. */
export interface CostCenter {
  id?: CostCenterId | null;
  display_name?: string;
}

export interface CostCenterOption {
  object_id?: CostCenterId | null;
  label?: string;
}

/** Stores the cost centers that the user has selected recently. */
export interface CostCenterMruProvider {
  getMru(): Promise<readonly CostCenterOption[]>;
  onConstCenterMruUpdated(listener: (list: readonly CostCenterOption[]) => void): void;
  offConstCenterMruUpdated(listener: (list: readonly CostCenterOption[]) => void): void;
  addMruValue(choice: CostCenterOption): void;
}

export const CostCenterSelectConstants = {
  get EMPTY_LABEL() {
    return localize('core.costCenterEmptyOptionLabel');
  },
  LIST_VIEW: 'listView',
  TREE_VIEW: 'treeView',
  SEARCH_VIEW: 'searchView',
  ROW_KEY_TYPE: 'string',
} as const;

export const toOption = ({ id, display_name }: CostCenter): CostCenterOption => ({
  object_id: id,
  label: display_name,
});

export const toCostCenter = ({ object_id, label }: CostCenterOption): CostCenter => ({
  id: object_id,
  display_name: label,
});

/** Numeric ids are equal as number and text: 12 and "12". Lists of ids are compared as texts. */
export function isSameId(a?: CostCenterId | null, b?: CostCenterId | null) {
  const [textA, textB] = [toText(a), toText(b)];
  return textA !== '' && textB !== '' && (textA === textB || Number(textA) === Number(textB));
}
