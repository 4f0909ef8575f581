/*
 * Builds the editor's state and actions with one hook and passes them whole to the phone or the
 * desktop layout.
 */
import type { EditedPopupProps } from '../../../components/popups/useEditedPopup';
import { Device } from '../../../core/shell/Device';
import { ColumnSettingsEditor } from './ColumnSettingsEditor';
import { MobileAddRemoveColumnsPopup } from './MobileAddRemoveColumnsPopup';
import { type ColumnSettingsEditorProps, useColumnEditor } from './useColumnEditor';

/** Lets the user choose the columns of a report, and their order. */
export function ColumnSettingsEditorContainer(props: ColumnSettingsEditorProps & EditedPopupProps) {
  const editor = useColumnEditor(props);
  // Both layouts take a `ColumnEditor`, so a member added to it reaches either one without a
  // change here.
  const View = Device.mobile ? MobileAddRemoveColumnsPopup : ColumnSettingsEditor;
  return <View {...editor} />;
}
