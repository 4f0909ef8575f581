import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { FailureNotice } from '../../../components/messages/FailureNotice';
import { explainFailure } from '../../../core/http/explainFailure';
import { useAsync } from '../../../core/react/hooks/useAsync';
import type { SelectorProps } from '../SelectorProps';
import type { SelectorConfig } from '../selectorsMap';
import { getLoadedEditors, loadEditors } from './editorChunks';
import '../texts';
import './editors.css';

/** An editor that keeps its place until its code is there. */
export function createLoadedEditor({ editor: name, chunk }: SelectorConfig) {
  const load = () => loadEditors(chunk);

  function LoadingEditor(props: SelectorProps) {
    const { data, error, isLoading, refresh } = useAsync(load);
    if (data) return <ChosenEditor {...props} />;
    if (isLoading) return <div className="c-selector-editor__place" aria-busy="true" />;
    return (
      <FailureNotice
        buttons={<StyledButton label={localize('actions.tryAgain')} onClick={() => refresh()} />}
      >
        {explainFailure(error).join(' ')}
      </FailureNotice>
    );
  }

  function ChosenEditor(props: SelectorProps) {
    const Editor = getLoadedEditors(chunk)?.[name];
    return Editor && <Editor {...(props as SelectorProps<never, never>)} />;
  }

  function LoadedEditor(props: SelectorProps) {
    // Decided once: another component would lose the focus and what is typed.
    const [isThere] = useState(() => Boolean(getLoadedEditors(chunk)));
    return isThere ? <ChosenEditor {...props} /> : <LoadingEditor {...props} />;
  }
  LoadedEditor.displayName = name;
  return LoadedEditor;
}
