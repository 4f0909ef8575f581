import type { Ref } from 'react';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import { MaskedInput } from '../formControls/masked/MaskedInput';
import { useTypedValue } from '../formControls/masked/useTypedValue';
import type { Mask } from '../formControls/masks/Mask';

/** The digit in one of a code's boxes. An empty text or `undefined` stands for an empty box. */
export type CodeDigit = number | string | undefined;

/** Accepts a single digit, which replaces the previous one. */
const DIGIT: Mask = {
  edit({ inserted }) {
    if (!inserted) return { text: '', caret: 0 };
    return /^\d$/.test(inserted) ? { text: inserted, caret: 1 } : null;
  },
  complete: (text) => text,
  fraction: 0,
  negative: false,
  range: { min: 0, max: 9 },
};

interface SingleCharInputProps {
  id: string;
  name: string;
  value?: CodeDigit;
  isRequired?: boolean;
  isInvalid?: boolean;
  ariaLabel: string;
  inputRef?: Ref<FieldElement>;
  onChange: (digit: CodeDigit) => void;
}

/** A box for one digit of a code. */
export function SingleCharInputComp({
  value,
  isInvalid,
  onChange,
  ...props
}: SingleCharInputProps) {
  const typed = useTypedValue<CodeDigit>({
    value: value ?? '',
    write: String,
    read: (text) => text && Number(text),
    report: onChange,
  });
  return (
    <MaskedInput
      {...props}
      componentName="SingleCharInputComp"
      typed={typed}
      mask={DIGIT}
      hasKeypad
      inputAttrs={{ maxLength: 1 }}
      modifiers="m-numeric"
      customProps={{ textAlign: 'center' }}
      errorsConfig={{ errorsComponent: { isVisible: isInvalid, errors: [] } }}
    />
  );
}
SingleCharInputComp.displayName = 'SingleCharInputComp';
