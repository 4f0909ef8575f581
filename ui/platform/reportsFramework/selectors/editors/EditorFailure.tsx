import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { explainFailure } from '../../../core/http/explainFailure';
import '../texts';
import './editors.css';

interface EditorFailureProps {
  error: unknown;
  isLoading?: boolean;
  onRetry: () => unknown;
}

/** Below a field that is still usable: an error about missing data, and a button to try again. */
export const EditorFailure = ({ error, isLoading = false, onRetry }: EditorFailureProps) => (
  <div className="c-selector-editor__failure" role="alert">
    <p className="c-selector-editor__message">{explainFailure(error).join(' ')}</p>
    <StyledButton label={localize('actions.tryAgain')} aria-busy={isLoading} onClick={onRetry} />
  </div>
);
