import { localize } from '@tovu/i18n';
import { useEffect, useMemo, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { Device } from '../../core/shell/Device';
import type { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import { getLabelText } from '../formControls/control/getLabelText';
import { isIOSDevice } from '../formControls/inputs/IosClickBlocker';
import { SelectUnified, type SelectUnifiedProps } from '../selection/SelectUnified';
import { toText } from '../selection/selectEntries';
import { buildCostCenterListParams } from './buildCostCenterListParams';
import type { CostCenterSelection } from './costCenterPopupSlot';
import {
  type CostCenter,
  type CostCenterMruProvider,
  type CostCenterOption,
  CostCenterSelectConstants,
  isSameId,
  toCostCenter,
  toOption,
} from './costCenters';
import { openCostCenterPopup } from './openCostCenterPopup';
import { isIdSet, listSelected, readCostCenterSelection } from './readCostCenterSelection';
import './texts';

const BROWSE = 'browse';
const POPUP_ID = '_cost_center_popup';

export interface CostCenterSelectProps extends Omit<SelectUnifiedProps, 'value' | 'onChange'> {
  value?: CostCenter | null;
  /** Receives the selected cost center. The select shows it once `value` has changed. */
  onChange?: (value: CostCenter | null, name?: string) => void;
  /** If set, the user can browse all cost centers. */
  costCenterProvider?: CostCenterProvider | null;
  /** If set, the select offers recently used cost centers. */
  costCenterMruProvider?: CostCenterMruProvider | null;
  /** Whether several cost centers can be selected while browsing. */
  isMultiSelect?: boolean;
  /** Whether the cost centers of `value` are already selected when the popup's tree opens. */
  isCostCenterSubtreeSelection?: boolean;
  includePTO?: boolean;
}

function SelectView({
  value,
  onChange,
  costCenterProvider,
  costCenterMruProvider,
  isMultiSelect,
  isCostCenterSubtreeSelection,
  includePTO,
  inputRef,
  ...props
}: CostCenterSelectProps) {
  const [select, setSelect] = useSharedRef(inputRef);
  const options = useCostCenterOptions(value, costCenterMruProvider);

  // The option that the user has clicked. Shown until `value` changes or the cost center popup closes.
  const [picked, setPicked] = useState<CostCenter | null>(null);
  const [lastId, setLastId] = useState(value?.id);
  if (lastId !== value?.id) {
    setLastId(value?.id);
    setPicked(null);
  }

  const report = (choice: CostCenter | null) => onChange?.(choice, props.name);

  const handleSelection = useEvent((selection: CostCenterSelection) => {
    const choice = readCostCenterSelection(selection, {
      label: getLabelText(props.label),
      firstOption: options[0],
    });
    // Adds the choice to the recently used cost centers, unless it is a set of several ids.
    if (!isIdSet(selection.selectedCCs)) costCenterMruProvider?.addMruValue(choice);
    report(toCostCenter(choice));
  });
  const endBrowsing = useEvent(() => setPicked(null));

  const browse = async (provider: CostCenterProvider) => {
    setPicked({ id: BROWSE });
    // Waits until the select has handled its change event, before the focus moves.
    await new Promise((resolve) => setTimeout(resolve));
    if (isIOSDevice()) select.current?.blur();
    else if (!Device.ios) select.current?.focus();
    openCostCenterPopup({
      popupId: POPUP_ID,
      provider,
      buildParams: buildCostCenterListParams,
      includePTO,
      isMultiSelect,
      ...listSelected(value, isCostCenterSubtreeSelection),
      onCCSelect: handleSelection,
      onClose: endBrowsing,
    });
  };

  const choose = (id: string) => {
    if (id === BROWSE && costCenterProvider) return browse(costCenterProvider);
    const isSame = ({ object_id }: CostCenterOption) =>
      isCostCenterSubtreeSelection && !isMultiSelect ? object_id === id : isSameId(object_id, id);
    const option = options.find(isSame);
    const choice = option ? toCostCenter(option) : null;
    if (isMultiSelect || isCostCenterSubtreeSelection) {
      if (choice) setPicked(choice);
    } else if (isIOSDevice()) {
      select.current?.blur();
    }
    return report(choice);
  };

  const entries = useMemo(
    () =>
      costCenterProvider
        ? [{ object_id: BROWSE, label: localize('core.browse') }, ...options]
        : options,
    [costCenterProvider, options],
  );
  const shown = picked ?? value;
  const isIos = isIOSDevice();
  return (
    <SelectUnified
      {...props}
      options={entries}
      labelFieldName="label"
      valueFieldName="object_id"
      value={toText(shown?.id)}
      allowEmpty
      emptyLabel={getEmptyLabel(shown)}
      hideEmpty={isIos && !shown}
      addEmptyOptGroup={isIos}
      inputRef={setSelect}
      onChange={choose}
    />
  );
}
SelectView.displayName = 'CostCenterSelect';

/** The label of the option for no cost center. On iOS, an empty one looks like a gap in the list. */
function getEmptyLabel(value?: CostCenter | null) {
  return isIOSDevice() && value ? CostCenterSelectConstants.EMPTY_LABEL : '';
}

/** Selects a recently used cost center, or one that the user finds by browsing. */
export const CostCenterSelect = Object.assign(SelectView, { getEmptyLabel });

type Options = readonly CostCenterOption[];

/** The options of the select: recently used cost centers, and the selected one. */
function useCostCenterOptions(value?: CostCenter | null, provider?: CostCenterMruProvider | null) {
  const current = toText(value?.id) ? value : null;
  const [recent, setRecent] = useState<Options>([]);
  const [options, setOptions] = useState<Options>(() => (current ? [toOption(current)] : []));
  const [last, setLast] = useState(value);
  if (last !== value) {
    setLast(value);
    if (
      current &&
      !(isSameId(last?.id, current.id) && last?.display_name === current.display_name)
    ) {
      const others = recent.filter(({ object_id }) => !isSameId(object_id, current.id));
      setOptions([toOption(current), ...others]);
    }
  }

  const update = useEvent((list: Options) => {
    const isListed = !current || list.some(({ object_id }) => isSameId(object_id, current.id));
    setRecent(list);
    setOptions(isListed ? list : [toOption(current), ...list]);
  });
  useEffect(() => {
    if (!provider) return undefined;
    let isCurrent = true;
    const take = (list?: Options | null) => {
      if (isCurrent) update(list ?? []);
    };
    provider.onConstCenterMruUpdated(take);
    provider.getMru().then(take, (error) => console.error(error));
    return () => {
      isCurrent = false;
      provider.offConstCenterMruUpdated(take);
    };
  }, [provider, update]);

  return options;
}
