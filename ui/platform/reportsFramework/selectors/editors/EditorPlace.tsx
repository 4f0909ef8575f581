import { EditorFailure } from './EditorFailure';
import './editors.css';

interface EditorPlaceProps {
  isLoading: boolean;
  error?: unknown;
  /** Loads the missing data or code again. The placeholder stays if this fails. */
  onRetry: () => Promise<unknown>;
}

/** A placeholder for an editor or a field that is loading, or that couldn't be loaded. */
export const EditorPlace = ({ isLoading, error, onRetry }: EditorPlaceProps) =>
  isLoading ? (
    <div className="c-selector-editor__place" aria-busy="true" />
  ) : (
    <EditorFailure error={error} onRetry={() => onRetry().catch(() => {})} />
  );
