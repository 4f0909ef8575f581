import { useState } from 'react';
import { useAsync } from '../../../core/react/hooks/useAsync';
import type { SelectorProps } from '../SelectorProps';
import type { SelectorConfig } from '../selectorsMap';
import { EditorPlace } from './EditorPlace';
import { getLoadedEditors, loadEditors } from './editorChunks';

/** Creates a report's parameter field, which shows a placeholder until its code has loaded. */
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
    // Decided once: with another component, the field would lose the focus and the typed text.
    const [isThere] = useState(() => Boolean(getLoadedEditors(chunk)));
    return isThere ? <ChosenEditor {...props} /> : <LoadingEditor {...props} />;
  }
  LoadedEditor.displayName = name;
  return LoadedEditor;
}
