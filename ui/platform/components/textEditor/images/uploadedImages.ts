/** An uploaded image, as the service describes it. */
export interface ImageRecord {
  id: number;
  _links: { image_href?: string; logo_href?: string; delete?: string };
}

export interface UploadedImage {
  id: number;
  src: string;
  /** The address for deleting the image. Only logos have one. */
  delete?: string;
}

export const EDITOR_IMAGE_UPLOAD = {
  MAX_COUNT: 5,
  LIST_PATH: '/ui/wysiwyg/images',
  IMAGE_PATH: '/ui/wysiwyg/image',
  /** The largest size of an uploaded image, in MB. */
  MAX_SIZE: 20,
  MAX_BYTES: 20 * 1024 * 1024,
  DELETE_TRACKING_ID: '8d464bde-6645-4c10-be90-1ea567969605',
} as const;

/** In stored texts, the addresses of images are relative to the service's pages. */
export function toUploadedImage({ id, _links }: ImageRecord): UploadedImage {
  const { image_href = '', logo_href, delete: link } = _links;
  if (logo_href) return { id, src: logo_href, delete: link };
  const pages = `${location.origin}/ta/`;
  return { id, src: image_href.startsWith(pages) ? image_href.slice(pages.length) : image_href };
}
