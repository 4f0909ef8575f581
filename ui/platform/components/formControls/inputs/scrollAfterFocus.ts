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

/** Keeps a field's label visible on phones, where the keyboard covers half of the screen. */
export const scrollAfterFocus = wrapper('scrollAfterFocus', (props: ScrolledFieldProps) => {
  const [input, inputRef] = useSharedRef(props.inputRef);
  return {
    inputRef,
    onFocus: useEvent((event: FocusEvent<FieldElement>) => {
      props.onFocus?.(event);
      // iOS scrolls to the field by itself.
      if (!Device.mobile || Device.ios) return;
      const label = findLabel(input.current);
      if (!isAboveKeyboard(label)) scrollIntoViewAnimated(label);
    }),
  };
});

/** Whether a label is visible, and too high on the screen for the keyboard to cover its field. */
function isAboveKeyboard(label?: Element) {
  if (!label) return true;
  const { left, top, bottom } = label.getBoundingClientRect();
  const isSeen = label.contains(document.elementFromPoint(left + 1, top + 1));
  return isSeen && bottom < window.innerHeight / 3;
}

function findLabel(input: FieldElement | null) {
  return input?.closest('label') ?? input?.labels?.[0];
}
