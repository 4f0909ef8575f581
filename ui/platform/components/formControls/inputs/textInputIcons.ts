import { localize } from '@tovu/i18n';
import type { ReactElement } from 'react';
import { buildEyeIcon } from '../baseInput/buildEyeIcon';
import { buildClearIcon } from '../baseInput/ClearIcon';
import { type IconItem, type IconsConfig, SimpleIconBuilder } from '../baseInput/iconBuilders';
import type { InputProps } from '../baseInput/inputProps';
import { getLabelText } from '../control/getLabelText';
import '../texts';

export interface TextInputIconProps {
  /** Offers to empty the field while it holds text. */
  isClearable?: boolean;
  /** A document before the text. */
  leftIcon?: boolean;
  /** The owner shows the value masked; `renderEyeIcon` gives an element around its eye button. */
  isMaskedControl?: boolean;
  renderEyeIcon?: () => ReactElement<{ children: ReactElement<object> }>;
}
type OwnerProps = TextInputIconProps & InputProps<string>;

/** The icons that a text input brings itself. */
export function buildTextInputIcons(props: OwnerProps, clear: () => void): IconsConfig {
  const right: IconItem[] = [];
  if (props.isMaskedControl) {
    const ariaLabel = localize('core.icons.showAriaLabel', { name: getLabelText(props.label) });
    right.push(buildEyeIcon({ ...props.renderEyeIcon?.().props.children.props, ariaLabel }));
  } else if (props.isClearable && props.value && !props.isReadOnly) {
    right.push(buildClearIcon({ onClick: clear, isDisabled: props.disabled }));
  }
  const document = new SimpleIconBuilder().setId('leftIcon').setIconName('icon-document');
  return {
    ...(right.length && { right: { icons: right } }),
    ...(props.leftIcon && { left: { icons: [document.build()] } }),
  };
}
