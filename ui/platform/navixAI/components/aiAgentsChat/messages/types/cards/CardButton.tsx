import { Button2 } from '../../../../../../components/buttons/Button2';

interface CardButtonProps {
  label: string;
  /** What it does, or answers. */
  command: string;
  isChosen: boolean;
  isDisabled: boolean;
  isBusy?: boolean;
  trackingId: string;
  onPress(command: string): void;
}

const COMMANDS = ['next', 'prev', 'submit'];

/** A button on a card. Disabled, the chosen one has no colour to be told by. */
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
