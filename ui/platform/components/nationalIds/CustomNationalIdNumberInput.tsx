import { HideableInput } from '../formControls/patterns/HideableInput';
import { CharactersMask } from './CharactersMask';
import { getMasking, getWarnings } from './nationalIdInputs';
import { type NationalIdRowProps, toRowInputProps } from './withNationalIdRowProps';

/** A number of a kind that the company defines. It is masked on blur, whatever its length. */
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
