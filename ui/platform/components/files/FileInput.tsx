import { FileChooser, type FileChooserProps } from './FileChooser';
import { type CloudDriveProps, withGoogleSheetPicker } from './withGoogleSheetPicker';

export interface FileInputProps extends FileChooserProps, CloudDriveProps {}

/** A button to choose a file from the device or, with an access token, from a cloud drive. */
export const FileInput = withGoogleSheetPicker()(FileChooser);
