/*
 * Builds the icons configuration of a text input: at most one button on the right, and a document
 * icon on the left if asked for. A masked input gets the eye button and never the clear button.
 */
import { localize } from '@tovu/i18n';
import { EyeIconButton } from '../../buttons/EyeIconButton';
import { getLabelText } from '../control/getLabelText';
import { ClearIcon } from './ClearIcon';
import {
  CustomIconBuilder,
  ICON_TYPE,
  type IconItem,
  type IconsConfig,
  SimpleIconBuilder,
} from './iconBuilders';
import type { TextInputProps } from './TextInput';

/** The icons that a text input brings itself. */
export function buildTextInputIcons(props: TextInputProps, clear: () => void): IconsConfig {
  const right: IconItem[] = [];
  if (props.isMaskedControl) right.push(buildEyeIcon(props));
  else if (props.isClearable && props.value && !props.isReadOnly) {
    right.push(
      new CustomIconBuilder()
        .setId('clear')
        .setType(ICON_TYPE.BUTTON)
        .setComponent(ClearIcon)
        .setComponentProps({ onClick: clear, isDisabled: props.disabled })
        .build(),
    );
  }
  const document = new SimpleIconBuilder().setId('leftIcon').setIconName('icon-document');
  // An empty `right` gives 0 here, and spreading 0 adds nothing, so a side without icons has no
  // key at all.
  return {
    ...(right.length && { right: { icons: right } }),
    ...(props.leftIcon && { left: { icons: [document.build()] } }),
  };
}

/**
 * The label and `isInsideFormControl` follow the spread, so they win over props of the same name
 * from the caller's eye icon.
 */
function buildEyeIcon({ renderEyeIcon, label }: TextInputProps) {
  return new CustomIconBuilder()
    .setId('eyeIconButton')
    .setType(ICON_TYPE.BUTTON)
    .setComponent(EyeIconButton)
    .setComponentProps({
      ...renderEyeIcon?.().props.children.props,
      ariaLabel: localize('core.icons.showAriaLabel', { name: getLabelText(label) }),
      isInsideFormControl: true,
    })
    .setIsInReadonlyVisible(true)
    .setIsInReadonlyClickable(true)
    .build();
}
