/*
 * Translates between a video's data and its markup, a frame inside a container that is recognised
 * by its class. Reading and writing share that class, so a written video can be found and edited
 * again.
 */
import { toMarkup } from '../toMarkup';
import type { VideoEmbed } from './videoEmbeds';

export const VIDEO_CONTAINER = 'c-video-iframe-16-9';
const ALL_SCREENS = 'm-all-screens';

/** The video container around an element, since a click selects an element inside the container. */
export const findVideoContainer = (element: Element) =>
  element.closest<HTMLElement>(`.${VIDEO_CONTAINER}`);

export function readVideoFrame(
  container: Element,
  isVideoAllScreens = false,
): VideoEmbed | undefined {
  const frame = container.querySelector('iframe');
  if (!frame) return undefined;
  // A missing width or height becomes 0. The wide layout comes from the caller's setting, not from
  // the container's classes, so a replaced video takes on the current setting.
  return {
    url: frame.getAttribute('src') ?? '',
    width: Number(frame.getAttribute('width')),
    height: Number(frame.getAttribute('height')),
    allowFullscreen: Boolean(frame.getAttribute('allowfullscreen')),
    isVideoAllScreens,
  };
}

export function toVideoMarkup({
  url,
  width,
  height,
  allowFullscreen,
  isVideoAllScreens,
}: VideoEmbed) {
  const frame = toMarkup('iframe', {
    src: url,
    width,
    height,
    ...(allowFullscreen && { allowfullscreen: 'true' }),
  });
  const names = isVideoAllScreens ? `${VIDEO_CONTAINER} ${ALL_SCREENS}` : VIDEO_CONTAINER;
  return `<div class="${names}">${frame}</div>`;
}
