import { localize } from '@tovu/i18n';
import {
  type ClipboardEvent,
  type Ref,
  type SyntheticEvent,
  useEffect,
  useId,
  useRef,
} from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import type { FieldErrorsMap } from '../formControls/control/fieldErrors';
import { List } from '../layout/List';
import { type CodeDigit, SingleCharInputComp } from './SingleCharInputComp';
import './SingleCharInputsGroup.css';
import './texts';

export interface SingleCharInputsGroupProps {
  value: readonly CodeDigit[];
  charInputsNumber: number;
  isRequired?: boolean;
  isDisplayErrors?: boolean;
  /** The errors of the boxes for digits, by the index of the box. */
  errors?: FieldErrorsMap | null;
  /** A ref to the box for the first digit. */
  inputRef?: Ref<FieldElement>;
  /** Called with the digit of a box. If a whole code is pasted, the digits of the next boxes follow. */
  onChange: (index: number, ...digits: CodeDigit[]) => void;
}

/**
 * A row of boxes that behaves like a single field: after a digit, the focus moves to the next box, and after
 * a deletion to the previous one.
 */
export function SingleCharInputsGroupView({
  value,
  charInputsNumber,
  isRequired,
  isDisplayErrors,
  errors,
  inputRef,
  onChange,
}: SingleCharInputsGroupProps) {
  const id = useId();
  const group = useRef<HTMLDivElement>(null);
  const listBoxes = () => [...(group.current?.querySelectorAll('input') ?? [])];
  const indexes = [...Array(charInputsNumber).keys()];
  const firstEmpty = indexes.find((index) => !isFilled(value[index]));

  /**
   * Whether the caret is behind a box's digit after a deletion. The next digit then goes into the next box
   * instead of replacing this one.
   */
  const isBehindDigit = useRef(false);
  const standAtDigit = ({ currentTarget, target }: SyntheticEvent) => {
    // Ignores clicks on the keys of the on-screen keypad, which arrive here, too.
    if (currentTarget.contains(target as Node)) isBehindDigit.current = false;
  };
  const goTo = (index: number, isBack = false) => {
    const box = listBoxes()[Math.min(Math.max(index, 0), charInputsNumber - 1)];
    box?.focus();
    // On phones, the click moves the keypad to the box.
    box?.click();
    if (!isBack) box?.select();
    isBehindDigit.current = isBack;
  };
  const put = (index: number, ...digits: CodeDigit[]) => {
    const isDeletion = !isFilled(digits[0]);
    onChange(index, ...digits);
    // Moves to the next box later, since the current one may still set its caret.
    queueMicrotask(() => goTo(isDeletion ? index - 1 : index + digits.length, isDeletion));
  };

  const handleInput = useEvent((event: InputEvent) => {
    const { data, inputType, cancelable, target } = event;
    const box = target as HTMLInputElement;
    const index = listBoxes().indexOf(box);
    const isDeletion = inputType.startsWith('delete');
    // Leaves text from an input method, which can't be cancelled, to the box itself.
    if (!cancelable || !(isDeletion || /^\d$/.test(data ?? ''))) return;
    event.preventDefault();
    event.stopPropagation();
    if (isDeletion) put(Math.max(0, box.value ? index : index - 1), '');
    else if (!isBehindDigit.current || !box.value) put(index, Number(data));
    else if (index + 1 < charInputsNumber) put(index + 1, Number(data));
  });
  useEffect(() => {
    const element = group.current;
    element?.addEventListener('beforeinput', handleInput, { capture: true });
    return () => element?.removeEventListener('beforeinput', handleInput, { capture: true });
  }, [handleInput]);

  const paste = (event: ClipboardEvent) => {
    event.preventDefault();
    const digits = event.clipboardData.getData('text').match(/\d/g) ?? [];
    const isWhole = digits.length >= charInputsNumber;
    const index = isWhole ? 0 : listBoxes().indexOf(event.target as HTMLInputElement);
    const fitting = digits.slice(0, charInputsNumber - index).map(Number);
    if (fitting.length) put(index, ...fitting);
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: handles the events of the inputs in it.
    <div
      ref={group}
      className={classNames('c-code-input', {
        'm-required': isRequired,
        'm-error': isDisplayErrors,
      })}
      onFocus={standAtDigit}
      onPointerDown={standAtDigit}
      onPaste={paste}
    >
      <label
        className="c-code-input__label"
        htmlFor={firstEmpty === undefined ? undefined : `${id}-${firstEmpty}`}
      >
        {localize('core.enterSecurityCode')}
      </label>
      <List listClass="c-code-input__fields">
        {indexes.map((index) => (
          <SingleCharInputComp
            key={index}
            id={`${id}-${index}`}
            name={String(index)}
            value={value[index]}
            isRequired={isRequired}
            isInvalid={Boolean(errors?.[index]?.errorCodes.length)}
            ariaLabel={`${localize('core.enterSecurityCode')}, ${localize('core.digitNumber', { CODE_DIGIT_NUMBER: index + 1 })}`}
            inputRef={index === 0 ? inputRef : undefined}
            onChange={(digit) => put(index, digit)}
          />
        ))}
      </List>
    </div>
  );
}
SingleCharInputsGroupView.displayName = 'SingleCharInputsGroupView';

export const isFilled = (digit: CodeDigit) => digit !== undefined && digit !== '';
