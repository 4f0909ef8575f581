import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { UserPhotoService } from '../../../../ui/platform/app/shell/user/UserPhotoService';
import { UserPictureButton } from '../../../../ui/platform/components/people/UserPictureButton';
import { UserPicturePreviewPopup } from '../../../../ui/platform/components/pictureEditor/UserPicturePreviewPopup';
import type { Person } from '../../data/people';
import { loadPhoto, savePhotoCrop, uploadPhoto } from '../../data/photo';
import './ProfilePhoto.css';
import './texts';

/** The signed-in person's photo, and the editor for it. All pictures of the person follow. */
export function ProfilePhoto({ person }: { person: Person }) {
  const { account_id: accountId, first_name, last_name, _links } = person;
  const [address, setAddress] = useState<string | null>(null);
  const picture = { accountId, first_name, last_name, photo_href: _links?.photo_href };
  return (
    <div className="site-profile-photo">
      <UserPicturePreviewPopup
        accountId={accountId}
        abbr={(first_name[0] ?? '') + (last_name[0] ?? '')}
        pictureOriginUrl={address}
        onUpdatePictureOriginUrl={setAddress}
        onGetPictureOrigin={loadPhoto}
        onUploadPicture={uploadPhoto}
        onDeletePicture={() => UserPhotoService.removePicture(accountId)}
        onSavePictureMeta={savePhotoCrop}
        onUpdatePictures={() => UserPhotoService.updatePicture(accountId).catch(console.error)}
        trackingId="profile_photo"
        renderPreviewButton={({ onPopupOpen }) => (
          <UserPictureButton
            {...picture}
            size="x-large"
            isEditable
            ariaLabel={localize('site.profile.editPhoto')}
            isAriaHasPopup="dialog"
            trackingId="profile_photo"
            onClick={() => onPopupOpen()}
          />
        )}
      />
      <div>
        <p className="site-profile-photo__job">{person.default_job?.display_name}</p>
        <p>{person.ein?.display_name}</p>
      </div>
    </div>
  );
}
