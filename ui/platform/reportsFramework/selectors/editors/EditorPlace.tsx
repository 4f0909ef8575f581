import { EditorFailure } from './EditorFailure';
import './editors.css';

interface EditorPlaceProps {
  isLoading: boolean;
  error?: unknown;
  /** What comes of it is drawn anew. */
  onRetry: () => Promise<unknown>;
}

/** Stands for an editor, or a field of it, that is on its way or didn't come. */
export const EditorPlace = ({ isLoading, error, onRetry }: EditorPlaceProps) =>
  isLoading ? (
    <div className="c-selector-editor__place" aria-busy="true" />
  ) : (
    <EditorFailure error={error} onRetry={() => onRetry().catch(() => {})} />
  );
