import { Children, isValidElement, type ReactNode, type Ref } from 'react';
import { joinClassNames, type ModifiersValue } from '../../../core/react/classNames';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../../core/react/ModifiersValidator';
import './InputsGroup.css';

/** How large the label of a group of choices is. */
export const InputsGroupSize = { DEFAULT: 'DEFAULT', LARGE: 'LARGE' } as const;

const validator = new ModifiersValidator({
  'm-required': true,
  'm-row': true,
  'm-no-wrap': true,
  'm-has-h5-title': true,
  'm-large-label': true,
});

interface InputsGroupProps {
  groupLabel?: ReactNode;
  groupRef?: Ref<HTMLUListElement>;
  modifiers?: ModifiersValue;
  children?: ReactNode;
}

/** Inputs that answer one question together. */
export const InputsGroup = ({ groupLabel, groupRef, modifiers, children }: InputsGroupProps) => (
  <fieldset
    className={joinClassNames(
      'c-inputs-group',
      useBackgroundModifiers(),
      validator.getModifiers(modifiers),
    )}
  >
    {groupLabel && (
      <legend className="c-inputs-group__legend">
        <span className="c-inputs-group__label">{groupLabel}</span>
      </legend>
    )}
    <ul className="c-inputs-group__list" ref={groupRef}>
      {Children.toArray(children).map((child, index) => (
        <li key={isValidElement(child) ? child.key : index} className="c-inputs-group__item">
          {child}
        </li>
      ))}
    </ul>
  </fieldset>
);
InputsGroup.displayName = 'InputsGroup';
