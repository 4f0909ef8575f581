/*
 * Shows a type selector and, below it, the input that suits the current type. The component keeps
 * no state: the caller passes in `type` and `ccData`, and each choice goes back through `onChange`
 * as both values together, so the caller has to store both. A disabled field is plain text, LIST
 * gets the control for saved lists, and the other types share the cost center select.
 */
import { localize } from '@tovu/i18n';
import { CostCenterSelect } from '../../../../../components/costCenters/CostCenterSelect';
import { TextInput } from '../../../../../components/formControls/inputs/TextInput';
import { SelectUnified } from '../../../../../components/selection/SelectUnified';
import { CostCenterProvider } from '../../../../../services/costCenters/CostCenterProvider';
import {
  LimitCostCenterListControl,
  type LimitCostCenterListControlProps,
  type LimitData,
} from './LimitCostCenterListControl';
import '../texts';

export const COST_CENTER_LIMIT_TYPE = { ROOT: 'ROOT', LIST: 'LIST', DEFAULT: 'DEFAULT' } as const;
export type CostCenterLimitType =
  (typeof COST_CENTER_LIMIT_TYPE)[keyof typeof COST_CENTER_LIMIT_TYPE];

export interface CostCenterLimit {
  type: CostCenterLimitType;
  ccData: LimitData;
}

interface LimitCostCenterProps
  extends Omit<LimitCostCenterListControlProps, 'ccData' | 'onChange'> {
  /** The prefix of the field's name, which ends with the number of the cost center tree. */
  name?: string;
  type: CostCenterLimitType;
  ccData?: LimitData | null;
  isTypeSelectorHidden?: boolean;
  typeOptions?: readonly { value: string; label: string }[];
  isReadOnly?: boolean;
  onChange: (limit: CostCenterLimit) => void;
}

/**
 * A function, so that the labels are looked up during rendering and not when the module loads.
 */
const listTypes = () => [
  { value: COST_CENTER_LIMIT_TYPE.ROOT, label: localize('core.root') },
  { value: COST_CENTER_LIMIT_TYPE.LIST, label: localize('core.list') },
];

/** A field for a cost center, which includes everything below it, or for a saved list of cost centers. */
export function LimitCostCenter({
  name = '',
  type,
  ccData,
  isTypeSelectorHidden,
  typeOptions = listTypes(),
  isReadOnly,
  onChange,
  ...list
}: LimitCostCenterProps) {
  const { ccIndex, ccLabel, isDisabled, isRequired, isError } = list;
  // For example, the prefix `limit` and tree 2 give `limit_2`.
  const fieldName = `${name}_${ccIndex}`;
  const given = ccData ?? {};
  // `display_name` wins over `name`, also in the list control, which looks at `name` first.
  const shown = { ...given, name: given.display_name ?? given.name };
  const change = (chosen: LimitData) => onChange({ type, ccData: chosen });

  const field = () => {
    // Comes before the check of the type, so a disabled field is text for every type.
    if (isDisabled) {
      return <TextInput label={ccLabel} name={fieldName} value={shown.name || '--'} isReadOnly />;
    }
    if (type === COST_CENTER_LIMIT_TYPE.LIST) {
      return (
        <LimitCostCenterListControl
          {...list}
          isDisabled={isReadOnly}
          ccData={shown}
          onChange={change}
        />
      );
    }
    // An empty record stands for no selection in both directions: it is shown as `null`, and
    // clearing the select reports `{}`.
    return (
      <CostCenterSelect
        isReadOnly={isReadOnly}
        label={ccLabel}
        name={fieldName}
        required={isRequired}
        error={isError}
        value={given.id === undefined ? null : { id: given.id, display_name: shown.name }}
        costCenterProvider={new CostCenterProvider({ costCenterIndex: ccIndex, limitcc: true })}
        onChange={(chosen) =>
          change(
            chosen?.id
              ? { id: chosen.id, name: chosen.display_name, display_name: chosen.display_name }
              : {},
          )
        }
      />
    );
  };
  // Another type also empties `ccData`, since the id of a cost center doesn't identify a list.
  return (
    <>
      {!isTypeSelectorHidden && (
        <SelectUnified
          label={localize('core.type')}
          name="type"
          value={type}
          options={typeOptions}
          disabled={isDisabled}
          isReadOnly={isReadOnly}
          onChange={(chosen) => onChange({ type: chosen as CostCenterLimitType, ccData: {} })}
        />
      )}
      {field()}
    </>
  );
}
