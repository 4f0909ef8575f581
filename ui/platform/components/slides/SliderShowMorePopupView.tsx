/*
 * Shows the title and content of one slide in a wide popup. The container takes the slide's fields
 * together with the popup's `close`, and hands the view an `onClose` that serves both the popup's
 * frame and the button in the footer.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { POPUP_WIDTH, PopupWrapper } from '../popups/PopupWrapper';
import type { ShownInPopup } from '../popups/ViewPopupService';
import './texts';

interface Slide {
  title?: ReactNode;
  content?: ReactNode;
}

/** A slide that was too high for its slider. */
export const SliderShowMorePopupView = ({
  title,
  content,
  onClose,
}: Slide & { onClose?: () => void }) => (
  <PopupWrapper
    width={POPUP_WIDTH.WIDE}
    trackingIdRoot="3ba24261-838a-4be9-bdc1-634352d6b362"
    onClose={onClose}
  >
    <PopupWrapper.Header title={title} />
    <PopupWrapper.Body>{content}</PopupWrapper.Body>
    <PopupWrapper.Footer>
      <StyledButton
        primary
        label={localize('actions.close')}
        trackingId="c66ddf0d-d5a5-4e77-bf6f-052ef0a4eb5a"
        onClick={onClose}
      />
    </PopupWrapper.Footer>
  </PopupWrapper>
);

/**
 * The arrow function drops the click event, so `close` runs without arguments. If there is no
 * `close`, `onClose` stays undefined.
 */
export const SliderShowMorePopupContainer = ({ close, ...slide }: Slide & ShownInPopup) => (
  <SliderShowMorePopupView {...slide} onClose={close && (() => close())} />
);
