import { FileChooser, type FileChooserProps } from './FileChooser';
import { type CloudDriveProps, withGoogleSheetPicker } from './withGoogleSheetPicker';

export interface FileInputProps extends FileChooserProps, CloudDriveProps {}

/** A button that takes a file from the device or, for who gives a token, from a cloud drive. */
export const FileInput = withGoogleSheetPicker()(FileChooser);
