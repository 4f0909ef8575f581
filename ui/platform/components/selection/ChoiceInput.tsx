import type { ChangeEventHandler, InputHTMLAttributes, MouseEvent, ReactNode, Ref } from 'react';
import { joinClassNames } from '../../core/react/classNames';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { useIsCompact } from '../density/useDensity';
import { Icon } from '../icons/Icon';
import './ChoiceInput.css';

/** The class that marks checkboxes and radio buttons with errors in a form. */
export const FORM_ERROR_CLASS = 'm-error';

type OwnAttributes = 'type' | 'value' | 'onChange' | 'onFocus' | 'onClick' | 'readOnly';

/** Attributes that aren't named here go to the input element. */
export interface ChoiceInputProps
  extends Omit<InputHTMLAttributes<HTMLInputElement>, OwnAttributes> {
  type: 'checkbox' | 'radio';
  label?: ReactNode;
  value?: unknown;
  /** Whether the checkbox or radio button can be focused and read, but not changed. */
  readOnly?: boolean;
  error?: boolean;
  /** The class that the checkbox or radio button gets if there is an error. */
  errorClass?: string;
  modifiers?: readonly string[];
  /** Additional classes of the element around the checkbox or radio button. */
  classes?: string;
  ariaLabel?: string;
  labelledBy?: string;
  /** An icon before the label of the checkbox or radio button. */
  extraIconName?: string;
  trackingId?: string;
  /** Whether the checkbox or radio button already stands in a `<label>`, so that it needs none around it. */
  isInLabel?: boolean;
  inputRef?: Ref<HTMLInputElement>;
  onClick?: (event: MouseEvent<HTMLInputElement>) => void;
  onFocus?: InputHTMLAttributes<HTMLInputElement>['onFocus'];
  onChange?: ChangeEventHandler<HTMLInputElement>;
}

const ignore = () => {};

/** Renders a checkbox or a radio button with its label. */
export function ChoiceInput({
  type,
  label,
  value,
  required,
  readOnly,
  error,
  errorClass = 'err',
  modifiers = [],
  classes,
  className,
  ariaLabel,
  labelledBy,
  extraIconName,
  trackingId,
  isInLabel,
  inputRef,
  onClick,
  onChange = ignore,
  ...others
}: ChoiceInputProps) {
  const isCheckBox = type === 'checkbox';
  // Both elements take the same props, so TypeScript can treat them as one.
  const Root = (isInLabel ? 'span' : 'label') as 'label';
  const names = [
    ...new Set([
      isCheckBox ? 'c-base-checkbox' : 'c-base-radio',
      'c-choice',
      ...useBackgroundModifiers(),
      ...useVisualRefreshModifier(),
      ...modifiers,
    ]),
  ];
  const isCompact = useIsCompact();
  const handleClick = (event: MouseEvent<HTMLInputElement>) => {
    // Browsers have no read-only checkboxes, but they undo a change if its click event is cancelled.
    if (readOnly) event.preventDefault();
    else onClick?.(event);
  };

  return (
    <Root
      className={joinClassNames(names, classes, className, {
        'm-compact-size': isCompact,
        'm-disabled': others.disabled,
        'm-read-only': readOnly,
        [errorClass]: error,
      })}
      data-tracking-id={trackingId}
    >
      <input
        aria-label={ariaLabel || undefined}
        aria-labelledby={labelledBy || undefined}
        {...others}
        ref={inputRef}
        className="c-choice__input"
        type={type}
        value={toAttribute(value)}
        // Only for checkboxes, since it is the group of radio buttons that is required or invalid.
        {...(isCheckBox && {
          'aria-required': required || undefined,
          'aria-invalid': error || undefined,
          'aria-readonly': readOnly || undefined,
        })}
        onClick={handleClick}
        onChange={readOnly ? ignore : onChange}
      />
      {extraIconName && <Icon icon={extraIconName} />}
      {(label || required) && (
        <span className={required ? 'c-choice__label m-required' : 'c-choice__label'}>{label}</span>
      )}
    </Root>
  );
}
ChoiceInput.displayName = 'ChoiceInput';

/** The `value` attribute can only hold text. `onChange` handlers use the original value instead. */
function toAttribute(value: unknown) {
  const isPlain = ['string', 'number', 'boolean'].includes(typeof value);
  return isPlain ? String(value) : undefined;
}
