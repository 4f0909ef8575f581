import { bindToForm } from '../formControls/control/bindToForm';
import { FileField, type FileFieldProps } from './FileField';

/** A stored file in a form, which holds its address. A new file has been saved already. */
export class FileControl extends bindToForm<string | undefined, FileFieldProps>(
  'FileControl',
  FileField,
) {
  protected override getOwnerValue({ fileUrl }: Pick<FileFieldProps, 'fileUrl'>) {
    return fileUrl;
  }
}
