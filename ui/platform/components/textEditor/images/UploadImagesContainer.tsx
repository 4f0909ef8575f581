/*
 * Shows the uploaded images of one record and lets the user choose, add and delete them. The list
 * and the busy state live here, while the selection and the messages belong to the owner, which
 * passes the selected id back in. Loading and uploading run through a common wrapper that turns
 * failures into the owner's messages; deleting reports its failures in a dialog instead. The list
 * changes only after the server has answered.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import { classNames } from '../../../core/dom/domUtils';
import { explainFailure } from '../../../core/http/explainFailure';
import { useEvent, useLazyRef } from '../../../core/react/hooks/commonHooks';
import { Button } from '../../buttons/Button';
import { IconButton } from '../../buttons/IconButton';
import { Spinner } from '../../display/Spinner';
import { FileInput } from '../../files/FileInput';
import { Modal } from '../../modals/Modal';
import { RadioButton } from '../../selection/RadioButton';
import type { ImagesParams } from '../TextEditorProps';
import { EditorImagesService } from './EditorImagesService';
import { EDITOR_IMAGE_UPLOAD, type UploadedImage } from './uploadedImages';
import './UploadImagesContainer.css';
import '../texts';

const { MAX_COUNT, MAX_SIZE, MAX_BYTES, DELETE_TRACKING_ID } = EDITOR_IMAGE_UPLOAD;

export interface PopupMessage {
  severity: string;
  text: string;
}

interface UploadImagesContainerProps {
  /** The ids of the uploaded images that the editor's text contains. */
  usedImages?: readonly (string | number)[];
  imagesParams: ImagesParams;
  /**
   * Disables choosing, uploading and deleting, but the images are still loaded and shown.
   */
  isReadonly?: boolean;
  onSelect: (image: UploadedImage) => void;
  selectedImageId?: string | number;
  addInlineMessages: (messages: readonly PopupMessage[]) => void;
  clearInlineMessages: () => void;
  /** Takes the id only if the editor's text contains the deleted image, which then has to be removed. */
  onDelete: (id?: number, deleted?: UploadedImage) => void;
  /**
   * Receives the whole list, not just the image that changed, and is also called with the empty
   * list before the first load is done.
   */
  onTrackUploadedImages?: (images: readonly UploadedImage[]) => void;
  /** If set, `LayoutColumns` doesn't style this component as one of a form's fields. */
  notFormItem?: boolean;
}

/**
 * A single failure can have several texts, and each becomes a message of its own.
 */
const toMessages = (failure: unknown) =>
  explainFailure(failure).map((text) => ({ severity: 'error', text }));

/** The uploaded images for a text. The user can select, upload and delete images. */
export function UploadImagesContainer({
  usedImages = [],
  imagesParams,
  isReadonly = false,
  onSelect,
  selectedImageId,
  addInlineMessages,
  clearInlineMessages,
  onDelete,
  onTrackUploadedImages,
}: UploadImagesContainerProps) {
  const [images, setImages] = useState<readonly UploadedImage[]>([]);
  // Starts as true because loading begins in an effect, after the first render. Otherwise an empty
  // list with an upload field would show briefly.
  const [isBusy, setIsBusy] = useState(true);
  // Tells a list that couldn't be loaded from one that is empty: the first offers another try, the
  // second offers the upload field.
  const [isListMissing, setIsListMissing] = useState(false);
  const newest = useLazyRef(newestOnly);
  // A ref, so that a task still running after the component has gone reads the current value and
  // doesn't put an error into the owner's messages.
  const isGone = useRef(false);
  const { owner_type, owner_id } = imagesParams;
  // The selected id can be a string, so "12" has to match the number 12. Without an id, Number
  // gives NaN, which equals nothing, and the placeholder is shown.
  const selected = images.find(({ id }) => id === Number(selectedImageId));

  // Catches the task's failure, so the busy state ends in either case and callers needn't handle a
  // rejection.
  const work = async (task: () => Promise<void>) => {
    setIsBusy(true);
    try {
      await task();
    } catch (failure) {
      if (!isGone.current) addInlineMessages(toMessages(failure));
    }
    setIsBusy(false);
  };

  const load = useEvent((params: ImagesParams) =>
    work(async () => {
      // Set before the request and reset only once the list has arrived, so a failure on the way
      // leaves it true.
      setIsListMissing(true);
      const found = await newest.current(EditorImagesService.getAllImages(params));
      // Without an answer object there is nothing to apply, and the list stays as it is. An empty
      // list does arrive in an object, and counts as loaded.
      if (!found) return;
      setImages(found.answer);
      setIsListMissing(false);
    }),
  );
  useEffect(() => {
    // The cleanup also runs when the owner record changes, not only on removal, so the flag has to
    // be reset for the next load.
    isGone.current = false;
    // Passes on the two values that the effect depends on. The object itself isn't a dependency,
    // so a new object for the same record doesn't load the list again.
    load({ owner_type, owner_id });
    return () => {
      isGone.current = true;
    };
  }, [load, owner_type, owner_id]);

  const track = useEvent(() => onTrackUploadedImages?.(images));
  // biome-ignore lint/correctness/useExhaustiveDependencies(images): reports each change of the images to the owner.
  useEffect(track, [images, track]);

  const upload = (file: File) => {
    // A file of exactly MAX_BYTES is still accepted. The message names MAX_SIZE, so the two
    // constants have to change together.
    if (file.size > MAX_BYTES) {
      const text = localize('core.uploadImage.maxImageSize', { maxImageSize: MAX_SIZE });
      return addInlineMessages([{ severity: 'error', text }]);
    }
    return work(async () => {
      // If the upload fails, the steps below are skipped: the selection stays, and earlier
      // messages aren't cleared.
      const image = await EditorImagesService.saveImage(file, imagesParams);
      // Adds to the latest list, since the one from the time of the call may be outdated after the
      // wait.
      setImages((before) => [...before, image]);
      onSelect(image);
      clearInlineMessages();
    });
  };

  // Doesn't use `work`, because a failure here belongs in a dialog rather than in the owner's
  // messages.
  const remove = async (image: UploadedImage, isUsed: boolean) => {
    setIsBusy(true);
    try {
      await EditorImagesService.deleteImage(image.id);
      setImages((before) => before.filter(({ id }) => id !== image.id));
      // Called for unused images, too, but then without an id. The owner can thus drop its
      // selection while leaving the text alone.
      onDelete(isUsed ? image.id : undefined, image);
    } catch (failure) {
      // The image couldn't be deleted, so it stays in the list and in the text.
      console.error(failure);
      Modal.error({ content: explainFailure(failure).join(' ') });
    }
    setIsBusy(false);
  };

  const askToRemove = (image: UploadedImage) => {
    // The ids in use may be strings, so they are converted before the comparison. The result
    // decides both the wording of the question and whether the owner gets the id.
    const isUsed = usedImages.some((id) => Number(id) === image.id);
    Modal.delete({
      title: localize('core.uploadImage.deleteImageTitle'),
      content: isUsed
        ? localize('core.uploadImage.confirmDeleteUsedImage')
        : localize('core.uploadImage.confirmDeleteImage'),
      onOk: () => remove(image, isUsed),
    });
  };

  return (
    <div className={classNames('c-upload-image__container', isReadonly && 'm-readonly')}>
      <div className="c-upload-image__selected-image">
        {selected ? (
          <img src={selected.src} alt={localize('core.uploadImage.chosenImage')} />
        ) : (
          <span className="c-upload-image__no-selected-image">
            {localize('core.uploadImage.noImageAvailable')}
          </span>
        )}
      </div>
      {isBusy ? (
        <Spinner />
      ) : (
        <div className="c-existing-image__container">
          <p>{localize('core.uploadImage.maxUploadNotification', { maxCount: MAX_COUNT })}</p>
          {isListMissing && (
            <Button
              label={localize('actions.tryAgain')}
              onClick={() => {
                // Removes the error of the previous attempt first; if this one fails as well, its
                // own messages appear.
                clearInlineMessages();
                load(imagesParams);
              }}
            />
          )}
          <ul className="c-existing-image__list">
            {images.map((image) => {
              // Comparing the objects is enough, because `selected` was found in this same array.
              // Only the chosen image gets a delete button.
              const isChosen = image === selected;
              return (
                <li key={image.id} className="c-existing-image__item">
                  <RadioButton
                    checked={isChosen}
                    disabled={isReadonly}
                    fullLabel={localize('core.uploadImage.imageNumber', { id: image.id })}
                    onChange={() => onSelect(image)}
                    label={
                      <span
                        className={classNames('c-existing-image__img', isChosen && 'm-selected')}
                      >
                        <img
                          src={image.src}
                          alt={localize('core.uploadImage.imageNumber', { id: image.id })}
                        />
                      </span>
                    }
                  />
                  {isChosen && (
                    <IconButton
                      iconName="icon-delete"
                      ariaLabel={localize('actions.delete')}
                      trackingId={DELETE_TRACKING_ID}
                      isDisabled={isReadonly}
                      onClick={() => askToRemove(image)}
                    />
                  )}
                </li>
              );
            })}
            {!isListMissing && images.length < MAX_COUNT && (
              <li className="c-existing-image__item m-file-input">
                <div className="upload-form">
                  <FileInput
                    isHideLabel
                    isShowActionLabel={false}
                    isMultiple={false}
                    fileType="image/*"
                    ariaLabel={localize('core.uploadImage.uploadImage')}
                    disabled={isReadonly}
                    onChange={(file) => upload(file as File)}
                  />
                </div>
              </li>
            )}
          </ul>
        </div>
      )}
    </div>
  );
}
