/*
 * Joins a combobox and a popup table over one list in memory, so a row can be chosen in either.
 * The rows are reduced to label and value pairs for the combobox, while the popup gets them whole.
 * Both ways of choosing end in `change`, which updates the shown value and tells the owner.
 * `LookupSearchControl` wraps the same component for use in forms.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { type ComboValue, isEmptyComboValue } from '../../comboBoxes/comboBoxUtils';
import { LookupComboBox, type LookupComboBoxProps } from '../../comboBoxes/lookup/LookupComboBox';
import { bindTextToForm } from '../../formControls/control/bindTextToForm';
import { PopupPortal } from '../../popups/PopupPortal';
import { readField } from '../../table/TableColumn';
import { useBrowsing } from '../useBrowsing';
import '../texts';
import { LookupModal, type LookupModalProps } from './LookupModal';

/**
 * Leaves out what the owner doesn't decide: whether a value is selected and what a selection does
 * are set below.
 */
type OfModal = Omit<LookupModalProps, 'isValueSelected' | 'onLookupSelect' | 'close'>;

/**
 * Props that the popup also has take their type from the popup. `options` and `onOpenLookup` are
 * left out because the component supplies them.
 */
export interface LookupSearchProps
  extends OfModal,
    Omit<LookupComboBoxProps, keyof OfModal | 'options' | 'onOpenLookup'> {
  /** The field of a row that contains its name. `primaryFieldValueKey` is the field with its value. */
  primaryFieldLabelKey: string;
  /**
   * Must hold the same values as the field named by `rowKey`: the popup reports the latter, and
   * the combobox looks for it among values read from this field.
   */
  primaryFieldValueKey: string;
}

/** A lookup for a list that its parent component has loaded. New screens use `SingleSelectLookup`. */
export function LookupSearch({
  data,
  columns,
  highlightColumns,
  rowKey,
  sorting,
  title,
  noDataMessage,
  noSearchResultsMessage,
  primaryFieldLabelKey,
  primaryFieldValueKey,
  value: givenValue,
  placeholder = localize('core.search'),
  onChange,
  ...field
}: LookupSearchProps) {
  // Warns once for each mounted lookup, not on each render.
  useEffectOnce(() => {
    console.warn(
      'LookupSearch common component has been deprecated! Please migrate to SingleSelectLookup.',
    );
  });
  // The value is also kept here, so a choice shows in the field even if the owner doesn't pass it
  // back.
  const [value, setValue] = useFollowedValue(givenValue);
  // Rebuilt only if the list or a field name changes. An owner that creates a new array on each
  // render loses this benefit.
  const options = useMemo(
    () =>
      data.map((row) => ({
        label: readField(row, primaryFieldLabelKey),
        value: readField(row, primaryFieldValueKey),
      })),
    [data, primaryFieldLabelKey, primaryFieldValueKey],
  );
  const { open, popup } = useBrowsing('combo-lookup-modal');
  // Also receives the empty text with which the popup clears the choice. The name stays in
  // `field`, so it reaches both the combobox and the owner's handler.
  const change = (newValue: ComboValue) => {
    setValue(newValue);
    onChange?.(newValue, field.name);
  };
  // The props that follow `field` win over it. An owner's own `labelFieldName` or `valueFieldName`
  // thus has no effect, as `options` always uses `label` and `value`.
  return (
    <>
      <LookupComboBox
        {...field}
        options={options}
        value={value}
        placeholder={placeholder}
        // The names of the fields in `options`, which may differ from those in the lookup's rows.
        labelFieldName="label"
        valueFieldName="value"
        onChange={change}
        onOpenLookup={() => open('')}
      />
      <PopupPortal {...popup}>
        <LookupModal
          data={data}
          columns={columns}
          highlightColumns={highlightColumns}
          rowKey={rowKey}
          sorting={sorting}
          title={title}
          noDataMessage={noDataMessage}
          noSearchResultsMessage={noSearchResultsMessage}
          isValueSelected={!isEmptyComboValue(value)}
          onLookupSelect={(key) => change(key as ComboValue)}
        />
      </PopupPortal>
    </>
  );
}
LookupSearch.displayName = 'LookupSearch';

/** A `LookupSearch` that is bound to a form. */
export class LookupSearchControl extends bindTextToForm<ComboValue, LookupSearchProps>(
  'LookupSearchControl',
  LookupSearch,
) {}
