import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { sanitizeLetter } from '../../../core/dom/sanitizeHtml';
import { useObservableValue } from '../../../core/react/hooks/commonHooks';
import { withThemedStyles } from '../../theming/withThemedStyles';
import { EditorFrame } from '../EditorFrame';
import { supportPanelPort } from '../links/supportPanelPort';
import type { TextEditorProps } from '../TextEditorProps';
import { followLetterLink, prepareLinks } from './letterLinks';
import './letter.css';

/** What somebody wrote, as they see it themselves, but harmless. */
function ReadOnlyTextView({ ref, value, ...props }: TextEditorProps) {
  const root = useRef<HTMLDivElement>(null);
  const panel = useObservableValue(supportPanelPort);
  useImperativeHandle(ref, () => ({ insertContent() {} }), []);

  // Before the browser draws. Videos begin anew only with another text.
  // biome-ignore lint/correctness/useExhaustiveDependencies(panel): its tabs decide about links.
  useLayoutEffect(() => {
    const text = sanitizeLetter(value ?? '');
    prepareLinks(text);
    root.current?.replaceChildren(...text.childNodes);
  }, [value, panel]);

  useLayoutEffect(() => {
    const element = root.current;
    element?.addEventListener('click', followLetterLink);
    return () => element?.removeEventListener('click', followLetterLink);
  }, []);

  return (
    <EditorFrame {...props} isReadonly>
      <div ref={root} className="mce-content-body" />
    </EditorFrame>
  );
}

/** On dark surfaces words have the theme's colour, since most others can't be read there. */
export const ReadOnlyText = withThemedStyles<TextEditorProps>(({ theme }) => {
  const color = theme.isDarkBackground && theme.main?.font?.main;
  return (
    color &&
    `.mce-content-body { color: ${color} !important; }
    .mce-content-body [style*="color"]:not([style*="background"]) { color: inherit !important; }`
  );
})(ReadOnlyTextView);
