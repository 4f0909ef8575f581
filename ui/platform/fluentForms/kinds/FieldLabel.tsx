import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import type { InputSettings } from '../frame/fieldContract';
import './FieldLabel.css';

interface FieldLabelProps {
  input: Pick<InputSettings<unknown>, 'label' | 'displayLabel' | 'required'>;
  /** The id of the input that a click on the label focuses. */
  htmlFor?: string;
}

/** The label above a control that renders no label itself. */
export function FieldLabel({ input, htmlFor }: FieldLabelProps) {
  const surface = useBackgroundModifiers();
  if (!input.label || !input.displayLabel) return null;
  // Uses a `span` if there is no input that a `label` element could belong to.
  const Tag = (htmlFor ? 'label' : 'span') as 'label';
  return (
    <Tag
      htmlFor={htmlFor}
      className={classNames('label c-fluent-form-field__label', surface, {
        'fld-required': input.required,
      })}
    >
      {input.label}
    </Tag>
  );
}
