/*
 * Wraps condition editors so that their code is loaded in parts, when an editor of that part is
 * first drawn. Until then the wrapper shows a spinner, or a failure message with a retry button.
 * Loaded parts are kept for the whole module, so other editors of the same part appear at once.
 */
import { localize } from '@tovu/i18n';
import { type ComponentType, useEffect, useState } from 'react';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { Spinner } from '../../display/Spinner';
import { DataFailure } from '../editors/DataFailure';
import type { ConditionEditorProps } from './ConditionDescriptor';
import type { EditorPart } from './ConditionKind';
import '../texts';

type Editors = Record<string, ComponentType<ConditionEditorProps>>;

/** Each part has the editors of its kinds, by name. */
const loaders: Record<EditorPart, () => Promise<object>> = {
  fields: () => loadPart(import('../editors/fields')),
  lookups: () => loadPart(import('../editors/lookups')),
  customFields: () => loadPart(import('../editors/customFields')),
  taxExports: () => loadPart(import('../editors/taxExports')),
};

const loaded: Partial<Record<EditorPart, Editors>> = {};

/** Makes the editor of one kind, which is loaded with its part when it is first drawn. */
export function createEditorOnDemand(part: EditorPart, name: string) {
  // Each call creates a new component type, so call it once per kind and outside of rendering.
  // Otherwise React would mount the editor again and lose its state.
  function EditorOnDemand(props: ConditionEditorProps) {
    const [, setState] = useState<'waiting' | 'loaded'>('waiting');
    const [failures, setFailures] = useState(0);
    const [hasFailed, setHasFailed] = useState(false);
    const isLoaded = Boolean(loaded[part]);
    // biome-ignore lint/correctness/useExhaustiveDependencies: each failure may be followed by another try.
    useEffect(() => {
      if (isLoaded) return;
      loaders[part]().then(
        (editors) => {
          // React doesn't watch `loaded`, so the part is stored first, and the state change then
          // triggers the render that finds it.
          loaded[part] = editors as Editors;
          setState('loaded');
        },
        (error) => {
          console.error(error);
          setHasFailed(true);
        },
      );
    }, [isLoaded, failures]);

    const Editor = loaded[part]?.[name];
    if (Editor) return <Editor {...props} />;
    const retry = () => {
      setHasFailed(false);
      // The effect depends on this count, so raising it starts the next attempt.
      setFailures((count) => count + 1);
    };
    if (hasFailed) return <DataFailure onRetry={retry} />;
    return <Spinner size={1} ariaLabel={localize('core.loading')} />;
  }
  EditorOnDemand.displayName = `EditorOnDemand(${name})`;
  return EditorOnDemand;
}
