import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Button } from '../../buttons/Button';
import { TextInput } from '../../formControls/inputs/TextInput';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { Section } from '../../layout/Section';
import { InlineMessages } from '../../messages/InlineMessages';
import { PopupWrapper } from '../../popups/PopupWrapper';
import type { ShownInPopup } from '../../popups/ViewPopupService';
import { RadioButton } from '../../selection/RadioButton';
import type { TextEditorProps } from '../TextEditorProps';
import { ImageDisplay } from './ImageDisplay';
import { buildSize, type DisplaySettings, startSettings } from './imageDisplaySettings';
import {
  type EditorImage,
  type ImageSize,
  loadImageSize,
  type SelectedImage,
  SIZE_OPTION,
} from './imageMarkup';
import { type PopupMessage, UploadImagesContainer } from './UploadImagesContainer';
import '../texts';

type Source = 'UPLOAD' | 'SOURCE';

const noSize = Promise.resolve(undefined);

interface InsertImagePopupProps
  extends ShownInPopup,
    Pick<TextEditorProps, 'imagesParams' | 'onTrackUploadedImages'> {
  /** The image that is selected in the text. */
  data?: SelectedImage;
  /** The size of the text editor's area for text, which an image can fill. */
  textSize: ImageSize;
  usedImages: readonly string[];
  onSave: (image: EditorImage) => void;
  onDelete: (id?: number) => void;
}

/** Lets the user select an uploaded image or enter an image's address, and set how the image is shown. */
export function InsertImagePopup({
  data,
  textSize,
  usedImages,
  imagesParams: owner,
  onTrackUploadedImages,
  onSave,
  onDelete,
  close,
}: InsertImagePopupProps) {
  // Without the type of the record that the text belongs to, no images can be uploaded.
  const imagesParams = owner?.owner_type ? owner : undefined;
  const hasUploads = Boolean(imagesParams);
  const isUploaded = hasUploads && (!data || Boolean(data.id));
  const [source, setSource] = useState<Source>(isUploaded ? 'UPLOAD' : 'SOURCE');
  // Stores the uploaded image and the typed address separately, so that switching loses neither.
  const [uploaded, setUploaded] = useState<{ id?: string | number; src: string } | undefined>(
    isUploaded ? data : undefined,
  );
  const [address, setAddress] = useState(isUploaded ? '' : (data?.src ?? ''));
  const [display, setDisplay] = useState<DisplaySettings>(() => startSettings(data));
  const [messages, setMessages] = useState<readonly PopupMessage[]>([]);

  const typed = address.trim();
  // If the address hasn't changed, the image keeps its id, by which it counts as uploaded.
  const other = typed === data?.src ? data : { src: typed };
  const image = source === 'UPLOAD' ? uploaded : other;

  const findFault = () => {
    if (image?.src) return localize('core.uploadImage.sourceLinkNotValid');
    return hasUploads
      ? localize('core.uploadImage.sourcedOrUploadedImageRequired')
      : localize('core.uploadImage.sourceImageRequired');
  };

  const isCustomSizeMissing =
    display.option === SIZE_OPTION.CUSTOM && !(display.width && display.height);

  const [newest] = useState(newestOnly);
  useEffect(() => newest.cancel, [newest]);
  const save = async () => {
    setMessages([]);
    const src = image?.src;
    const loaded = await newest(src ? loadImageSize(src).catch(() => undefined) : noSize);
    if (loaded) finish(src, loaded.answer);
  };
  /** Saves the image with the latest settings: the user may have changed them while it was loading. */
  const finish = useEvent((loaded: string | undefined, size?: ImageSize) => {
    if (isCustomSizeMissing) return undefined;
    if (image?.src !== loaded) return save();
    // Shows an error if the address leads to no image. An uploaded image exists for certain.
    if (!image?.src || (!size && source === 'SOURCE')) {
      return setMessages([{ severity: 'error', text: findFault() }]);
    }
    // The popup closes first: this moves the focus to the toolbar, and `onSave` moves it into the text.
    close?.();
    onSave({ ...image, alt: display.alt, ...buildSize(display, size) });
  });

  const findSize = async () => (image?.src ? loadImageSize(image.src) : undefined);

  const sourceButton = (value: Source, label: string) => (
    <RadioButton
      name="image-source"
      label={label}
      value={value}
      checked={source === value}
      onChange={() => setSource(value)}
    />
  );
  const addressInput = (
    <TextInput
      value={address}
      ariaLabel={localize('core.uploadImage.fromSource')}
      placeholder="https://"
      disabled={source !== 'SOURCE'}
      onChange={setAddress}
    />
  );

  return (
    <PopupWrapper onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('core.uploadImage.title')} />
      <PopupWrapper.Body>
        <InlineMessages isIncludeMargin>
          <InlineMessages.Messages
            messages={messages.map(({ severity, text }) => ({
              id: text,
              message: text,
              type: severity.toLowerCase() as 'error',
            }))}
          />
        </InlineMessages>
        <Section title={localize('core.uploadImage.addImage')} isRequired>
          {imagesParams ? (
            <LayoutColumns isForm layout={1}>
              {sourceButton('UPLOAD', localize('core.uploadImage.fromUpload'))}
              <UploadImagesContainer
                notFormItem
                selectedImageId={uploaded?.id}
                imagesParams={imagesParams}
                isReadonly={source !== 'UPLOAD'}
                usedImages={usedImages}
                onSelect={setUploaded}
                onDelete={(id) => {
                  setUploaded(undefined);
                  onDelete(id);
                }}
                addInlineMessages={setMessages}
                clearInlineMessages={() => setMessages([])}
                onTrackUploadedImages={onTrackUploadedImages}
              />
              {sourceButton('SOURCE', localize('core.uploadImage.fromSource'))}
              {addressInput}
            </LayoutColumns>
          ) : (
            <LayoutColumns isForm layout={1}>
              {addressInput}
            </LayoutColumns>
          )}
        </Section>
        <Section title={localize('core.uploadImage.imageDisplay')}>
          <ImageDisplay
            settings={display}
            textSize={textSize}
            findSize={findSize}
            onChange={setDisplay}
          />
        </Section>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <Button
          label={localize('actions.cancel')}
          trackingId="234b76c4-7ad4-4377-a91c-27808354a069"
          onClick={() => close?.()}
        />
        <Button
          primary
          label={localize('actions.save')}
          trackingId="dae35d3b-8706-403c-bff0-cddab0b82f81"
          disabled={isCustomSizeMissing}
          onClick={save}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
