/*
 * Makes focusing a field bring its label into view. The ref handler keeps the element for later
 * and passes it on to the caller's ref. The focus handler runs the caller's own first, then looks
 * up the label of the kept element.
 */
import { type FocusEvent, type Ref, useRef } from 'react';
import { scrollIntoViewAnimated } from '../../../core/dom/Scroll';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { wrapper } from '../../../core/react/wrapper';
import { Device } from '../../../core/shell/Device';
import { passElement } from '../control/inputUtils';
import type { FieldElement } from './BaseInputTag';

interface ScrolledFieldProps {
  onFocus?: (event: FocusEvent<FieldElement>) => void;
  inputRef?: Ref<FieldElement>;
}

/** On phones: keeps a field's label in view when the keyboard takes half of the screen. */
export const scrollAfterFocus = wrapper('scrollAfterFocus', (props: ScrolledFieldProps) => {
  const input = useRef<FieldElement>(null);
  return {
    inputRef: useEvent((element: FieldElement | null) => {
      input.current = element;
      passElement(props.inputRef, element);
    }),
    onFocus: useEvent((event: FocusEvent<FieldElement>) => {
      props.onFocus?.(event);
      // iOS does it by itself.
      if (!Device.ios) scrollIntoViewAnimated(findLabel(input.current));
    }),
  };
});

/**
 * A label around the input wins over one that points to it by id; without either the result is
 * undefined.
 */
function findLabel(input: FieldElement | null) {
  return input?.closest('label') ?? input?.labels?.[0];
}
