import { bindToForm } from '../formControls/control/bindToForm';
import { FileField, type FileFieldProps } from './FileField';

/** A form field for a stored file. Its value is the file's address; new files are stored already. */
export class FileControl extends bindToForm<string | undefined, FileFieldProps>(
  'FileControl',
  FileField,
) {
  protected override getOwnerValue({ fileUrl }: Pick<FileFieldProps, 'fileUrl'>) {
    return fileUrl;
  }
}
