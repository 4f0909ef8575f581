import { TextInput } from '../../formControls/inputs/TextInput';
import type { ConditionEditorProps } from '../conditions/ConditionDescriptor';
import type { TextLeaf } from '../conditions/leafTypes';
import { Place } from './controls';
import { isWrong, withFields } from './LeafContext';

/** The editor of conditions whose value is a short text. */
export const TextFieldCondition = (props: ConditionEditorProps & TextLeaf) => (
  <Place>
    <TextInput
      name="value"
      ariaLabel={props.type_name}
      maxlength={20}
      value={props.value}
      error={isWrong(props)}
      onChange={(value) => props.onChange((leaf) => withFields(leaf, { value }))}
    />
  </Place>
);
