import { type ChangeEvent, type ReactNode, useId } from 'react';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { Icon } from '../icons/Icon';
import { ChoiceInput } from '../selection/ChoiceInput';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import './SelectableCard.css';

/** Whether a card is one of several answers, or the only one. */
const MODES = { MULTI: 'multi', SINGLE: 'single' } as const;
export type SelectableCardMode = (typeof MODES)[keyof typeof MODES];

const validator = new ModifiersValidator({ 'm-full-height': true });

export interface SelectableCardProps {
  name?: string;
  label?: string;
  /** A second line. */
  supportingText?: ReactNode;
  mode?: SelectableCardMode;
  isChecked?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  iconName?: string;
  imgSrc?: string;
  modifiers?: ModifiersValue;
  trackingId?: string;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
}

function DrawnCard({
  name,
  label,
  supportingText,
  mode = MODES.MULTI,
  isChecked = false,
  isDisabled = false,
  isReadOnly = false,
  iconName,
  imgSrc,
  modifiers,
  trackingId,
  onChange,
}: SelectableCardProps) {
  const textId = useId();
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the choice in it is one.
    <label
      className={joinClassNames(
        'c-selectable-card',
        {
          'm-disabled': isDisabled,
          'm-readonly': isReadOnly,
          'm-checked': isChecked,
          'm-interactive': !isDisabled && !isReadOnly,
          'm-with-visual': iconName || imgSrc,
        },
        validator.getModifiers(modifiers),
      )}
      data-test="selectable-card"
    >
      <span className="c-selectable-card__content">
        {(iconName || imgSrc) && (
          <span className="c-selectable-card__visual">
            {iconName && <Icon icon={iconName} />}
            {imgSrc && <img className="c-selectable-card__img" src={imgSrc} alt="" />}
          </span>
        )}
        <span className="c-selectable-card__label">{label}</span>
      </span>
      {/* A card is white on dark surfaces too. */}
      <LightBackgroundThemingComp>
        <ChoiceInput
          isInLabel
          type={mode === MODES.SINGLE ? 'radio' : 'checkbox'}
          name={name}
          ariaLabel={label}
          aria-describedby={supportingText ? textId : undefined}
          checked={isChecked}
          disabled={isDisabled}
          readOnly={isReadOnly}
          trackingId={trackingId}
          onChange={onChange}
        />
      </LightBackgroundThemingComp>
      {supportingText && (
        <span id={textId} className="c-selectable-card__text">
          {supportingText}
        </span>
      )}
    </label>
  );
}
DrawnCard.displayName = 'SelectableCard';

/** A choice as large as a card, with a picture. */
export const SelectableCard = Object.assign(DrawnCard, { MODES });
