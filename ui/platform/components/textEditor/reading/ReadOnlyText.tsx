import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { sanitizeLetter } from '../../../core/dom/sanitizeHtml';
import { useObservableValue } from '../../../core/react/hooks/commonHooks';
import { withThemedStyles } from '../../theming/withThemedStyles';
import { EditorFrame } from '../EditorFrame';
import { supportPanelPort } from '../links/supportPanelPort';
import type { TextEditorProps } from '../TextEditorProps';
import { followLetterLink, prepareLinks } from './letterLinks';
import './letter.css';

/** A text as its author sees it, but without anything harmful. */
function ReadOnlyTextView({ ref, value, ...props }: TextEditorProps) {
  const root = useRef<HTMLDivElement>(null);
  const panel = useObservableValue(supportPanelPort);
  useImperativeHandle(ref, () => ({ insertContent() {} }), []);

  // A layout effect, so that the text is painted at once. Only another text restarts its videos.
  // biome-ignore lint/correctness/useExhaustiveDependencies(panel): the panel's tabs decide which links work.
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

/** On dark backgrounds, text has the theme's colour, since most other colours are unreadable there. */
export const ReadOnlyText = withThemedStyles<TextEditorProps>(({ theme }) => {
  const color = theme.isDarkBackground && theme.main?.font?.main;
  return (
    color &&
    `.mce-content-body { color: ${color} !important; }
    .mce-content-body [style*="color"]:not([style*="background"]) { color: inherit !important; }`
  );
})(ReadOnlyTextView);
