import { localize } from '@tovu/i18n';
import { type ComponentType, useEffect, useState } from 'react';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { Spinner } from '../../display/Spinner';
import { DataFailure } from '../editors/DataFailure';
import type { ConditionEditorProps } from './ConditionDescriptor';
import type { EditorPart } from './ConditionKind';
import '../texts';

type Editors = Record<string, ComponentType<ConditionEditorProps>>;

/** Loaders of condition editors, by part of the code. Each editor is named after its kind of condition. */
const loaders: Record<EditorPart, () => Promise<object>> = {
  fields: () => loadPart(import('../editors/fields')),
  lookups: () => loadPart(import('../editors/lookups')),
  customFields: () => loadPart(import('../editors/customFields')),
  taxExports: () => loadPart(import('../editors/taxExports')),
};

const loaded: Partial<Record<EditorPart, Editors>> = {};

/** Creates the editor for a kind of condition. Its code is loaded when the editor is first rendered. */
export function createEditorOnDemand(part: EditorPart, name: string) {
  function EditorOnDemand(props: ConditionEditorProps) {
    const [state, setState] = useState<'waiting' | 'loaded' | 'failed'>('waiting');
    useEffect(() => {
      if (state !== 'waiting' || loaded[part]) return;
      loaders[part]().then(
        (editors) => {
          loaded[part] = editors as Editors;
          setState('loaded');
        },
        (error) => {
          console.error(error);
          setState('failed');
        },
      );
    }, [state]);
    const Editor = loaded[part]?.[name];
    if (Editor) return <Editor {...props} />;
    if (state === 'failed') return <DataFailure onRetry={() => setState('waiting')} />;
    return <Spinner size={1} ariaLabel={localize('core.loading')} />;
  }
  EditorOnDemand.displayName = `EditorOnDemand(${name})`;
  return EditorOnDemand;
}
