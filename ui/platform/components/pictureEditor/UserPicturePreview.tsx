/*
 * Shows a photo with a crop area beside a preview of the result, or placeholders in both places if
 * there is no photo. `useCropper` loads the cropping code on demand and starts it on the image
 * element once that is rendered. The cropper it returns reveals the image, takes key presses and
 * size changes, and reaches the parent through `cropperRef`, which is how the parent reads the
 * crop. A new `src` or `meta` ends the current cropper and starts another. Chosen files and
 * removal go straight to the callbacks; nothing is stored here.
 */
import { localize } from '@tovu/i18n';
import {
  type KeyboardEvent,
  type Ref,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { debounce } from '../../core/async/functionUtils';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { hasNewLook } from '../../core/user/companyLook';
import { loadPart } from '../../runtime/loaders/loadPart';
import { Button } from '../buttons/Button';
import { AutoSizer } from '../display/AutoSizer';
import { Spinner } from '../display/Spinner';
import { FileInput } from '../files/FileInput';
import { listFiles } from '../files/files';
import { ErrorInlineAlert } from '../messages/InlineAlert';
import type { AccountId } from '../people/personEvents';
import { UserPicture } from '../people/UserPicture';
import {
  ACCEPTED_PICTURE_TYPES,
  CROP_RESIZE_DEBOUNCE,
  PREVIEW_ATTRIBUTE,
} from './pictureEditorConstants';
import type { PictureOrigin } from './pictureOrigin';
import type { PictureCropper } from './startCropper';
import './UserPicturePreview.css';
import './texts';

export interface PersonProps {
  abbr?: string;
  accountId?: AccountId | null;
  /** Whether the large placeholder for a photo has the default colour, not one based on `accountId`. */
  isThemeEnabled?: boolean;
  /**
   * A prefix: the Remove button, for example, reports `<trackingId>_remove`.
   */
  trackingId?: string;
}

interface UserPicturePreviewProps
  extends PersonProps,
    Pick<PictureOrigin, 'pictureOriginSrc' | 'pictureMeta'> {
  /** Set to the cropper while there is a picture to crop. */
  cropperRef?: Ref<PictureCropper>;
  /**
   * Goes to the large placeholder, not to the root element, so it has no effect while there is a
   * photo.
   */
  className?: string;
  /** Why the picture file that the user has chosen last was refused. */
  uploadErrors?: readonly string[];
  onUploadPicture: (file: File) => void;
  onDeletePicture: () => void;
}

/** Crops a photo, and shows how others will see it. */
export function UserPicturePreview({
  pictureOriginSrc: src,
  pictureMeta: meta,
  cropperRef,
  abbr,
  accountId,
  isThemeEnabled,
  trackingId = '',
  className,
  uploadErrors,
  onUploadPicture,
  onDeletePicture,
}: UserPicturePreviewProps) {
  const modifiers = useVisualRefreshModifier();
  const { image, preview, cropper, hasFailed } = useCropper({ src, meta });
  // Hands over the cropper itself, and null once it has gone. The popup passes a state setter as
  // the ref, so this is also what renders it again and enables Save. Without the dependency list,
  // the ref would be detached and set again on every render.
  useImperativeHandle<PictureCropper | null, PictureCropper | null>(cropperRef, () => cropper, [
    cropper,
  ]);
  // The cropper may be missing when the delayed call comes, for instance while a new photo is
  // starting.
  const refit = useEvent(() => cropper?.refit());
  // Must stay the same function between renders: a new one would have its own timer, and a series
  // of size changes would no longer end in a single refit.
  const follow = useMemo(() => debounce(refit, CROP_RESIZE_DEBOUNCE), [refit]);
  // Returns `cancel` as the cleanup, so that no refit is left waiting after unmounting.
  useEffect(() => follow.cancel, [follow]);
  // Used for the preview and its placeholder alike, so that both change size together.
  const isNewLook = hasNewLook();

  return (
    <div className="c-upload-profile-photo">
      <div className={classNames('c-upload-profile-photo-editor', modifiers)}>
        <AutoSizer DEPRECATED_isMakeParentRelative onResize={follow} />
        {src ? (
          // biome-ignore lint/a11y/useSemanticElements: HTML has no element for cropping.
          <div
            key={src}
            className="c-upload-profile-photo-editor__area"
            role="group"
            aria-label={localize('core.userPicturePreview.cropArea')}
            // biome-ignore lint/a11y/noNoninteractiveTabindex: the keys crop the picture, like the mouse.
            tabIndex={0}
            onKeyDown={(event) => cropper && cropByKey(event, cropper)}
          >
            <img
              ref={image}
              className="c-upload-profile-photo-editor__img"
              alt={localize('core.userPicturePreview.photo')}
              hidden={!cropper}
            />
          </div>
        ) : (
          <div className={classNames('c-upload-profile-photo-editor__user-photo', className)}>
            <UserPicture
              size={UserPicture.SIZES.XX_LARGE}
              abbr={abbr}
              accountId={isThemeEnabled ? undefined : accountId}
            />
          </div>
        )}
        {src && !cropper && !hasFailed && <Spinner />}
        {hasFailed && (
          <ErrorInlineAlert>{localize('core.userPicturePreview.cantBeShown')}</ErrorInlineAlert>
        )}
      </div>
      <div className={classNames('c-upload-profile-photo-popup m-paddings m-center', modifiers)}>
        <div className="c-upload-profile-photo-popup__user-image">
          {src ? (
            <div
              key={src}
              ref={preview}
              className={classNames(
                'c-upload-profile-photo-popup__user-image__image-container',
                isNewLook ? 'm-medium' : 'm-small',
              )}
              {...{ [PREVIEW_ATTRIBUTE]: '' }}
            />
          ) : (
            <UserPicture
              size={isNewLook ? UserPicture.SIZES.MEDIUM : UserPicture.SIZES.SMALL}
              abbr={abbr}
              accountId={isNewLook ? accountId : undefined}
            />
          )}
        </div>
        <div className="c-upload-profile-photo-popup__actions">
          <Button
            noPresetStyles
            buttonClasses="action-btn delete-icon"
            label={localize('core.remove')}
            disabled={!src}
            trackingId={`${trackingId}_remove`}
            onClick={onDeletePicture}
          />
          <FileInput
            isHideLabel
            isFileSelected
            buttonLabel={localize('core.userPicturePreview.uploadNew')}
            fileType={ACCEPTED_PICTURE_TYPES}
            error={Boolean(uploadErrors?.length)}
            errors={uploadErrors}
            onChange={(choice) => listFiles(choice).forEach(onUploadPicture)}
          />
        </div>
      </div>
    </div>
  );
}

/** The cropper for an image element. Null while there is no picture. */
function useCropper({ src, meta }: Pick<CropperSource, 'src' | 'meta'>) {
  const image = useRef<HTMLImageElement>(null);
  const preview = useRef<HTMLDivElement>(null);
  const [cropper, setCropper] = useState<PictureCropper | null>(null);
  const [hasFailed, setHasFailed] = useState(false);
  // Compares `meta` by identity: a new object restarts the cropper even if its numbers are the
  // same, so callers should keep the object while the crop is unchanged.
  useEffect(() => {
    // Read before the first wait, because the element is keyed by `src` and the ref may hold
    // another one later.
    const { current } = image;
    if (!src || !current) return undefined;
    // Belongs to this run alone, so a slow start for an earlier photo stays cancelled after the
    // next one has begun.
    const stop = new AbortController();
    const start = async () => {
      const { startCropper } = await loadPart(import('./startCropper'));
      // The photo may have changed while the code was loading; this stops before the cropper
      // touches an element that is no longer shown.
      stop.signal.throwIfAborted();
      const { signal } = stop;
      setCropper(await startCropper(current, { src, meta, preview: preview.current, signal }));
    };
    start().catch((error) => {
      // A start that was cancelled also ends here. That is the normal result of changing the
      // photo, so it is neither logged nor shown.
      if (stop.signal.aborted) return;
      console.error(error);
      // Replaces the spinner by the message. The cropper stays null, which also keeps Save
      // disabled in the popup.
      setHasFailed(true);
    });
    return () => {
      stop.abort();
      setCropper(null);
      // Otherwise the message about a broken photo would stay when the next one is chosen.
      setHasFailed(false);
    };
  }, [src, meta]);
  return { image, preview, cropper, hasFailed };
}

/**
 * Without `src`, whether null or undefined, no cropper is started.
 */
interface CropperSource {
  src?: string | null;
  meta?: PictureOrigin['pictureMeta'];
}

/** How far a key press moves or resizes the crop, in px. */
const KEY_STEP = 10;
/**
 * Looked up by `event.key`, the character typed, so `+` works from whichever key produces it.
 * ArrowUp, for example, gives `{ top: -10 }`.
 */
const KEY_CHANGES: Record<string, Parameters<PictureCropper['change']>[0]> = {
  ArrowLeft: { left: -KEY_STEP },
  ArrowRight: { left: KEY_STEP },
  ArrowUp: { top: -KEY_STEP },
  ArrowDown: { top: KEY_STEP },
  '+': { size: KEY_STEP },
  '-': { size: -KEY_STEP },
};

function cropByKey(event: KeyboardEvent, cropper: PictureCropper) {
  const change = KEY_CHANGES[event.key];
  // Leaves before `preventDefault`, so that Tab and other keys keep their usual effect.
  if (!change) return;
  // The arrow keys would otherwise scroll the page or the popup while they move the crop.
  event.preventDefault();
  cropper.change(change);
}
