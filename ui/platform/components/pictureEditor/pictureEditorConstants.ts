export const ACCEPTED_PICTURE_TYPES = 'image/jpeg, image/jpg, image/png, image/gif, image/bmp';
export const OUTPUT_PICTURE_TYPE = 'image/png';
/** Marks the elements that show a preview of the crop. */
export const PREVIEW_ATTRIBUTE = 'data-user-picture-preview';
/** The id of the dialog that shows progress while the picture editor is closed. */
export const PREVIEW_PROCESSING_ID = 'ID_PREVIEW_PROCESSING';
/** The delay before the cropper adapts to a new size of the editor, in ms. */
export const CROP_RESIZE_DEBOUNCE = 300;

/** A square on the picture. The user can move and resize the square, but not the picture. */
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
} as const;
