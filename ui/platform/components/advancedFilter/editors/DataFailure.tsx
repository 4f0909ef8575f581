import { localize } from '@tovu/i18n';
import { InlineButton } from '../../buttons/InlineButton';
import '../texts';

/** Shown in the row of a filter's condition if the condition's data couldn't be loaded. */
export const DataFailure = ({ onRetry }: { onRetry: () => void }) => (
  <span className="c-expr-builder__failure" role="alert">
    {localize('core.conditionNotLoaded')}{' '}
    <InlineButton onClick={onRetry}>{localize('actions.tryAgain')}</InlineButton>
  </span>
);
