import { useEffect } from 'react';
import { loadPart } from '../../runtime/loaders/loadPart';
import { callOnChange } from '../formControls/control/inputUtils';
import { type CloudDriveOptions, cloudDriveSlot } from './cloudDriveSlot';
import { FileChooser, type FileChooserProps } from './FileChooser';

export interface FileInputProps
  extends FileChooserProps,
    Pick<CloudDriveOptions, 'isUserAuthenticatedWithGoogle'> {
  /** With it the button opens the user's cloud drive. */
  googleSheetsToken?: string;
}

/** A button that takes a file from the device or, for who gives a token, from a cloud drive. */
export function FileInput({
  googleSheetsToken: token,
  isUserAuthenticatedWithGoogle,
  ...props
}: FileInputProps) {
  const { load } = cloudDriveSlot;
  useEffect(() => {
    // So that it opens at once when it is wanted; then a failure is told.
    if (token) cloudDriveSlot.load?.().catch(() => {});
  }, [token]);

  const openDrive = async () => {
    if (!load || !token) return;
    const drive = await loadPart(load());
    const picked = await drive.pickFiles({ token, isUserAuthenticatedWithGoogle });
    if (picked) callOnChange(picked, props);
  };
  return <FileChooser onGoogleSheetsUpload={load && token ? openDrive : undefined} {...props} />;
}
FileInput.displayName = 'FileInput';
