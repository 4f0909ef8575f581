import {
  convertImageSize,
  type ImageSize,
  PRESET_WIDTHS,
  type SelectedImage,
  SIZE_OPTION,
  type SizeOption,
  UNIT,
} from './imageMarkup';

/** The size at which an image is shown, and its alternative text. */
export interface DisplaySettings {
  option: SizeOption;
  /** The image's width and height only apply if the user has chosen a custom size. */
  width: number | null;
  height: number | null;
  unit: string;
  /** Whether the image's width and height change together. */
  isLocked: boolean;
  /** The image's width divided by its height, which stays the same while `isLocked` is set. */
  ratio: number;
  alt: string;
}

export function startSettings(image?: SelectedImage): DisplaySettings {
  if (!image) {
    const size = { width: 100, height: 100, unit: UNIT.PERCENT };
    return { ...size, option: SIZE_OPTION.FIT, isLocked: true, ratio: 1, alt: '' };
  }
  const { width, height, sizeOption, sizeUnits: unit, sizeCoefficient, alt } = image;
  return {
    option: Object.hasOwn(SIZE_OPTION, sizeOption) ? (sizeOption as SizeOption) : 'CUSTOM',
    width,
    height,
    unit,
    isLocked: true,
    ratio: sizeCoefficient || width / height || 1,
    alt,
  };
}

const round = (value: number) => Math.max(1, Math.round(value));

export function changeWidth(settings: DisplaySettings, width: number | null): DisplaySettings {
  if (!settings.isLocked || !width) return { ...settings, width };
  return { ...settings, width, height: round(width / settings.ratio) };
}

export function changeHeight(settings: DisplaySettings, height: number | null): DisplaySettings {
  if (!settings.isLocked || !height) return { ...settings, height };
  return { ...settings, height, width: round(height * settings.ratio) };
}

/** Converts the size of an image to another unit, such as percent. */
export function changeUnit(settings: DisplaySettings, unit: string, text: ImageSize) {
  const { width, height, ratio } = settings;
  if (unit === settings.unit || !width || !height) return { ...settings, unit };
  const size = convertImageSize({ width, height }, text, unit);
  return { ...settings, unit, width: round(size.width), height: round(size.width / ratio) };
}

/** The attributes for an image's size in the text editor's HTML. `size` is the image's original size. */
export function buildSize(settings: DisplaySettings, size?: ImageSize) {
  const { option, width, height, unit, isLocked, ratio } = settings;
  const preset = option === SIZE_OPTION.CUSTOM ? undefined : PRESET_WIDTHS[option];
  const shown = preset ? size : { width, height };
  return {
    width: preset ?? `${width}${unit}`,
    height: preset ?? `${height}${unit}`,
    sizeOption: option,
    sizeUnits: preset || unit === UNIT.PERCENT ? UNIT.PERCENT : UNIT.PX,
    sizeCoefficient:
      (preset || !isLocked) && shown?.width && shown.height ? shown.width / shown.height : ratio,
  };
}
