/*
 * Renders a fieldset with an optional legend, a list of the inputs and the group's error messages.
 * A generated id ties the messages to the fieldset as its description. Each child gets a list item
 * of its own, and empty children such as `null` or `false` get none.
 */
import { Children, isValidElement, type ReactNode, type Ref, useId } from 'react';
import { joinClassNames, type ModifiersValue } from '../../../core/react/classNames';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../../core/react/ModifiersValidator';
import { ChoiceErrors } from './ChoiceErrors';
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
  /**
   * Refers to the list inside the fieldset, not to the fieldset itself.
   */
  groupRef?: Ref<HTMLUListElement>;
  modifiers?: ModifiersValue;
  /** Messages about what is wrong with the values of the group's inputs. */
  errors?: readonly ReactNode[];
  children?: ReactNode;
}

/**
 * One shared array, so that a group without errors passes the same object on at each render.
 */
const NONE: readonly ReactNode[] = [];

/** Inputs that answer one question together. */
export function InputsGroup({
  groupLabel,
  groupRef,
  modifiers,
  errors = NONE,
  children,
}: InputsGroupProps) {
  // The fieldset refers to this id only while there are errors, since `ChoiceErrors` creates no
  // element for an empty list.
  const errorsId = useId();
  return (
    <fieldset
      className={joinClassNames(
        'c-inputs-group',
        useBackgroundModifiers(),
        validator.getModifiers(modifiers),
      )}
      aria-describedby={errors.length ? errorsId : undefined}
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
      <ChoiceErrors id={errorsId} errors={errors} />
    </fieldset>
  );
}
InputsGroup.displayName = 'InputsGroup';
