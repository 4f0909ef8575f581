/*
 * Builds the field component for the text editor without tags. `readEditor` turns the field into
 * the editor's props, and the type argument lists which settings a field may pass on.
 */
import { TextEditor } from '../../../components/textEditor/TextEditor';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { type EditorSettings, readEditor } from './readEditor';

export const RenderTextEditorComp = buildFieldComponent<
  string,
  EditorSettings<
    | 'isVideoAllScreens'
    | 'isInternalVelqorLinksEnabled'
    | 'customizeHeight'
    | 'imagesParams'
    | 'displayLabel'
    | 'onTrackUploadedImages'
    | 'onDeleteUploadedImages'
  >
>({
  name: 'RenderTextEditorComp',
  isCustomReadOnlyView: true,
  Component: (props) => <TextEditor {...readEditor(props)} />,
});
