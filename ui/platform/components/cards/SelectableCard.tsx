import { type ChangeEvent, type ReactNode, useId } from 'react';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { Icon } from '../icons/Icon';
import { ChoiceInput } from '../selection/ChoiceInput';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import './SelectableCard.css';

/** Whether the user can select several cards of a group, or a single one. */
const MODES = { MULTI: 'multi', SINGLE: 'single' } as const;
export type SelectableCardMode = (typeof MODES)[keyof typeof MODES];

const validator = new ModifiersValidator({ 'm-full-height': true });

export interface SelectableCardProps {
  name?: string;
  label?: string;
  /** Further text below the card's label. */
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

function CardView({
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
    // biome-ignore lint/a11y/noLabelWithoutControl: the label contains a checkbox or a radio button.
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
      {/* Cards are white on dark backgrounds too, so their inputs need the colours for light ones. */}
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
CardView.displayName = 'SelectableCard';

/** A checkbox or radio button in the form of a card with a picture. */
export const SelectableCard = Object.assign(CardView, { MODES });
