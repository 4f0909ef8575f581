/*
 * Shows the picture editor with a working popup, with refused uploads, while cropping and without
 * a photo. The popup examples get their callbacks from useMemory, which keeps the picture in a ref
 * and answers after a short delay, so loading states can be seen. The other two render the preview
 * alone, with callbacks that do nothing.
 */
import { useEffect, useRef, useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { personEvents } from '../people/personEvents';
import { UserPictureButton } from '../people/UserPictureButton';
import { fakePhoto } from './fakePhoto';
import type { PictureOrigin } from './pictureOrigin';
import { UserPicturePreview } from './UserPicturePreview';
import { UserPicturePreviewPopup } from './UserPicturePreviewPopup';

const PERSON = { abbr: 'IP', accountId: 12 };
const NAME = 'Ioana Pătrașcu';

/** Stores a person's picture in memory, in place of the service. */
function useMemory() {
  // A ref lets the callbacks read the newest picture without rendering again. The URL below is
  // state, because it is passed on as a prop.
  const picture = useRef<PictureOrigin>({});
  const [pictureOriginUrl, setUrl] = useState<string | null>(null);
  const store = (photo: Blob) => {
    const pictureOriginSrc = URL.createObjectURL(photo);
    picture.current = { pictureOriginSrc, pictureOriginUrl: pictureOriginSrc, pictureMetaUrl: '/' };
  };
  // The answer is fixed when this is called, not when the 600 ms are over.
  const later = <Answer,>(answer: Answer) =>
    new Promise<Answer>((resolve) => setTimeout(() => resolve(answer), 600));
  return {
    pictureOriginUrl,
    onGetPictureOrigin: () => later(picture.current),
    async onUploadPicture(file: File) {
      store(await later(file));
    },
    async onDeletePicture() {
      picture.current = await later({});
    },
    // Merges the new metadata into the stored picture and returns the result, so the caller gets
    // the picture as it was saved.
    async onSavePictureMeta(_url: unknown, pictureMeta?: PictureOrigin['pictureMeta']) {
      picture.current = await later({ ...picture.current, pictureMeta });
      return picture.current;
    },
    onUpdatePictureOriginUrl: setUrl,
    // After a deletion the ref holds an empty object, so the event carries an undefined
    // photo_href.
    onUpdatePictures: () =>
      personEvents.publish('photoUpdated', {
        accountId: PERSON.accountId,
        hrefData: { photo_href: picture.current.pictureOriginSrc },
      }),
  };
}

export const InPopup = () => (
  <UserPicturePreviewPopup
    {...PERSON}
    {...useMemory()}
    renderPreviewButton={({ onPopupOpen }) => (
      <UserPictureButton
        {...PERSON}
        full_name={NAME}
        size="x-large"
        isEditable
        ariaLabel="Edit photo"
        onClick={() => onPopupOpen()}
      />
    )}
  />
);

export function Refused() {
  // Rejects with an errors list like the one that the service's failures carry. The props that use
  // it have to follow the spread of useMemory, or the working callbacks would replace them.
  const refuse = () => Promise.reject({ errors: [{ message: 'Photos are JPEG or PNG files.' }] });
  return (
    <UserPicturePreviewPopup
      {...PERSON}
      {...useMemory()}
      onUploadPicture={refuse}
      onSavePictureMeta={refuse}
      renderPreviewButton={({ onPopupOpen }) => (
        <StyledButton label="Edit a photo that is refused" onClick={onPopupOpen} />
      )}
    />
  );
}

const ignore = () => {};

export function Cropping() {
  const [src, setSrc] = useState<string>();
  // The photo is created asynchronously, so the first render has no picture source.
  useEffect(() => {
    fakePhoto().then((photo) => setSrc(URL.createObjectURL(photo)));
  }, []);
  return (
    <UserPicturePreview
      {...PERSON}
      pictureOriginSrc={src}
      onUploadPicture={ignore}
      onDeletePicture={ignore}
    />
  );
}

export const WithoutPhoto = () => (
  <UserPicturePreview {...PERSON} onUploadPicture={ignore} onDeletePicture={ignore} />
);
