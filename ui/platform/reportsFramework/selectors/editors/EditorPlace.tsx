import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { FailureNotice } from '../../../components/messages/FailureNotice';
import { explainFailure } from '../../../core/http/explainFailure';
import '../texts';
import './editors.css';

interface EditorPlaceProps {
  isLoading: boolean;
  error?: unknown;
  /** What comes of it is drawn anew. */
  onRetry: () => Promise<unknown>;
}

/** Stands for an editor, or a field of it, that is on its way or didn't come. */
export function EditorPlace({ isLoading, error, onRetry }: EditorPlaceProps) {
  if (isLoading) return <div className="c-selector-editor__place" aria-busy="true" />;
  return (
    <FailureNotice
      buttons={
        <StyledButton
          label={localize('actions.tryAgain')}
          onClick={() => onRetry().catch(() => {})}
        />
      }
    >
      {explainFailure(error).join(' ')}
    </FailureNotice>
  );
}
