import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { Button } from '../buttons/Button';
import type { ButtonAttributes } from '../buttons/ButtonProps';
import './Pill.css';
import './texts';

const validator = new ModifiersValidator({ 'm-medium': true, 'm-blue': true }, true);

/** Attributes that aren't named here go to the button. */
interface PillProps extends Omit<ButtonAttributes, 'value' | 'onClick'> {
  value?: ReactNode;
  /** Whether a click selects and deselects the pill. */
  isSelectable?: boolean;
  isSelected?: boolean;
  /** Whether the pill can't be clicked. Ignored if the pill has a close button. */
  isDisabled?: boolean;
  /** Whether the pill is only text, which can't be clicked. */
  isPlainText?: boolean;
  onClick?: () => void;
  /** Called by the close button, which is only rendered with this callback. */
  onClose?: () => void;
  modifiers?: ModifiersValue;
}

/** A short text on a background of its own. By default, a click selects it. */
export function Pill({
  value,
  isSelectable = true,
  isSelected: given = false,
  isDisabled,
  isPlainText = false,
  onClick,
  onClose,
  modifiers,
  ...others
}: PillProps) {
  const [isSelected, setIsSelected] = useFollowedValue(given);
  const isButton = !isPlainText && (onClick || !onClose);
  return (
    <div
      className={joinClassNames('c-pill', validator.getModifiers(modifiers), {
        'm-selected': isSelected,
        'm-has-close': onClose,
      })}
    >
      {isButton ? (
        <button
          {...others}
          type="button"
          className="c-pill__button"
          aria-pressed={isSelectable ? isSelected : undefined}
          disabled={isDisabled && !onClose}
          onClick={() => {
            if (isSelectable) setIsSelected(!isSelected);
            onClick?.();
          }}
        >
          {value}
        </button>
      ) : (
        <span className="c-pill__text">{value}</span>
      )}
      {onClose && (
        <Button
          noPresetStyles
          buttonClasses="c-pill__close-button"
          iconClasses="c-pill__close-button-icon icon-reject"
          title={localize('core.deleteNamed', [value])}
          ariaLabel={localize('core.deleteNamed', [value])}
          onClick={onClose}
        />
      )}
    </div>
  );
}
