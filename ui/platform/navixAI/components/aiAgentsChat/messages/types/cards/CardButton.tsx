import { Button2 } from '../../../../../../components/buttons/Button2';

interface CardButtonProps {
  label: string;
  /** The command that the button runs, or the answer that it stands for. */
  command: string;
  isChosen: boolean;
  isDisabled: boolean;
  isBusy?: boolean;
  trackingId: string;
  onPress(command: string): void;
}

const COMMANDS = ['next', 'prev', 'submit'];

/** A button on a chat card. The selected one is coloured, or has a tick if the buttons are disabled. */
export const CardButton = ({
  label,
  command,
  isChosen,
  isDisabled,
  isBusy,
  trackingId,
  onPress,
}: CardButtonProps) => (
  <Button2
    label={label}
    primary={isChosen}
    iconClasses={isChosen && isDisabled ? 'icon-tick' : undefined}
    disabled={isDisabled}
    aria-busy={isBusy}
    attrs={{ 'aria-pressed': COMMANDS.includes(command) ? undefined : isChosen }}
    trackingId={trackingId}
    onClick={() => onPress(command)}
  />
);
