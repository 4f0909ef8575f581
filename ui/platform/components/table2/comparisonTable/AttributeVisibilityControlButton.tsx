/*
 * Offers a check box for each attribute, and hands the choice on only when it is applied. Ticks go
 * into a draft that is tied to the visibility passed in; "Apply" reports the draft and closes,
 * while closing in another way reports nothing. One list and one pair of buttons serve both the
 * popover's children and its popup view.
 */
import { localize } from '@tovu/i18n';
import { type KeyboardEvent, useState } from 'react';
import { findFocusableItems } from '../../../core/dom/domUtils';
import { focusNextInList, focusPrevInList } from '../../../core/dom/focusInList';
import { ButtonsGroup } from '../../buttons/ButtonsGroup';
import { StyledButton } from '../../buttons/StyledButton';
import { Popover, type PopoverProps } from '../../popovers/Popover';
import { PopupWrapper } from '../../popups/PopupWrapper';
import { CheckBoxGroup } from '../../selection/CheckBoxGroup';
import type { AttributeVisibility, ComparisonAttribute } from './comparisonTypes';
import '../../popovers/texts';
import '../texts';

interface ControlButtonProps extends Pick<PopoverProps, 'buttonClasses'> {
  attributes: readonly ComparisonAttribute[];
  attributeVisibility: AttributeVisibility;
  onChange: (visibility: AttributeVisibility) => void;
  /**
   * An id such as "plans" becomes "plans_cancel" and "plans_apply" for the two buttons.
   */
  trackingId?: string;
}

/** Keeps the focus in the popover for choosing attributes, since leaving it discards the changes. */
function moveFocus(event: KeyboardEvent<HTMLElement>) {
  const { key, shiftKey, currentTarget } = event;
  if (!['Tab', 'ArrowDown', 'ArrowUp'].includes(key)) return;
  // Shift turns only Tab round; the arrow keys keep their direction with it.
  const isBack = key === 'ArrowUp' || (key === 'Tab' && shiftKey);
  const move = isBack ? focusPrevInList : focusNextInList;
  // The current target is the element around the list and the buttons, so the keys lead from the
  // check boxes on to "Cancel" and "Apply". The items are looked up at each key press.
  move(event, findFocusableItems(currentTarget));
}

/**
 * A button for choosing by which attributes, such as the price, a table compares insurance plans or other
 * items. The table changes when the user clicks "Apply".
 */
export function AttributeVisibilityControlButton({
  attributes,
  attributeVisibility,
  onChange,
  buttonClasses,
  trackingId,
}: ControlButtonProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [draft, setDraft] = useState({ of: attributeVisibility, chosen: attributeVisibility });
  // A draft made for another visibility object is ignored, so a change from outside shows at once,
  // without an effect. Objects are compared by identity: the parent has to pass the same one while
  // the user chooses, or the ticks made so far are dropped.
  const chosen = draft.of === attributeVisibility ? draft.chosen : attributeVisibility;
  const setChosen = (next: AttributeVisibility) =>
    setDraft({ of: attributeVisibility, chosen: next });
  const title = localize('core.attributes');
  const close = () => setIsOpen(false);

  const list = (
    <CheckBoxGroup
      autoFocus
      isHorizontalAlignment={false}
      groupName={title}
      options={attributes.map(({ key, label }) => ({
        name: key,
        label,
        isVisible: true,
        isEnabled: true,
      }))}
      groupValue={chosen}
      onChange={setChosen}
    />
  );
  const buttons = [
    <StyledButton
      key="cancel"
      label={localize('actions.cancel')}
      trackingId={trackingId && `${trackingId}_cancel`}
      onClick={close}
    />,
    <StyledButton
      key="apply"
      primary
      label={localize('actions.apply')}
      trackingId={trackingId && `${trackingId}_apply`}
      onClick={() => {
        onChange(chosen);
        close();
      }}
    />,
  ];
  return (
    <Popover
      label={title}
      iconName="icon-settings"
      buttonClasses={buttonClasses}
      noContainerPaddings
      isOpen={isOpen}
      onOpen={() => {
        // Closing leaves the draft in the state. Without this reset, ticks that were cancelled
        // would be back at the next opening.
        setChosen(attributeVisibility);
        setIsOpen(true);
      }}
      onClose={close}
      isPopupShouldUpdateOnChildrenChange
      renderPopupView={() => (
        <PopupWrapper onClose={close}>
          <PopupWrapper.Header title={title} />
          <PopupWrapper.Body>{list}</PopupWrapper.Body>
          <PopupWrapper.Footer>{buttons}</PopupWrapper.Footer>
        </PopupWrapper>
      )}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: handles the keys of the controls in it. */}
      <div
        id="popover-attribute-actions"
        className="c-attribute-visibility-controls"
        onKeyDown={moveFocus}
      >
        {list}
        <ButtonsGroup hasSpaces alignment="center">
          {buttons}
        </ButtonsGroup>
      </div>
    </Popover>
  );
}
