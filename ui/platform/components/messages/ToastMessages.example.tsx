/*
 * Renders three buttons, each of which raises one kind of toast. The generic toast brings its
 * content in a getter, while the other two pass just a type and get localized content. No
 * callbacks are given, so "Open" merely takes its toast out of the queue.
 */
import { StyledButton } from '../buttons/StyledButton';
import { ToastMessages } from './ToastMessages';

const { GENERIC, AUTOMATED_ROLE_CHANGE, UNSUPPORTED_BROWSER } = ToastMessages.TYPE;

const shareDocument = () =>
  ToastMessages.addToastMessage({
    type: GENERIC,
    params: {
      getter: () => ({
        icon: 'icon-document',
        title: 'Your pay statement is here',
        description: 'July 1 to 15, for Amélie Noël. It also went to your documents.',
        action: { label: 'Open', actionId: 'open' },
      }),
    },
  });

export const Toasts = () => (
  <div style={{ display: 'flex', flexWrap: 'wrap', gap: 12 }}>
    <StyledButton label="New document" onClick={shareDocument} />
    <StyledButton
      label="New role"
      onClick={() => ToastMessages.addToastMessage({ type: AUTOMATED_ROLE_CHANGE })}
    />
    <StyledButton
      label="Old browser"
      onClick={() => ToastMessages.addToastMessage({ type: UNSUPPORTED_BROWSER })}
    />
  </div>
);
