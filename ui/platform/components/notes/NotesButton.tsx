import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { StateIconButton } from '../display/StateIconButton';
import './texts';

interface NotesButtonProps
  extends Omit<ComponentProps<typeof StateIconButton>, 'iconName' | 'isDisabled'> {
  disabled?: boolean;
}

/** A button that opens the notes on a record, and shows how many there are. */
export function NotesButton({ counter = 0, disabled = false, attrs, ...props }: NotesButtonProps) {
  const { label } = props;
  const count = `${counter} ${localize('core.unread', [counter])} ${localize('core.countedNotes', [counter])}`;
  return (
    <StateIconButton
      {...props}
      iconName="icon-note"
      counter={counter}
      isDisabled={disabled}
      attrs={{
        // Begins with the visible label, by which speech control finds the button.
        'aria-label': label ? `${label} ${counter || ''}, ${count}` : count,
        'data-counter': counter,
        ...attrs,
      }}
    />
  );
}
