import { useState } from 'react';
import { useAsync } from '../../../core/react/hooks/useAsync';
import type { SelectorProps } from '../SelectorProps';
import type { SelectorConfig } from '../selectorsMap';
import { EditorPlace } from './EditorPlace';
import { getLoadedEditors, loadEditors } from './editorChunks';

/** An editor that keeps its place until its code is there. */
export function createLoadedEditor({ editor: name, chunk }: SelectorConfig) {
  const load = () => loadEditors(chunk);

  function LoadingEditor(props: SelectorProps) {
    const { data, error, isLoading, refresh } = useAsync(load);
    if (data) return <ChosenEditor {...props} />;
    return <EditorPlace isLoading={isLoading} error={error} onRetry={refresh} />;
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
