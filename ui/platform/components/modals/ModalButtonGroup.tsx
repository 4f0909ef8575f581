import type { ButtonSize } from '../buttons/buttonConstants';
import { StyledButton } from '../buttons/StyledButton';
import { TouchScreenView } from '../touchScreen/TouchScreenView';
import type { ModalButton } from './modalTypes';

interface ShownModalButton extends ModalButton {
  size?: ButtonSize;
  disabled?: boolean;
}

interface ModalButtonGroupProps {
  buttons?: readonly ShownModalButton[];
  /** Called with the pressed button, in place of the button's own handler. */
  buttonClick?: (button: ShownModalButton) => void;
}

/** A dialog's buttons; of those with the same label the first one counts. */
export function ModalButtonGroup({ buttons = [], buttonClick }: ModalButtonGroupProps) {
  if (!Array.isArray(buttons) || !buttons.length) return null;
  const distinct = buttons.filter(
    ({ label }, index) => buttons.findIndex((button) => button.label === label) === index,
  );
  const draw = (button: ShownModalButton, index: number) => (
    <StyledButton
      {...button}
      key={button.label || index}
      onClick={() => (buttonClick ? buttonClick(button) : button.onClick?.())}
    />
  );
  return (
    <>
      <TouchScreenView>
        <div className="buttons">{distinct.map(draw)}</div>
      </TouchScreenView>
      {/* Takes no room, but makes the dialog wide enough for all buttons in one row. */}
      <div className="c-modal-button-group-measurement" aria-hidden="true">
        <div className="buttons">
          {buttons.map(({ label, primary, variant }, index) => (
            <StyledButton key={index} label={label} primary={primary} variant={variant} />
          ))}
        </div>
      </div>
    </>
  );
}
