import { localize } from '@tovu/i18n';
import { InlineButton } from '../buttons/InlineButton';
import { ErrorInlineAlert } from './InlineAlert';
import './texts';

interface LoadFailureProps {
  /** The key of the text that says what couldn't be loaded. */
  text: string;
  onTryAgain: () => void;
}

/** Stands in place of a field or another small part that couldn't be loaded. */
export const LoadFailure = ({ text, onTryAgain }: LoadFailureProps) => (
  <div role="alert">
    <ErrorInlineAlert>
      {localize(text)}{' '}
      <InlineButton onClick={onTryAgain}>{localize('actions.tryAgain')}</InlineButton>
    </ErrorInlineAlert>
  </div>
);
