import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { loadPart } from '../../runtime/loaders/loadPart';
import { callOnChange } from '../formControls/control/inputUtils';
import { Modal } from '../modals/Modal';
import { type CloudDriveOptions, cloudDriveSlot } from './cloudDriveSlot';
import type { FileChooserProps } from './FileChooser';
import './texts';

export interface CloudDriveProps extends Pick<CloudDriveOptions, 'isUserAuthenticatedWithGoogle'> {
  /** An access token for the user's cloud drive. With it, the button opens the drive. */
  googleSheetsToken?: string;
}

type TakenProps = CloudDriveProps &
  Pick<FileChooserProps, 'name' | 'onChange' | 'onGoogleSheetsUpload'>;

/** Lets a file chooser take its files from the user's cloud drive, if `googleSheetsToken` is set. */
export const withGoogleSheetPicker = () => wrapper('withGoogleSheetPicker', useCloudDrive);

function useCloudDrive({
  googleSheetsToken: token,
  isUserAuthenticatedWithGoogle,
  ...props
}: TakenProps) {
  const { load } = cloudDriveSlot;
  useEffect(() => {
    // Loads the cloud drive's code in advance, so that the drive opens at once. Reports no failures yet.
    if (token) prepare().catch(() => {});
  }, [token]);
  if (!load || !token || props.onGoogleSheetsUpload) return {};

  const openDrive = async () => {
    try {
      const drive = await loadPart(load());
      const picked = await drive.pickFiles({ token, isUserAuthenticatedWithGoogle });
      if (picked) callOnChange(picked, props);
    } catch (error) {
      console.error(error);
      Modal.error({ content: localize('core.cloudDriveNotOpened') });
    }
  };
  return { onGoogleSheetsUpload: openDrive };
}

const prepare = async () => (await cloudDriveSlot.load?.())?.prepare();
