import type { ReactNode } from 'react';
import { Device } from '../../core/shell/Device';
import { getConditionalMaskedValue } from '../../core/text/stringUtils';
import type { InputProps } from '../formControls/baseInput/inputProps';
import { HideableInput } from '../formControls/patterns/HideableInput';
import { CharactersMask } from './CharactersMask';

interface DocumentIdProps extends Omit<InputProps<string>, 'onChange'> {
  maxLength?: number;
  /** Whether a button with an eye can show the document's masked number. Phones have no such button. */
  isCanMask?: boolean;
  onChange?: (value: string, name?: string, label?: ReactNode) => void;
}

/** A field for a document's number, such as a passport's. Without focus, all but the end is masked. */
export const DocumentId = ({
  maxLength = 256,
  isCanMask = false,
  onChange,
  ...props
}: DocumentIdProps) => (
  <HideableInput
    {...props}
    textMask={new CharactersMask({ max_length: maxLength })}
    masking={{
      enabled: true,
      canMask: isCanMask,
      canUnmaskDisabled: true,
      isMaskingEnabledOnBlur: true,
      isEyeHidden: Device.mobile,
    }}
    hide={getConditionalMaskedValue}
    onChange={(value, name) => onChange?.(value, name, props.label)}
  />
);
DocumentId.displayName = 'DocumentId';
