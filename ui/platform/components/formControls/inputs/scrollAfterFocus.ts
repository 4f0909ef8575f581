import type { FocusEvent, Ref } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { wrapper } from '../../../core/react/wrapper';
import { scrollIntoViewAnimated } from '../../../core/scrolling/Scroll';
import { Device } from '../../../core/shell/Device';
import type { FieldElement } from '../baseInput/BaseInputProps';

interface ScrolledFieldProps {
  onFocus?: (event: FocusEvent<FieldElement>) => void;
  inputRef?: Ref<FieldElement>;
}

/** On phones: keeps a field's label in view when the keyboard takes half of the screen. */
export const scrollAfterFocus = wrapper('scrollAfterFocus', (props: ScrolledFieldProps) => {
  const [input, inputRef] = useSharedRef(props.inputRef);
  return {
    inputRef,
    onFocus: useEvent((event: FocusEvent<FieldElement>) => {
      props.onFocus?.(event);
      // iOS does it by itself.
      if (!Device.mobile || Device.ios) return;
      const label = findLabel(input.current);
      if (!isAboveKeyboard(label)) scrollIntoViewAnimated(label);
    }),
  };
});

/** Whether a field can stay where it is: in view, and too high for the keyboard to cover it. */
function isAboveKeyboard(label?: Element) {
  if (!label) return true;
  const { left, top, bottom } = label.getBoundingClientRect();
  const isSeen = label.contains(document.elementFromPoint(left + 1, top + 1));
  return isSeen && bottom < window.innerHeight / 3;
}

function findLabel(input: FieldElement | null) {
  return input?.closest('label') ?? input?.labels?.[0];
}
