/** Marks an uploaded image in a text. The image's id follows. */
const UPLOADED = 'uploaded_image_';

export const SIZE_OPTION = {
  FIT: 'FIT',
  SMALL: 'SMALL',
  MEDIUM: 'MEDIUM',
  LARGE: 'LARGE',
  CUSTOM: 'CUSTOM',
} as const;
export type SizeOption = keyof typeof SIZE_OPTION;

export const PRESET_WIDTHS = { FIT: '100%', SMALL: '25%', MEDIUM: '50%', LARGE: '75%' } as const;
export const UNIT = { PERCENT: '%', PX: 'px' } as const;

export interface ImageSize {
  width: number;
  height: number;
}

export interface EditorImage {
  /** The id of the image, set only if the image was uploaded. */
  id?: string | number;
  src: string;
  /** The image's width and height include their unit. */
  width: string;
  height: string;
  alt: string;
  /** The image's width divided by its height. */
  sizeCoefficient: number;
  sizeOption: string;
  sizeUnits: string;
}

export const isImageElement = ({ nodeName }: Node) => /^img$/i.test(nodeName);
export const getUploadedImageId = (text: string) => text.slice(UPLOADED.length);
export const hasNoSizeUnits = (text: string) => !/px|%/.test(text);

export function parseImageSize(text: string | null) {
  if (!text) return { value: 100, units: UNIT.PERCENT };
  const units = text.includes(UNIT.PERCENT) ? UNIT.PERCENT : UNIT.PX;
  return { value: Number.parseFloat(text), units };
}

/** Returns the id of an uploaded image. In older texts, the element's own `id` contains it. */
function findUploadId(element: Element) {
  const mark = element.getAttribute('data-id') || element.id;
  return mark.startsWith(UPLOADED) ? getUploadedImageId(mark) : undefined;
}

/** Reads an image from the text. The image popup starts with these values. */
export function readImageElement(element: Element) {
  const read = (name: string) => element.getAttribute(name) ?? '';
  const width = parseImageSize(read('width'));
  return {
    id: findUploadId(element),
    src: read('src'),
    width: width.value,
    height: parseImageSize(read('height')).value,
    alt: read('alt'),
    sizeCoefficient: Number(read('data-size-coefficient')),
    sizeOption: read('data-size-option'),
    sizeUnits: width.units,
  };
}
export type SelectedImage = ReturnType<typeof readImageElement>;

/** The attributes of an image, in the order in which they are written into the text. */
export const toImageAttributes = (image: EditorImage) => ({
  ...(image.id && { 'data-id': `${UPLOADED}${image.id}` }),
  src: image.src,
  height: image.height,
  width: image.width,
  alt: image.alt,
  'data-size-coefficient': image.sizeCoefficient,
  'data-size-option': image.sizeOption,
  'data-size-utils': image.sizeUnits,
});

/** The ids of all uploaded images in a text. An image that occurs twice is listed twice. */
export const findUsedImages = (markup: string) =>
  Array.from(markup.matchAll(/uploaded_image_(\d*)/gi), ([, id = '']) => id);

export const findImagesById = (text: ParentNode, id: string | number) =>
  text.querySelectorAll(
    `img[data-id="${CSS.escape(`${UPLOADED}${id}`)}"], #${CSS.escape(`${UPLOADED}${id}`)}`,
  );

export function loadImageSize(address: string) {
  return new Promise<ImageSize>((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve({ width: image.naturalWidth, height: image.naturalHeight });
    image.onerror = () => reject(new Error('There is no image at this address.'));
    image.src = address;
  });
}

/** Converts px to percent of the container, or percent to px. `unit` is the new unit. */
export function convertImageSize(size: ImageSize, container: ImageSize, unit: string): ImageSize {
  const isToPercent = unit === UNIT.PERCENT;
  const convert = (value: number, whole: number) =>
    isToPercent ? (value / whole) * 100 : (value * whole) / 100;
  return {
    width: convert(size.width, container.width),
    height: convert(size.height, container.height),
  };
}

function findSizeOption(width: string): SizeOption {
  const names = Object.keys(PRESET_WIDTHS) as (keyof typeof PRESET_WIDTHS)[];
  return names.find((name) => PRESET_WIDTHS[name] === width) ?? SIZE_OPTION.CUSTOM;
}

/** Returns corrected size attributes for an image, such as after the user has dragged its edge. */
export function normalizeImageSize(image: Element, outermost?: Element) {
  const width = image.getAttribute('width');
  if (!width) return undefined;
  const option = image.getAttribute('data-size-option') ?? '';
  const isResized = hasNoSizeUnits(width) && image.getAttribute('data-size-utils') === UNIT.PERCENT;
  const whole = outermost?.clientWidth;
  if (isResized && whole) {
    // Converts the width to percent, since dragging the image's edge has set it in px.
    const percent = (Number(width) / whole) * 100;
    const ratio =
      Number(image.getAttribute('data-size-coefficient')) ||
      Number(width) / Number(image.getAttribute('height')) ||
      1;
    return {
      width: `${Math.round(percent)}%`,
      height: `${Math.round(percent / ratio)}%`,
      'data-size-option': SIZE_OPTION.CUSTOM,
    };
  }
  const found = findSizeOption(width);
  if (!option || option === SIZE_OPTION.CUSTOM || option === found) return undefined;
  return { 'data-size-option': found };
}
