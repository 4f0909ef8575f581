import { HideableInput } from '../formControls/patterns/HideableInput';
import { CharactersMask } from './CharactersMask';
import { getMasking, getWarnings } from './nationalIdInputs';
import { type NationalIdRowProps, toRowInputProps } from './withNationalIdRowProps';

/** An input for a company's own kind of identity number. `isMaskedControl` masks it on blur. */
export function CustomNationalIdNumberInput(props: NationalIdRowProps) {
  const mask = new CharactersMask(props.config.format);
  return (
    <HideableInput
      {...props}
      {...toRowInputProps(props)}
      {...getWarnings(props)}
      textMask={mask}
      placeholder={mask.placeholder}
      masking={{ ...getMasking(props), isMaskingEnabledOnBlur: true }}
    />
  );
}
CustomNationalIdNumberInput.displayName = 'CustomNationalIdNumberInput';
