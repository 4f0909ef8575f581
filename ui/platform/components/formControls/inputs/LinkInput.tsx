import { localize } from '@tovu/i18n';
import { type ChangeEvent, type MouseEvent, memo } from 'react';
import { SystemBrowser } from '../../../core/navigation/SystemBrowser';
import { BaseInput } from '../baseInput/BaseInput';
import { BASES } from '../baseInput/baseInputConstants';
import { CustomIconBuilder, ICON_TYPE, mergeIconsConfig } from '../baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { callOnChange, DEFAULT_INPUT_ATTRIBUTES } from '../control/inputUtils';
import { emailPort } from './emailPort';
import { LinkInputIcon } from './LinkInputIcon';
import { getLinkAddress, type LinkType } from './linkAddress';
import '../texts';

export interface LinkInputProps extends InputProps<string> {
  /** The address as it was last stored: the one that the icon opens. */
  savedValue?: string | null;
  inputType?: LinkType;
  isActionEnabled?: boolean;
  maxlength?: number;
  placeholderReadOnly?: string;
}

function DrawnLinkInput(props: LinkInputProps) {
  const { value = '', name = '', inputType = 'LINK', maxlength, placeholderReadOnly = '' } = props;
  return (
    <BaseInput
      {...toFieldProps({ ...props, errors: props.isErrorIconShown ? props.errors : null })}
      componentName="LinkInput"
      base={inputType === 'EMAIL' ? BASES.INPUT_EMAIL : BASES.INPUT_TEXT}
      name={name}
      value={props.isReadOnly && !value ? placeholderReadOnly : value}
      inputAttrs={{ ...DEFAULT_INPUT_ATTRIBUTES, ...(maxlength && { maxLength: maxlength }) }}
      iconsConfig={mergeIconsConfig({
        customConfig: props.customIconsConfig,
        componentConfig: { right: { icons: [buildOpenIcon(props)] } },
      })}
      onSetInputRef={props.inputRef}
      onChange={({ target }: ChangeEvent<HTMLInputElement>) =>
        callOnChange(target.value, { onChange: props.onChange, name })
      }
    />
  );
}
DrawnLinkInput.displayName = 'LinkInput';

/** A web or e-mail address, with an icon that opens the saved one. */
export const LinkInput = memo(DrawnLinkInput);

function buildOpenIcon({
  value,
  savedValue = '',
  inputType = 'LINK',
  isActionEnabled = true,
  disabled,
}: LinkInputProps) {
  const isLink = inputType === 'LINK';
  const address = getLinkAddress(savedValue, inputType);
  const isIconClickable = Boolean(value) && !disabled && isActionEnabled;
  const open = (event: MouseEvent) => {
    if (isLink || !address) event.preventDefault();
    if (!address) return;
    if (isLink) SystemBrowser.open(address);
    else emailPort.open(address, event);
  };
  return new CustomIconBuilder()
    .setId('linkInputIcon')
    .setType(isIconClickable ? ICON_TYPE.BUTTON : ICON_TYPE.CUSTOM_ICON)
    .setComponent(LinkInputIcon)
    .setIsInReadonlyVisible(isIconClickable)
    .setIsInReadonlyClickable(true)
    .setComponentProps({
      inputType,
      title: localize(isLink ? 'core.openInBrowser' : 'core.openInEmail'),
      iconName: isLink ? 'icon-external-link' : 'icon-email',
      href: address,
      isIconClickable,
      onClick: open,
    })
    .build();
}
