import { memo, type ReactNode, useRef } from 'react';
import type { ModifiersValue } from '../../core/react/classNames';
import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import { InputsGroup, InputsGroupSize } from '../formControls/inputs/InputsGroup';
import { CheckBox } from './CheckBox';
import { FORM_ERROR_CLASS } from './ChoiceInput';

export interface CheckBoxGroupOption {
  /** The checkbox's key in the record that is the value of the whole group. */
  name: string;
  label?: ReactNode;
  isEnabled?: boolean;
  isVisible?: boolean;
  isRequired?: boolean;
  trackingId?: string;
}

type GroupValue = Readonly<Record<string, boolean>>;

export interface CheckBoxGroupProps {
  options: readonly CheckBoxGroupOption[];
  /** Whether each checkbox of the group is selected, by the `name` of its option. */
  groupValue: GroupValue;
  groupName?: string;
  groupLabel?: ReactNode;
  isHorizontalAlignment?: boolean;
  isRequired?: boolean;
  isReadOnly?: boolean;
  isEnabled?: boolean;
  autoFocus?: boolean;
  labelSize?: keyof typeof InputsGroupSize;
  isSectionTitle?: boolean;
  /** The modifiers of each checkbox. */
  modifiers?: ModifiersValue;
  /** Texts that describe the errors. They also mark the group as invalid. */
  errorTexts?: readonly ReactNode[];
  onChange?: (groupValue: GroupValue) => void;
}

function GroupView({
  options,
  groupValue,
  groupName,
  groupLabel,
  isHorizontalAlignment = true,
  isRequired = false,
  isReadOnly = false,
  isEnabled = true,
  autoFocus,
  labelSize = InputsGroupSize.DEFAULT,
  isSectionTitle,
  modifiers,
  errorTexts,
  onChange,
}: CheckBoxGroupProps) {
  const list = useRef<HTMLUListElement>(null);
  useEffectOnce(() => {
    if (!autoFocus) return undefined;
    const timer = setTimeout(() =>
      list.current?.querySelector<HTMLElement>('input:enabled')?.focus(),
    );
    return () => clearTimeout(timer);
  });

  const visible = options.filter(({ isVisible }) => isVisible);
  if (visible.length === 0) return null;
  return (
    <InputsGroup
      groupLabel={groupLabel}
      groupRef={list}
      errors={errorTexts}
      modifiers={{
        'm-required': isRequired,
        'm-row': isHorizontalAlignment,
        'm-has-h5-title': isSectionTitle,
        'm-large-label': labelSize === InputsGroupSize.LARGE,
      }}
    >
      {visible.map((option) => (
        <CheckBox
          key={option.name}
          label={option.label}
          name={groupName}
          required={option.isRequired}
          checked={Boolean(groupValue[option.name])}
          disabled={!option.isEnabled || !isEnabled}
          readOnly={isReadOnly}
          modifiers={modifiers}
          error={Boolean(errorTexts?.length)}
          errorClass={FORM_ERROR_CLASS}
          trackingId={option.trackingId}
          onChange={(checked) => onChange?.({ ...groupValue, [option.name]: checked })}
        />
      ))}
    </InputsGroup>
  );
}
GroupView.displayName = 'CheckBoxGroup';

/** A group of checkboxes, whose value is one record for all of them. */
export const CheckBoxGroup = memo(GroupView);
