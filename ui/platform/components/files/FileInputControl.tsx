import { bindToForm } from '../formControls/control/bindToForm';
import { checkFile } from './checkFile';
import { FileChooser, type FileChooserProps } from './FileChooser';
import type { FileChoice } from './files';

/** A file that is chosen in a form. */
export class FileInputControl extends bindToForm<FileChoice, FileChooserProps>(
  'FileInputControl',
  FileChooser,
  checkFile,
) {}
