/*
 * Shows a popup in which the user enters a video's address, and passes the matching embed to the
 * text editor. Each change of the address runs `findVideoEmbed`, and its result is kept beside the
 * typed text. That result decides whether Save can be used and is what gets saved, never the raw
 * address.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Button } from '../../buttons/Button';
import { TextInput } from '../../formControls/inputs/TextInput';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { Section } from '../../layout/Section';
import { InlineMessages } from '../../messages/InlineMessages';
import { POPUP_WIDTH, PopupWrapper } from '../../popups/PopupWrapper';
import type { ShownInPopup } from '../../popups/ViewPopupService';
import { findVideoEmbed, type VideoEmbed } from './videoEmbeds';
import './insertMedia.css';
import '../texts';

interface InsertMediaPopupProps extends ShownInPopup {
  /** The video that is selected in the text. */
  data?: VideoEmbed;
  /**
   * Copied onto the embed when saving, where it replaces a value of the same name, even if it is
   * undefined.
   */
  isVideoAllScreens?: boolean;
  onSave: (embed: VideoEmbed) => void;
  onReplace: (embed: VideoEmbed) => void;
}

/** Asks for the address of a video. */
export function InsertMediaPopupContainer({
  data,
  isVideoAllScreens,
  onSave,
  onReplace,
  close,
}: InsertMediaPopupProps) {
  // Drops a leading `//`, so that `//host/video` is shown as `host/video`.
  const [address, setAddress] = useState(data?.url.replace(/^\/\//, '') ?? '');
  // Starts empty even if a video is selected, so Save stays disabled until the user changes the
  // address.
  const [embed, setEmbed] = useState<VideoEmbed>();
  // Sets both states together, so that an embed found for an earlier address can't be saved with a
  // newer one.
  const change = (text: string) => {
    setAddress(text);
    setEmbed(findVideoEmbed(text));
  };
  const save = () => {
    if (!embed) return;
    // The popup closes first: this moves the focus to the toolbar, and `onSave` moves it into the text.
    close?.();
    // A selected video is replaced; without one, the embed is saved as a new video.
    (data ? onReplace : onSave)({ ...embed, isVideoAllScreens });
  };

  return (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('core.insertMedia.title')} />
      <PopupWrapper.Body>
        <InlineMessages isIncludeMargin>
          <InlineMessages.Info>{localize('core.insertMedia.notSupport')}</InlineMessages.Info>
        </InlineMessages>
        <Section title={localize('core.source')}>
          <div className="c-source">
            <LayoutColumns isForm layout={1}>
              <TextInput
                value={address}
                placeholder="https://"
                ariaLabel={localize('core.insertMedia.address')}
                onChange={change}
              />
            </LayoutColumns>
          </div>
        </Section>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <Button
          label={localize('actions.cancel')}
          trackingId="6cda8aa2-1bc0-4a1b-8b5e-403852d87e21"
          onClick={() => close?.()}
        />
        <Button
          primary
          label={localize('actions.save')}
          trackingId="5c783157-f95e-4fa5-86e4-188e156d4557"
          disabled={!embed}
          onClick={save}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
