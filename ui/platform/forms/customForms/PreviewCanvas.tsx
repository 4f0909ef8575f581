/*
 * Draws one page of a document at the current zoom, together with the controls for zooming and
 * changing the page. The picture, the fields and the `children` share one element that keeps the
 * page's size at 100% zoom and is scaled by a CSS transform, so fields can use page coordinates at
 * whatever zoom. Gestures are bound to the DOM in an effect and reach the current props through
 * callbacks made with `useEvent`. The loading state of the picture and of the `children` comes
 * together in `usePictures`.
 */
import { localize } from '@tovu/i18n';
import { type RefObject, useEffect, useMemo } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { Device } from '../../core/shell/Device';
import type { CustomFormField, PageSize } from './customFormTypes';
import { initGestures } from './initGestures';
import { MeasuredContent } from './MeasuredContent';
import type { PreviewProps } from './PreviewContainer';
import { PreviewField } from './PreviewField';
import { PreviewPaginator } from './PreviewPaginator';
import { sortForReading } from './sortForReading';
import type { PageZoom } from './usePageZoom';
import { usePictures } from './usePictures';
import { ZoomControls } from './ZoomControls';
import { createZoomGestures } from './zoomGestures';
import './PreviewCanvas.css';
import './texts';

/** Space below a document's page for the scroll bar and the page's shadow, in px. */
const EXTRA_HEIGHT = 30;

interface PreviewCanvasProps extends PreviewProps {
  canvas: RefObject<HTMLDivElement | null>;
  /** The element that scrolls the document's page horizontally. */
  wrapper: RefObject<HTMLDivElement | null>;
  zoom: PageZoom;
  /**
   * The size at 100% zoom. A transform doesn't change the space that an element takes up, so the
   * boxes around the page are given the scaled size: 800 × 1000 at a scale of 0.5 takes up 400 ×
   * 500, in a wrapper that is 500 + 30 = 530 px high.
   */
  size?: PageSize;
  /**
   * Receives `undefined` if the tapped element's id belongs to none of the current `fields`.
   * Without this callback, no field is rendered as a button.
   */
  onFieldClick?: (field?: CustomFormField) => void;
  /**
   * Called only if there are `children`. `PreviewContainer` stores the result and passes it back
   * as `size`.
   */
  onMeasure: (size: PageSize) => void;
}

/** Renders a document's page with its fields, and handles touch, mouse and keyboard. */
export function PreviewCanvas({
  canvas,
  wrapper,
  zoom,
  size = { width: 0, height: 0 },
  fields = [],
  imageUrl,
  pages,
  selectedIndex = 1,
  onPageSelect,
  errors,
  highlightedFieldId,
  onFieldClick,
  children,
  isWaitForContentLoaded = false,
  onImagePreviewFailure,
  withBackground,
  withPaperEffect,
  renderFormExternalLink,
  isMobileOnlyContainer,
  isDisabled,
  onMeasure,
}: PreviewCanvasProps) {
  const { scale } = zoom;
  const backgroundModifiers = useBackgroundModifiers();
  const pictures = usePictures(imageUrl, isWaitForContentLoaded);
  // Meanwhile the zoom buttons are disabled and the picture has a height of 0. Its element stays
  // in the DOM, because it has to report `onLoad` or `onError` to end the waiting.
  const isLoading = pictures.isSlow;
  /** Whether neither the page's picture nor any field can be shown. */
  const isLost = pictures.isBroken && !fields.length;

  // One handler serves the whole page. It finds the field around the tapped element by the
  // attribute that `PreviewField` sets, and ignores taps beside the fields.
  const handleTap = useEvent((target: Element) => {
    const element = target.closest('.c-preview-field');
    if (!element) return;
    // Attributes are strings, but `===` below compares with numeric ids.
    const id = Number(element.getAttribute('data-field-id'));
    onFieldClick?.(fields.find((field) => field.id === id));
  });
  // The gestures get a function instead of `zoom` itself. If the effect depended on `zoom`, a new
  // zoom would remove and rebind the gestures, even in the middle of a pinch.
  const getZoom = useEvent(() => zoom);
  useEffect(() => {
    if (!canvas.current || !wrapper.current) return undefined;
    // The returned function is the effect's cleanup. `onTap` comes after the spread, so it takes
    // precedence over a handler of the same name.
    return initGestures(wrapper.current, {
      ...createZoomGestures(canvas.current, wrapper.current, getZoom),
      onTap: handleTap,
    });
  }, [canvas, wrapper, getZoom, handleTap]);

  // The memo below depends on whether there is a callback, not on the callback itself. An inline
  // function is a new one at each render of the owner, and would make the memo useless.
  const isTappable = Boolean(onFieldClick);
  // React skips elements that are the same objects as in the last render, so a zoom step doesn't
  // go through the fields again. This requires that the owner passes the same `fields` array.
  // Sorting affects the order in the DOM, which the Tab key and screen readers follow, but not the
  // positions.
  const renderedFields = useMemo(
    () =>
      sortForReading(fields).map((field) => (
        <PreviewField
          key={field.id}
          isHighlighted={field.id === highlightedFieldId}
          field={field}
          isTappable={isTappable}
          isMobileOnlyContainer={isMobileOnlyContainer}
          isDisabled={isDisabled}
        />
      )),
    [fields, highlightedFieldId, isTappable, isMobileOnlyContainer, isDisabled],
  );

  return (
    <div
      ref={canvas}
      className={classNames(
        'c-preview-container no-swipe no-swipe-ignore-h-scroll',
        Device.mobile && 'm-mobile',
        backgroundModifiers,
      )}
    >
      <div
        className={classNames(
          'c-preview-container__wrapper',
          renderFormExternalLink && 'm-align-items-end',
          !withPaperEffect && 'm-horizontal-rule',
        )}
      >
        {!Device.mobile && <ZoomControls zoom={zoom} isDisabled={isLoading} />}
        {pages && (
          <div className="pagination-wrapper">
            <PreviewPaginator
              pages={pages}
              selectedIndex={selectedIndex}
              onPageSelect={onPageSelect}
              errors={errors}
            />
          </div>
        )}
        {renderFormExternalLink?.()}
      </div>
      {isLoading && <Spinner />}
      <div className={classNames('c-preview-place', isLost && 'm-lost')}>
        {pictures.isBroken && (
          <FailureNotice onTryAgain={pictures.retry}>
            {localize('core.documentPreviewError')}
          </FailureNotice>
        )}
        <div
          ref={wrapper}
          className={classNames('c-preview-wrapper', withPaperEffect && 'm-box-shadow')}
          style={{ height: size.height * scale + EXTRA_HEIGHT }}
        >
          <div
            className="c-preview-overflow"
            style={{ width: size.width * scale, height: size.height * scale }}
          >
            <div
              className={classNames('c-preview', withBackground && 'm-with-background')}
              style={{ ...size, transform: `scale(${scale})` }}
            >
              {imageUrl && (
                <img
                  key={pictures.key}
                  className="c-preview__image"
                  src={imageUrl}
                  alt={localize('core.preview')}
                  width={size.width}
                  height={isLoading || pictures.isBroken ? 0 : size.height}
                  onLoad={pictures.handleLoad}
                  onError={() => {
                    // Once `isBroken` is set, the picture gets a height of 0 and the notice
                    // appears, while the fields are still rendered.
                    pictures.handleError();
                    onImagePreviewFailure?.();
                  }}
                />
              )}
              {renderedFields}
              {children && (
                <MeasuredContent onMeasure={onMeasure} onWait={pictures.setContentPending}>
                  {children}
                </MeasuredContent>
              )}
            </div>
          </div>
        </div>
      </div>
    </div>
  );
}
