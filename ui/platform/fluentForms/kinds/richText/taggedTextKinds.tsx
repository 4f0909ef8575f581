/*
 * Builds the field components that pair a text input with a button for inserting tags or
 * placeholders. `Tagged` lays the two out side by side in the markup, and a ref to the input
 * connects them: the names chosen in the list are turned into text by `EmailTagsHelper` and go to
 * the input's `insertContent`. The two HTML editors need that text escaped first, while the plain
 * text area takes it unchanged.
 */
import { type ReactNode, useRef } from 'react';
import {
  type TextAreaHandle,
  TextAreaUnified,
} from '../../../components/formControls/inputs/TextAreaUnified';
import { PlaceholdersView } from '../../../components/messageTags/PlaceholdersView';
import { TagsView } from '../../../components/messageTags/TagsView';
import { TextEditor } from '../../../components/textEditor/TextEditor';
import type { TextEditorHandle } from '../../../components/textEditor/TextEditorProps';
import { SystemBrowser } from '../../../core/navigation/SystemBrowser';
import { escapeText } from '../../../core/text/escapeText';
import { EmailTagsHelper } from '../../../services/messages/EmailTagsHelper';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';
import { type EditorSettings, readEditor } from './readEditor';
import './taggedTextKinds.css';

interface TaggedSettings {
  /** Makes the input read-only even if the field can be edited. */
  readonly?: boolean;
  /** The type of the email, which decides the placeholders (tags) that its text can contain. */
  eventId?: string | number;
  /** The address of a file with all placeholders for an email's text, such as "{FIRST_NAME}". */
  download?: string;
}

type MediaSettings = EditorSettings<'isVideoEnabled' | 'isImageEnabled' | 'customizeHeight'>;

/**
 * Takes both parts as ready nodes, so it knows nothing about the input or where the list gets its
 * entries.
 */
const Tagged = ({ text, tags }: { text: ReactNode; tags: ReactNode }) => (
  <div className="c-tagged-text">
    {text}
    <div className="c-tags-button m-reset-f">{tags}</div>
  </div>
);

/** The list of placeholders also opens for a read-only text, where it explains "{FIRST_NAME}". */
const renderTags = (
  { input, settings }: RendererProps<string, TaggedSettings>,
  insert: (text: string) => void,
) => (
  <TagsView
    emailEventId={settings.eventId ?? ''}
    disabled={input.disabled}
    onSelectTags={(names) => insert(EmailTagsHelper.getTagsWithMessage(names))}
    onDownloadTags={() => SystemBrowser.open(settings.download ?? '')}
  />
);

/**
 * The tags are escaped because the editor's content is HTML: a name with "<" in it must show as
 * text and not become an element.
 */
export const RenderTextEditorWithTagsCmp = buildFieldComponent<
  string,
  TaggedSettings & MediaSettings
>({
  name: 'RenderTextEditorWithTagsCmp',
  isCustomReadOnlyView: true,
  Component: function EditorWithTags(props) {
    // Stays null until the editor is mounted; the optional call then drops an insertion instead of
    // throwing.
    const editor = useRef<TextEditorHandle>(null);
    return (
      <Tagged
        text={<TextEditor {...readEditor(props)} ref={editor} />}
        tags={renderTags(props, (text) => editor.current?.insertContent(escapeText(text)))}
      />
    );
  },
});

export const RenderTextAreaWithTagsCmp = buildFieldComponent<
  string,
  TaggedSettings & { maxlength?: number }
>({
  name: 'RenderTextAreaWithTagsCmp',
  isCustomReadOnlyView: true,
  Component: function AreaWithTags(props) {
    const { input, settings } = props;
    // Either source is enough: the field's own state or its `readonly` setting.
    const isReadOnly = input.isReadOnly || settings.readonly;
    const area = useRef<TextAreaHandle>(null);
    // `isReadOnly` follows the spread of `input`, which also has such a prop; in the reverse order
    // the `readonly` setting would be lost.
    return (
      <Tagged
        text={
          <TextAreaUnified
            {...input}
            isReadOnly={isReadOnly}
            maxlength={settings.maxlength}
            ref={area}
          />
        }
        tags={renderTags(props, (text) => {
          // The list of tags can be used while the text is read-only, so the check has to be made
          // here, at the insertion. The text goes in unescaped, as the value of a text area isn't
          // markup.
          if (!isReadOnly) area.current?.insertContent(text);
        })}
      />
    );
  },
});

/**
 * Uses `PlaceholdersView` rather than `renderTags`, so it has neither an `eventId` nor a
 * `download` setting.
 */
export const RenderOfferLetterEditorWithPlaceholdersCmp = buildFieldComponent<
  string,
  MediaSettings & EditorSettings<'isTableHeaderContentWrap'>
>({
  name: 'RenderOfferLetterEditorWithPlaceholdersCmp',
  isCustomReadOnlyView: true,
  Component: function OfferLetter(props) {
    const editor = useRef<TextEditorHandle>(null);
    return (
      <Tagged
        text={<TextEditor {...readEditor(props)} ref={editor} />}
        tags={
          <PlaceholdersView
            disabled={props.input.disabled}
            onSelectTags={(ids) => {
              // Escapes before the `<strong>` is added; the other way round, the tag itself would
              // be escaped. The ids `NAME` and `PAY<img>` give
              // `<strong>{NAME}{PAY&lt;img&gt;}</strong>`, one bold run for the whole choice.
              const text = escapeText(EmailTagsHelper.getTagsWithMessage(ids));
              editor.current?.insertContent(`<strong>${text}</strong>`);
            }}
          />
        }
      />
    );
  },
});
