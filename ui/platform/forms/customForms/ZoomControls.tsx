/*
 * Renders the zoom buttons and the current scale in percent. The component keeps no scale of its
 * own: it reads `zoom.scale`, passes the wanted new scale to `zoom.changeScale`, and leaves
 * resetting to `zoom.reset`. It sets no limits for the scale either, and `isDisabled` blocks all
 * three buttons together.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../components/buttons/IconButton';
import { formatPercent } from '../../core/numbers/numberFormatUtils';
import type { PageZoom } from './usePageZoom';
import './texts';

/**
 * Added to the scale, not multiplied. Three steps up from 1 give 1.5999999999999999 in floating
 * point, which is why the percentage is rounded before it is shown as 160.
 */
const STEP = 0.2;

export const PREVIEW_TRACKING_IDS = {
  ZOOM_IN: '19dde1df-7aa7-44ac-af8d-2260c35df8a0',
  ZOOM_OUT: '8d738435-6b3d-48bc-8d21-b17c9c59a86e',
  RESET: '0fb5c37e-94ca-458b-b757-9069b1622713',
  PREVIOUS_PAGE: '6d7d0f9c-b21e-4e5c-9359-60912c1cc46d',
  NEXT_PAGE: 'd03386d5-0619-499b-8ef8-18c741b41a7d',
  PAGE: 'eb8c9be4-6c64-42a0-bf03-0b51a49457e0',
} as const;

/** Buttons for zooming. Phones don't show them, since the user can zoom with two fingers. */
export const ZoomControls = ({ zoom, isDisabled }: { zoom: PageZoom; isDisabled: boolean }) => (
  <div className="c-preview-controls">
    <div className="c-preview-controls__scale">
      <IconButton
        iconName="icon-zoom-out"
        ariaLabel={localize('hr.ZoomOut')}
        trackingId={PREVIEW_TRACKING_IDS.ZOOM_OUT}
        isDisabled={isDisabled}
        onClick={() => zoom.changeScale(zoom.scale - STEP)}
      />
      <span className="c-preview-controls__scale-value u-numbers">
        {formatPercent(Math.round(zoom.scale * 100))}
      </span>
      <IconButton
        iconName="icon-zoom-in"
        ariaLabel={localize('hr.ZoomIn')}
        trackingId={PREVIEW_TRACKING_IDS.ZOOM_IN}
        isDisabled={isDisabled}
        onClick={() => zoom.changeScale(zoom.scale + STEP)}
      />
    </div>
    <div className="c-preview-controls__reset">
      <IconButton
        iconName="icon-update"
        trackingId={PREVIEW_TRACKING_IDS.RESET}
        isDisabled={isDisabled}
        onClick={zoom.reset}
      >
        {localize('hr.reset')}
      </IconButton>
    </div>
  </div>
);
