import { localize } from '@tovu/i18n';
import { toText } from '../selection/selectEntries';
import './texts';

export type CostCenterId = string | number;

/** What a field holds. Of several cost centers the ids are joined by commas. */
export interface CostCenter {
  id?: CostCenterId | null;
  display_name?: string;
}

/** A cost center among the entries of a select. */
export interface CostCenterOption {
  object_id?: CostCenterId | null;
  label?: string;
}

/** The cost centers that the user last chose. */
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

/** "12" and 12 are the same; lists of ids are compared as texts. */
export function isSameId(a?: CostCenterId | null, b?: CostCenterId | null) {
  const [textA, textB] = [toText(a), toText(b)];
  return textA !== '' && textB !== '' && (textA === textB || Number(textA) === Number(textB));
}
