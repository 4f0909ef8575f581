/*
 * Chooses between showing a text and editing it, and loads the editor's code on the first need.
 * Until the code is there, `LoadedEditor` renders the frame with a busy field of the editor's
 * height, so the page doesn't jump much. If loading fails, a notice offers another try, which sets
 * the state back to `loading` and so runs the effect again.
 */
import { localize } from '@tovu/i18n';
import { type ComponentType, useEffect, useState } from 'react';
import { loadPart } from '../../runtime/loaders/loadPart';
import { Button } from '../buttons/Button';
import { FailureNotice } from '../messages/FailureNotice';
import { EditorFrame } from './EditorFrame';
import { getEditorHeight } from './getEditorHeight';
import { ReadOnlyText } from './reading/ReadOnlyText';
import { TEXT_EDITOR_DEFAULTS, type TextEditorProps } from './TextEditorProps';
import './texts';

/**
 * Shared by all editors on the page: once it is set, later ones render without a placeholder.
 */
let Editor: ComponentType<TextEditorProps> | undefined;

/** A formatted text, to be edited or only read. The editor library is loaded only for editing. */
export function TextEditor(given: TextEditorProps) {
  // A prop that is passed as `undefined` still replaces its default.
  const props = { ...TEXT_EDITOR_DEFAULTS, ...given };
  return props.isReadonly ? <ReadOnlyText {...props} /> : <LoadedEditor {...props} />;
}
TextEditor.displayName = 'TextEditor';

function LoadedEditor(props: TextEditorProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(
    Editor ? 'loaded' : 'loading',
  );
  useEffect(() => {
    if (state !== 'loading') return;
    loadPart(import('./editing/TextEditorCore')).then(
      (part) => {
        Editor = part.TextEditorCore;
        setState('loaded');
      },
      (error) => {
        console.error(error);
        setState('failed');
      },
    );
  }, [state]);

  // Checks the shared variable and not `state`, as another editor may have finished loading first.
  if (Editor) return <Editor {...props} />;
  // Both refs are meant for the real editor, so they stay unset while the placeholder is shown.
  const { ref, inputRef, ...looks } = props;
  return (
    <EditorFrame {...looks}>
      {state === 'failed' ? (
        <FailureNotice
          title={localize('core.textEditor.notLoaded')}
          buttons={
            <Button label={localize('actions.tryAgain')} onClick={() => setState('loading')} />
          }
        >
          {localize('core.textEditor.checkConnection')}
        </FailureNotice>
      ) : (
        <div
          className="c-text-editor__field"
          aria-busy
          style={{ height: getEditorHeight(props.customizeHeight) }}
        />
      )}
    </EditorFrame>
  );
}
