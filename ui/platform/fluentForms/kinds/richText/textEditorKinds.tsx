import { TextEditor } from '../../../components/textEditor/TextEditor';
import type { TextEditorProps } from '../../../components/textEditor/TextEditorProps';
import { buildFieldComponent } from '../../frame/buildFieldComponent';

type Settings = { readonly?: boolean } & Pick<
  TextEditorProps,
  | 'isVideoAllScreens'
  | 'isInternalVelqorLinksEnabled'
  | 'customizeHeight'
  | 'imagesParams'
  | 'displayLabel'
  | 'onTrackUploadedImages'
  | 'onDeleteUploadedImages'
>;

export const RenderTextEditorComp = buildFieldComponent<string, Settings>({
  name: 'RenderTextEditorComp',
  isCustomReadOnlyView: true,
  Component: ({ input, settings: { readonly, ...settings } }) => (
    <TextEditor
      {...settings}
      {...{ name: input.name, label: input.label, value: input.value }}
      {...{ error: input.error, errors: input.errors, isRequired: input.required }}
      isDisabled={input.disabled}
      isReadonly={input.isReadOnly || readonly}
      onChange={input.onChange}
    />
  ),
});
