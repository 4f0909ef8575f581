import { localize } from '@tovu/i18n';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { delayPromiseTask } from '../../core/async/promiseUtils';
import { classNames } from '../../core/dom/domUtils';
import { explainFailure } from '../../core/http/explainFailure';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useFocusAfterWork } from '../../core/react/hooks/useFocusAfterWork';
import { StyledButton } from '../buttons/StyledButton';
import { Spinner } from '../display/Spinner';
import { InlineMessages } from '../messages/InlineMessages';
import { Modal } from '../modals/Modal';
import { PopupPortal } from '../popups/PopupPortal';
import { PopupWrapper } from '../popups/PopupWrapper';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { ACCEPTED_PICTURE_TYPES, PREVIEW_PROCESSING_ID } from './pictureEditorConstants';
import {
  usePictureDeleteFlow,
  usePictureMetaSaveFlow,
  usePictureOriginLoadFlow,
  usePictureUploadFlow,
} from './pictureFlows';
import type { PictureOperations, PictureOrigin } from './pictureOrigin';
import type { PictureCropper } from './startCropper';
import { type PersonProps, UserPicturePreview } from './UserPicturePreview';
import '../messages/texts';
import './texts';

interface UserPicturePreviewPopupProps extends PictureOperations, PersonProps {
  /** The address of the person's picture. Without it, the person counts as having no picture. */
  pictureOriginUrl?: string | null;
  /** Despite the name, called whenever the popup has closed, even if no picture was uploaded. */
  refreshOnSuccessUpload?: () => void;
  /** Whether the picture editor opens as soon as this component is mounted, without a button. */
  isOpenByPopup?: boolean;
  onClose?: () => void;
  renderPreviewButton?: (props: { onPopupOpen: () => void; classes: string }) => ReactNode;
  /** For people without a picture, renders this button instead of the one of `renderPreviewButton`. */
  renderFileUploadButton?: (props: {
    onUploadPicture: (file: File) => void;
    defaultFileUploadProps: { fileTypes: string };
  }) => ReactNode;
}

/** Loading or storing a picture shows no progress if it takes less than this, in ms. */
const PROGRESS_DELAY = 300;

interface Failure {
  isUpload: boolean;
  reasons: string[];
}

/** A button that opens an editor for a person's picture. The callbacks in the props store the changes. */
export function UserPicturePreviewPopup({
  pictureOriginUrl = null,
  refreshOnSuccessUpload,
  isOpenByPopup = false,
  onClose,
  renderPreviewButton,
  renderFileUploadButton,
  abbr,
  accountId,
  isThemeEnabled,
  trackingId = '',
  ...owner
}: UserPicturePreviewPopupProps) {
  const [isOpened, setIsOpened] = useState(false);
  const [picture, setPicture] = useState<PictureOrigin>({});
  const [cropper, setCropper] = useState<PictureCropper | null>(null);
  const [failure, setFailure] = useState<Failure>();
  const { isProcessing, isBusy, process } = useProcessing(isOpened);
  const classes = classNames(modifiersToClassNames(useNewBrandingModifiers()));

  // The address of the picture that this editor stored last, and that needn't be loaded again.
  const known = useRef<string | null>(undefined);
  const operations: PictureOperations = {
    ...owner,
    onUpdatePictureOriginUrl(address) {
      known.current = address;
      owner.onUpdatePictureOriginUrl?.(address);
    },
  };
  const load = usePictureOriginLoadFlow(operations, setPicture);
  const upload = usePictureUploadFlow(operations, load);
  const remove = usePictureDeleteFlow(operations, setPicture);
  const save = usePictureMetaSaveFlow(operations, setPicture);

  const finish = () => {
    setIsOpened(false);
    setFailure(undefined);
    if (isOpenByPopup) onClose?.();
    refreshOnSuccessUpload?.();
  };
  /** Runs an operation. If it fails, the picture stays as it was, and the popup shows the error. */
  const attempt = async (work: () => Promise<unknown>, isUpload = false) => {
    if (isBusy()) return false;
    setFailure(undefined);
    try {
      await process(work());
      return true;
    } catch (error) {
      console.warn(error);
      const otherwise = localize('core.userPicturePreview.notSaved');
      if (isOpened) setFailure({ isUpload, reasons: explainFailure(error, otherwise) });
      else showFailure(error);
      return false;
    }
  };

  const open = useEvent(async () => {
    known.current = pictureOriginUrl;
    try {
      if (await process(load(pictureOriginUrl))) setIsOpened(true);
    } catch (error) {
      console.warn(error);
      showFailure(error);
      if (isOpenByPopup && !isOpened) onClose?.();
    }
  });
  useEffect(() => {
    if (isOpenByPopup && known.current !== pictureOriginUrl) open();
  }, [isOpenByPopup, pictureOriginUrl, open]);

  const uploadPicture = async (file: File) => {
    const isDone = await attempt(() => upload(file, pictureOriginUrl), true);
    if (isDone) setIsOpened(true);
  };
  const savePicture = async () => {
    const isDone = await attempt(() => save(picture, cropper, pictureOriginUrl));
    if (isDone) finish();
  };

  const hasUploadButton = renderFileUploadButton && !pictureOriginUrl;
  return (
    <>
      {!isOpenByPopup && !hasUploadButton && renderPreviewButton?.({ onPopupOpen: open, classes })}
      {!isOpenByPopup &&
        hasUploadButton &&
        renderFileUploadButton({
          onUploadPicture: uploadPicture,
          defaultFileUploadProps: { fileTypes: ACCEPTED_PICTURE_TYPES },
        })}
      <PopupPortal isOpened={isOpened} onClose={finish}>
        <EditorPopup
          isProcessing={isProcessing}
          isBusy={isBusy}
          isReady={!picture.pictureOriginSrc || cropper !== null}
          reasons={failure?.isUpload ? [] : failure?.reasons}
          trackingId={trackingId}
          onCancel={finish}
          onSave={savePicture}
        >
          <UserPicturePreview
            {...picture}
            abbr={abbr}
            accountId={accountId}
            isThemeEnabled={isThemeEnabled}
            trackingId={trackingId}
            cropperRef={setCropper}
            uploadErrors={failure?.isUpload ? failure.reasons : []}
            onUploadPicture={uploadPicture}
            onDeletePicture={() => attempt(remove)}
          />
        </EditorPopup>
      </PopupPortal>
    </>
  );
}

/** Shows an error while the picture editor is closed, unless the failed request has already shown one. */
function showFailure(failure: unknown) {
  const isTold = !(failure instanceof Error) && !Object(failure).errors;
  const reasons = explainFailure(failure, localize('core.unableToProcessRequest'));
  if (!isTold) Modal.error({ content: reasons.join(' ') });
}

/** Tracks loading and storing of pictures. While the editor is closed, a dialog shows the progress. */
function useProcessing(isOpened: boolean) {
  const [isProcessing, setIsProcessing] = useState(false);
  const count = useRef(0);
  const process = async <Result,>(work: Promise<Result>) => {
    count.current += 1;
    setIsProcessing(true);
    if (!isOpened) {
      delayPromiseTask({
        promise: work,
        delay: PROGRESS_DELAY,
        beforeCallback: () =>
          Modal.progress({ id: PREVIEW_PROCESSING_ID, title: localize('core.processing') }),
        afterCallback: () => Modal.close(PREVIEW_PROCESSING_ID),
      });
    }
    try {
      return await work;
    } finally {
      count.current -= 1;
      setIsProcessing(count.current > 0);
    }
  };
  return { isProcessing, isBusy: () => count.current > 0, process };
}

interface EditorPopupProps {
  isProcessing: boolean;
  isBusy: () => boolean;
  /** Whether the picture editor is ready, so that the user can save the picture. */
  isReady: boolean;
  reasons?: readonly string[];
  trackingId: string;
  onCancel: () => void;
  onSave: () => void;
  children: ReactNode;
  ref?: Ref<object>;
}

function EditorPopup({
  isProcessing,
  isBusy,
  isReady,
  reasons = [],
  trackingId,
  onCancel,
  onSave,
  children,
  ref,
}: EditorPopupProps) {
  const body = useFocusAfterWork<HTMLDivElement>(isProcessing);
  // The Escape key doesn't close the popup while a picture is being loaded or stored.
  useImperativeHandle(ref, () => ({ componentClose: () => !isBusy() }));
  return (
    <PopupWrapper width={PopupWrapper.WIDTH.NORMAL} onClose={isProcessing ? undefined : onCancel}>
      <PopupWrapper.Header title={localize('core.userPicturePreview.editPhoto')} />
      <PopupWrapper.Body noPaddings>
        <div ref={body} className="c-upload-profile-photo-body" aria-busy={isProcessing}>
          {reasons.length > 0 && (
            <InlineMessages>
              {reasons.map((reason) => (
                <InlineMessages.Error key={reason}>{reason}</InlineMessages.Error>
              ))}
            </InlineMessages>
          )}
          {children}
          {isProcessing && <Spinner className="c-upload-profile-photo-body__spinner" />}
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize('actions.cancel')}
          disabled={isProcessing}
          trackingId={`${trackingId}_cancel`}
          onClick={onCancel}
        />
        <StyledButton
          primary
          label={localize('actions.save')}
          aria-busy={isProcessing}
          disabled={!isReady}
          trackingId={`${trackingId}_save`}
          onClick={onSave}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
