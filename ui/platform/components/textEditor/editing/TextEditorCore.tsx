/*
 * Renders a hidden textarea and has an `EditorRun` build the editor on it. The layout effect
 * starts the run and ends it on unmount. It comes before the other effects, which hand later
 * changes of `value` and `isDisabled` to the run in `run.current`. Until the run reports that it
 * is ready, the field is marked as busy and keeps the editor's height.
 */
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { DEFAULT_INPUT_ATTRIBUTES } from '../../formControls/control/inputUtils';
import { EditorFrame } from '../EditorFrame';
import { getEditorHeight } from '../getEditorHeight';
import type { TextEditorProps } from '../TextEditorProps';
import { EditorRun } from './EditorRun';

/**
 * Shared by all editors on the page, because the library finds its textarea by id, and two equal
 * ids would lead it to the wrong one.
 */
let count = 0;

/** An editable text. The editor library renders the text, and is passed each new `value`. */
export function TextEditorCore({ ref, inputRef, ...props }: TextEditorProps) {
  const { value, isRequired, isDisabled = false } = props;
  const [number] = useState(() => ++count);
  const [isReady, setIsReady] = useState(false);
  const host = useRef<HTMLTextAreaElement>(null);
  const run = useRef<EditorRun>(undefined);
  const getProps = useEvent(() => props);

  // A layout effect, so that the editor reports its last changes before it leaves the page.
  useLayoutEffect(() => {
    if (!host.current) return;
    const started = new EditorRun(host.current, getProps, () => setIsReady(true));
    run.current = started;
    started.start().catch(console.error);
    return () => started.end();
  }, [getProps]);

  useEffect(() => run.current?.takeText(value ?? ''), [value]);
  // Does nothing until the editor is initialized; the run then reads `isDisabled` from the props
  // itself.
  useEffect(() => run.current?.setDisabled(isDisabled), [isDisabled]);
  // The handle is created once, so it looks up the run at each call. Markup that comes before the
  // editor is ready is queued there.
  useImperativeHandle(
    ref,
    () => ({ insertContent: (html: string) => run.current?.insertContent(html) }),
    [],
  );

  const focus = () => run.current?.focus();
  return (
    <EditorFrame
      {...props}
      id={`textEditorContainer_${number}`}
      rootRef={inputRef}
      onLabelClick={focus}
      onFocus={focus}
    >
      <div
        className="c-text-editor__field"
        aria-busy={!isReady || undefined}
        style={isReady ? undefined : { height: getEditorHeight(props.customizeHeight) }}
      >
        <div>
          <textarea
            {...DEFAULT_INPUT_ATTRIBUTES}
            ref={host}
            id={`textEditor_${number}`}
            className={isRequired ? 'required' : undefined}
            aria-required={isRequired || undefined}
            hidden
          />
        </div>
      </div>
    </EditorFrame>
  );
}
