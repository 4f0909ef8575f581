export const ACCEPTED_PICTURE_TYPES = 'image/jpeg, image/jpg, image/png, image/gif, image/bmp';
export const OUTPUT_PICTURE_TYPE = 'image/png';
/** Elements with it show what is cropped. */
export const PREVIEW_ATTRIBUTE = 'data-user-picture-preview';
/** The dialog while there is no editor yet that could show progress. */
export const PREVIEW_PROCESSING_ID = 'ID_PREVIEW_PROCESSING';
/** In ms. */
export const CROP_RESIZE_DEBOUNCE = 300;

/** A square that lies on the whole picture; only the square can be moved and resized. */
export const CROPPER_OPTIONS = {
  aspectRatio: 1,
  viewMode: 1,
  dragMode: 'none',
  movable: false,
  zoomable: false,
  rotatable: false,
  scalable: false,
  minCropBoxWidth: 80,
  minCropBoxHeight: 80,
  guides: false,
  background: false,
  responsive: false,
  restore: false,
  checkOrientation: false,
  toggleDragModeOnDblclick: false,
  preview: `[${PREVIEW_ATTRIBUTE}]`,
} as const;
