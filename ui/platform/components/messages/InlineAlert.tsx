/*
 * Renders a short text beside a severity icon, for use inside other content. The three exported
 * variants differ only in their icon class and default title, and pass everything else on to
 * `InlineAlert`. That component adds the modifiers of the background and of the caller.
 */
import { localize } from '@tovu/i18n';
import type { HTMLAttributes, ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import '../icons/glyphStyles';
import './InlineMessages.css';
import './texts';

const validator = new ModifiersValidator({ 'm-small-icon': true });

interface AlertProps {
  children?: ReactNode;
  /** The alert's only possible modifier is "m-small-icon". */
  modifiers?: ModifiersValue;
  /** The accessible name of the alert's icon. */
  title?: string;
  /** Further attributes of the alert's icon. */
  attrs?: HTMLAttributes<HTMLElement>;
}

/** A text with a small icon that shows its severity. */
export function InlineAlert({
  iconClasses,
  modifiers,
  children,
  title,
  attrs,
}: AlertProps & { iconClasses?: string }) {
  const surface = useBackgroundModifiers();
  // `attrs` is spread last, so its values win over the role, label and title set here. A
  // `className` in it replaces both icon classes instead of joining them.
  return (
    <span className={classNames('c-inline-alert', surface, validator.getModifiers(modifiers))}>
      <i
        className={classNames('c-inline-alert__icon', iconClasses)}
        role="img"
        aria-label={title}
        title={title}
        {...attrs}
      />
      <span className="c-inline-alert__description">{children}</span>
    </span>
  );
}

/**
 * The default title is looked up on each render without a title, not once at import. `iconClasses`
 * follows the spread, so a caller can't replace the icon through the props.
 */
export const ErrorInlineAlert = ({ title = localize('core.error'), ...props }: AlertProps) => (
  <InlineAlert {...props} title={title} iconClasses="icon-error-message-filled" />
);

export const InfoInlineAlert = ({ title = localize('core.info'), ...props }: AlertProps) => (
  <InlineAlert {...props} title={title} iconClasses="icon-info-announcement" />
);

export const WarningInlineAlert = ({ title = localize('core.warning'), ...props }: AlertProps) => (
  <InlineAlert {...props} title={title} iconClasses="icon-attention-filled" />
);
