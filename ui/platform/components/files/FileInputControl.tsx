import { bindToForm } from '../formControls/control/bindToForm';
import { checkFile } from './checkFile';
import { FileChooser, type FileChooserProps } from './FileChooser';
import type { FileChoice } from './files';

/** A form field for choosing a file. */
export class FileInputControl extends bindToForm<FileChoice, FileChooserProps>(
  'FileInputControl',
  FileChooser,
  checkFile,
) {}
