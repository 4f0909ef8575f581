import { type Ref, useMemo } from 'react';
import { selectOnFocus } from '../../../core/dom/selectOnFocus';
import { mergeRefs, useEvent } from '../../../core/react/hooks/commonHooks';
import type { FieldElement } from '../baseInput/BaseInputProps';
import type { Mask } from '../masks/Mask';
import { maskField } from '../masks/maskField';
import type { TypedValue } from './useTypedValue';

/** The ref of an input whose text is controlled by a mask. */
export function useMask(
  mask: Mask,
  typed: Pick<TypedValue, 'type' | 'isTyping'>,
  inputRef?: Ref<FieldElement>,
  otherRef?: Ref<FieldElement>,
) {
  const getNewest = useEvent(() => mask);
  const onComposed = useEvent(typed.type);
  const isTyping = useEvent(() => typed.isTyping);
  return useMemo(() => {
    const attach = (element: FieldElement | null) => {
      // Skips a phone's own date and time inputs, which have neither a text nor a selection.
      if (!(element instanceof HTMLInputElement) || /date|month|time/.test(element.type)) {
        return undefined;
      }
      return maskField(element, getNewest, { onComposed, isTyping });
    };
    return mergeRefs<FieldElement>(attach, selectOnFocus, inputRef, otherRef);
  }, [getNewest, onComposed, isTyping, inputRef, otherRef]);
}
