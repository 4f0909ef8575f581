/*
 * Wraps the icon button with a clip icon, a counter and a label for screen readers that fits the
 * counter. A counter above 0 also marks the button as unread.
 */
import { localize } from '@tovu/i18n';
import type { ButtonAttributes } from '../buttons/ButtonProps';
import { StateIconButton } from './StateIconButton';
import './texts';

interface AttachmentsButtonProps
  extends Pick<
    Parameters<typeof StateIconButton>[0],
    'counter' | 'onClick' | 'modifiers' | 'title' | 'trackingId'
  > {
  disabled?: boolean;
  attrs?: ButtonAttributes;
  /**
   * By default, the label includes the number if there are documents, and is a general one for 0.
   */
  ariaLabel?: string;
}

/** Opens the documents that are attached to a record, and shows their number. */
export function AttachmentsButton({
  counter = 0,
  disabled = false,
  attrs,
  ariaLabel = counter > 0
    ? localize('core.countSupportingDocuments', { count: counter })
    : localize('core.supportingDocuments'),
  ...props
}: AttachmentsButtonProps) {
  const ownAttrs = { 'data-counter': counter, 'aria-label': ariaLabel };
  // `attrs` comes last, so a caller can replace the label and the data attribute.
  return (
    <StateIconButton
      {...props}
      iconName="icon-clip"
      counter={counter}
      unread={counter > 0}
      isDisabled={disabled}
      attrs={{ ...ownAttrs, ...attrs }}
    />
  );
}
