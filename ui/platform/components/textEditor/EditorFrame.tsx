/*
 * Renders the element that surrounds a formatted text, with its label above and its error messages
 * below. It holds no text itself: the caller passes the field or the text as `children`. The root
 * is a group for assistive technology, named by the label and described by the messages. Its class
 * names carry the looks, both from the props and from the theme hooks, with the caller's
 * `className` last.
 */
import { type ReactNode, type Ref, useId } from 'react';
import { classNames } from '../../core/dom/domUtils';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { getLabelText } from '../formControls/control/getLabelText';
import { renderInputLabel } from '../formControls/control/inputUtils';
import { ChoiceErrors } from '../formControls/inputs/ChoiceErrors';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import type { TextEditorProps } from './TextEditorProps';
import './EditorFrame.css';

interface EditorFrameProps extends Omit<TextEditorProps, 'ref' | 'inputRef'> {
  id?: string;
  /**
   * Takes the place of `ref` and `inputRef`, which callers have to remove before they spread the
   * editor's props.
   */
  rootRef?: Ref<HTMLElement>;
  onLabelClick?: () => void;
  /**
   * If given, scripts can focus the root, but the Tab key skips it. React's focus events bubble,
   * so the handler compares `target` with the root; otherwise each focus inside the text would
   * call this too.
   */
  onFocus?: () => void;
  children?: ReactNode;
}

/** The label and the error messages around a text, whether the text is read or edited. */
export function EditorFrame({
  id,
  rootRef,
  label,
  ariaLabel,
  isRequired,
  isReadonly,
  isShowBorder = true,
  isNoParagraphIndents,
  isLightLinksColor,
  isUseDefaultText,
  error,
  errorClass,
  errors = [],
  className,
  onLabelClick,
  onFocus,
  children,
}: EditorFrameProps) {
  // Links the root to its own messages, even with several editors on a page. Without errors,
  // `aria-describedby` is left out.
  const errorsId = useId();
  const [, setRoot] = useSharedRef(rootRef);
  // With `||`, an empty `ariaLabel` also falls back to the label's text. If that is empty too, the
  // attribute is omitted.
  const name = ariaLabel || getLabelText(label);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset would add a frame around the text.
    <div
      ref={setRoot}
      id={id}
      role="group"
      aria-label={name || undefined}
      aria-describedby={errors.length ? errorsId : undefined}
      // Forms focus this element, and `onFocus` moves the focus into the text.
      tabIndex={onFocus && -1}
      onFocus={({ target, currentTarget }) => target === currentTarget && onFocus?.()}
      className={classNames(
        'c-text-editor m-reset-f',
        {
          'u-default-text': isUseDefaultText,
          'm-readonly-editor m-table-border-zero-readonly-mode': isReadonly,
          'm-no-border': !isShowBorder,
          'm-no-paragraph-indents': isNoParagraphIndents,
          'm-light-links': isLightLinksColor,
          'm-error': Boolean(error),
        },
        useBackgroundModifiers(),
        useVisualRefreshModifier(),
        modifiersToClassNames(useNewBrandingModifiers()),
        className,
      )}
    >
      {label && (
        // biome-ignore lint/a11y: keyboard users reach the text without clicking its label.
        <div
          className={classNames('c-text-editor__label', Boolean(error) && errorClass)}
          onClick={onLabelClick}
        >
          {renderInputLabel({
            label,
            labelClass: classNames('label', isRequired && 'fld-required'),
          })}
        </div>
      )}
      {children}
      <ChoiceErrors id={errorsId} errors={errors} />
    </div>
  );
}
