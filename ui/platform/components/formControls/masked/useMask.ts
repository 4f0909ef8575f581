import { type Ref, useMemo } from 'react';
import { mergeRefs, useEvent } from '../../../core/react/hooks/commonHooks';
import type { FieldElement } from '../baseInput/BaseInputProps';
import type { Mask } from '../masks/Mask';
import { maskField } from '../masks/maskField';

/**
 * The ref of an input whose text is controlled by a mask. `onComposed` is called with the text that an input
 * method leaves in the field.
 */
export function useMask(
  mask: Mask,
  onComposed: (text: string) => void,
  inputRef?: Ref<FieldElement>,
  otherRef?: Ref<FieldElement>,
) {
  const getNewest = useEvent(() => mask);
  const tellNewest = useEvent(onComposed);
  return useMemo(() => {
    const attach = (element: FieldElement | null) => {
      // Skips a phone's own date and time inputs, which have neither a text nor a selection.
      if (!(element instanceof HTMLInputElement) || /date|month|time/.test(element.type)) {
        return undefined;
      }
      return maskField(element, getNewest, tellNewest);
    };
    return mergeRefs<FieldElement>(attach, inputRef, otherRef);
  }, [getNewest, tellNewest, inputRef, otherRef]);
}
