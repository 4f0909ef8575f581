/*
 * Connects the shared picture popup to this site's functions for loading, uploading, cropping and
 * removing a photo. The address of the original picture is kept here as state, because the popup
 * both reads it and reports a new one.
 */
import { useState } from 'react';
import { UserPhotoService } from '../../../../ui/platform/app/shell/user/UserPhotoService';
import { UserPicturePreviewPopup } from '../../../../ui/platform/components/pictureEditor/UserPicturePreviewPopup';
import type { Person } from '../../data/people';
import { loadPhoto, removePhoto, savePhotoCrop, uploadPhoto } from '../../data/photo';

interface PhotoEditorProps {
  person: Person;
  onClose: () => void;
}

/** The popup for the user's photo, open while it is mounted. Changes update all pictures of the user. */
export function PhotoEditor({ person, onClose }: PhotoEditorProps) {
  // The popup's initials take the first character of each name. An empty name adds nothing, so
  // "Ana" with an empty last name gives "A".
  const { account_id: accountId, first_name, last_name } = person;
  const [address, setAddress] = useState<string | null>(null);
  return (
    <UserPicturePreviewPopup
      isOpenByPopup
      onClose={onClose}
      accountId={accountId}
      abbr={(first_name[0] ?? '') + (last_name[0] ?? '')}
      pictureOriginUrl={address}
      onUpdatePictureOriginUrl={setAddress}
      onGetPictureOrigin={loadPhoto}
      onUploadPicture={uploadPhoto}
      onDeletePicture={removePhoto}
      onSavePictureMeta={savePhotoCrop}
      onUpdatePictures={() => UserPhotoService.updatePicture(accountId).catch(console.error)}
      trackingId="profile_photo"
    />
  );
}
