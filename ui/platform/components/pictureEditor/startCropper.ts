import Cropper from 'cropperjs';
import { CROPPER_OPTIONS, OUTPUT_PICTURE_TYPE } from './pictureEditorConstants';
import type { PictureMeta } from './pictureOrigin';
import './cropper.css';

/** In px. Larger pictures have no use on a screen, and phones refuse canvases as large as their photos. */
const LONGEST_SIDE = 1600;

export interface PictureCropper {
  getCrop(): PictureMeta;
  /** Moves or resizes the cropped square, by px of the screen. */
  change(by: { left?: number; top?: number; size?: number }): void;
  /** Adapts the cropper to a new size of the editor; the same part of the picture stays cropped. */
  refit(): void;
}

interface CropperStart {
  src: string;
  meta?: PictureMeta | null;
  /** Shows what is cropped. */
  preview?: HTMLElement | null;
  /** Aborting the signal removes the cropper. */
  signal: AbortSignal;
}

/** Shows a cropper instead of an image element. Resolves once the picture can be cropped. */
export async function startCropper(
  image: HTMLImageElement,
  { src, meta, preview, signal }: CropperStart,
) {
  const { address, scale } = await drawUpright(src);
  signal.throwIfAborted();
  image.src = address;
  const scaleBy = (factor: number, { x, y, width, height }: PictureMeta) => ({
    x: x * factor,
    y: y * factor,
    width: width * factor,
    height: height * factor,
  });

  return new Promise<PictureCropper>((resolve, reject) => {
    const cropper = new Cropper(image, {
      ...CROPPER_OPTIONS,
      data: meta ? scaleBy(scale, meta) : undefined,
      preview: preview ?? undefined,
      ready: () =>
        resolve({
          getCrop: () => scaleBy(1 / scale, cropper.getData()),
          change({ left = 0, top = 0, size = 0 }) {
            const box = cropper.getCropBoxData();
            cropper.setCropBoxData({
              left: box.left + left - size / 2,
              top: box.top + top - size / 2,
              width: box.width + size,
            });
          },
          refit() {
            const crop = cropper.getData();
            // The library's types lack this method.
            (cropper as Cropper & { resize(): void }).resize();
            cropper.setData(crop);
          },
        }),
      error: reject,
    });
    signal.addEventListener('abort', () => {
      cropper.destroy();
      reject(signal.reason);
    });
  });
}

/** Draws a photo upright. Phones store photos turned, with an orientation that only browsers apply. */
async function drawUpright(src: string) {
  const picture = new Image();
  picture.crossOrigin = 'anonymous';
  picture.src = src;
  await picture.decode();
  const { naturalWidth, naturalHeight } = picture;
  const scale = Math.min(1, LONGEST_SIDE / Math.max(naturalWidth, naturalHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(naturalWidth * scale);
  canvas.height = Math.round(naturalHeight * scale);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return { address: canvas.toDataURL(OUTPUT_PICTURE_TYPE), scale: canvas.width / naturalWidth };
}
