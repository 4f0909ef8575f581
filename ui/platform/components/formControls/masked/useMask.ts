import { type Ref, useMemo } from 'react';
import { mergeRefs, useEvent } from '../../../core/react/hooks/commonHooks';
import type { FieldElement } from '../baseInput/BaseInputProps';
import type { Mask } from '../masks/Mask';
import { maskField } from '../masks/maskField';

/**
 * The reference of an input that a mask watches over. `onComposed` gets the text that an input method
 * leaves behind.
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
      // The fields that phones bring for dates and times have neither a text nor a selection.
      if (!(element instanceof HTMLInputElement) || /date|month|time/.test(element.type)) {
        return undefined;
      }
      return maskField(element, getNewest, tellNewest);
    };
    return mergeRefs<FieldElement>(attach, inputRef, otherRef);
  }, [getNewest, tellNewest, inputRef, otherRef]);
}
