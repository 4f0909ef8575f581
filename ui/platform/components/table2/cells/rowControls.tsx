import { useContext } from 'react';
import { CheckBox } from '../../selection/CheckBox';
import { RadioButton } from '../../selection/RadioButton';
import { Toggle2 } from '../../selection/Toggle2';
import { RowContext } from '../baseTable/RowContext';
import type { ItemRef } from '../features/itemRefs';

interface RowControlProps {
  isOn: boolean;
  isDisabled: boolean;
  /** The records that the row's control selects or disables: one, those of a group, or all. */
  refs: readonly ItemRef[];
  onChange: (isOn: boolean, refs: readonly ItemRef[]) => void;
  /** By default, the control is named after its row. */
  label?: string;
}

const useName = (label?: string) => {
  const { nameId } = useContext(RowContext);
  return label ? { 'aria-label': label } : { 'aria-labelledby': nameId };
};

export const RowCheckBox = ({
  isOn,
  isPartial,
  isDisabled,
  refs,
  onChange,
  label,
}: RowControlProps & { isPartial?: boolean }) => (
  <CheckBox
    modifiers="m-box"
    {...useName(label)}
    checked={isOn}
    disabled={isDisabled}
    inputRef={
      isPartial === undefined
        ? undefined
        : (input) => {
            if (input) input.indeterminate = isPartial;
          }
    }
    onChange={(isTicked) => onChange(isTicked, refs)}
  />
);

/** Selects a single row. In a shared radio group, the arrow keys would select each row that they reach. */
export function RowRadioButton({ isOn, isDisabled, refs, onChange, label }: RowControlProps) {
  const { nameId, isTabStop, onFocus } = useContext(RowContext);
  return (
    <RadioButton
      modifiers="m-box"
      {...useName(label)}
      name={nameId}
      data-row-stop=""
      tabIndex={isTabStop ? 0 : -1}
      checked={isOn}
      disabled={isDisabled}
      onFocus={onFocus}
      onChange={() => onChange(true, refs)}
      // A second click clears the selection, which radio buttons don't do by themselves.
      onClick={() => isOn && onChange(false, refs)}
      onKeyUp={(event) => {
        if (!isOn || event.key !== ' ') return;
        event.preventDefault();
        onChange(false, refs);
      }}
    />
  );
}

export const RowToggle = ({ isOn, isDisabled, refs, onChange, label }: RowControlProps) => (
  <Toggle2
    size="small"
    title={label}
    aria-labelledby={useName(label)['aria-labelledby']}
    checked={isOn}
    disabled={isDisabled}
    onChange={(isSwitchedOn) => onChange(isSwitchedOn, refs)}
  />
);
