/*
 * Renders an input for a web or email address, with an icon on its right that opens the saved
 * address, not the text being typed. The view keeps no state: it shows `value`, reports edits
 * through `callOnChange`, and relies on the parent to pass the new text back. On each render
 * `buildOpenIcon` derives the address from `savedValue` and passes it, with a click handler, to
 * `LinkInputIcon`.
 */
import { localize } from '@tovu/i18n';
import { type ChangeEvent, type MouseEvent, memo } from 'react';
import { EmailOpener } from '../../../core/device/EmailOpener';
import { SystemBrowser } from '../../../core/navigation/SystemBrowser';
import { Icon } from '../../icons/Icon';
import { IconLink } from '../../links/IconLink';
import type { LinkClick } from '../../links/SimpleLink';
import { BaseInput } from '../baseInput/BaseInput';
import { BASES } from '../baseInput/baseInputConstants';
import { CustomIconBuilder, ICON_TYPE, mergeIconsConfig } from '../baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { callOnChange, DEFAULT_INPUT_ATTRIBUTES } from '../control/inputUtils';
import { getLinkAddress, type LinkType } from './linkAddress';
import '../texts';

export interface LinkInputProps extends InputProps<string> {
  /** The address as it was last stored: the one that the icon opens. */
  savedValue?: string | null;
  inputType?: LinkType;
  isActionEnabled?: boolean;
  /**
   * Zero sets no limit, just like a missing value, since a falsy number adds no `maxLength`
   * attribute.
   */
  maxlength?: number;
  /**
   * Takes the place of an empty value in a read-only field, as the input's text and not as its
   * placeholder attribute. The icon still goes by the empty `value`, so it stays unclickable.
   */
  placeholderReadOnly?: string;
}

function LinkInputView(props: LinkInputProps) {
  const { name = '', inputType = 'LINK', maxlength, placeholderReadOnly = '' } = props;
  const value = props.value ?? '';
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
LinkInputView.displayName = 'LinkInput';

/** A web or email address, with an icon that opens the saved one. */
export const LinkInput = memo(LinkInputView);

function buildOpenIcon({
  value,
  savedValue,
  inputType = 'LINK',
  isActionEnabled = true,
  disabled,
}: LinkInputProps) {
  const isLink = inputType === 'LINK';
  const address = getLinkAddress(savedValue ?? '', inputType);
  // Depends on the current `value`, while the address comes from `savedValue`. A field with typed
  // text but nothing saved therefore has a clickable icon without an address, which `open` has to
  // handle.
  const isIconClickable = Boolean(value) && !disabled && isActionEnabled;
  const open = (event: MouseEvent) => {
    // `SystemBrowser` opens web addresses, so the link's own navigation must not happen as well.
    // For email addresses the event reaches `EmailOpener` with its default action still possible.
    if (isLink || !address) event.preventDefault();
    if (!address) return;
    if (isLink) SystemBrowser.open(address);
    else EmailOpener.open(address, event);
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

interface LinkInputIconProps {
  inputType?: LinkType;
  title: string;
  href?: string;
  iconName: string;
  isIconClickable?: boolean;
  onClick?: LinkClick;
}

/** A link to the saved address. Without an address, the icon only shows what the field is for. */
const LinkInputIcon = ({
  inputType,
  title,
  href,
  iconName,
  isIconClickable = true,
  onClick,
}: LinkInputIconProps) =>
  isIconClickable ? (
    <IconLink
      href={href}
      title={title}
      ariaLabel={title}
      modifiers="m-box"
      iconClasses={iconName}
      linkAttrs={inputType === 'LINK' ? { target: '_blank', rel: 'noreferrer' } : undefined}
      onClick={onClick}
    />
  ) : (
    <span className="c-link-input-icon" title={title}>
      <Icon icon={iconName} />
    </span>
  );
LinkInputIcon.displayName = 'LinkInputIcon';
