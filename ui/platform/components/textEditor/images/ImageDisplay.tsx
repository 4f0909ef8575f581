/*
 * Renders the fields for an image's size and alternative text. It keeps no state of its own: each
 * edit is handed to the owner as a function that turns the latest settings into new ones. Choosing
 * the custom size also loads the image's original size, which is filled in later if the user
 * hasn't changed the size meanwhile.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../buttons/IconButton';
import { TextInput } from '../../formControls/inputs/TextInput';
import { NumInput } from '../../formControls/numbers/NumInput';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { ContextInfoWithTooltip } from '../../popovers/tooltips/ContextInfoWithTooltip';
import { SelectUnified } from '../../selection/SelectUnified';
import {
  changeHeight,
  changeUnit,
  changeWidth,
  type DisplaySettings,
} from './imageDisplaySettings';
import { type ImageSize, SIZE_OPTION, type SizeOption, UNIT } from './imageMarkup';
import './ImageDisplay.css';
import '../texts';

const UNITS = Object.values(UNIT).map((unit) => ({ value: unit, label: unit }));

interface ImageDisplayProps {
  settings: DisplaySettings;
  /** The size of the text editor's area for text, which an image can fill. */
  textSize: ImageSize;
  /** Loads the original size of the selected image. */
  findSize: () => Promise<ImageSize | undefined>;
  /** Takes a function that changes the latest settings, since the image's size can arrive late. */
  onChange: (change: (settings: DisplaySettings) => DisplaySettings) => void;
}

/** Fields for the size at which an image is shown, and for its alternative text. */
export function ImageDisplay({ settings, textSize, findSize, onChange }: ImageDisplayProps) {
  const { option, width, height, unit, isLocked, alt } = settings;

  /** A custom size starts with the image's original size, limited to the width of the text. */
  const changeOption = async (next: SizeOption) => {
    // Stores the option at once, so the fields for a custom size appear before the image's size is
    // known.
    onChange((now) => ({ ...now, option: next }));
    if (next !== SIZE_OPTION.CUSTOM) return;
    // A failed load counts as an unknown size: the option stays custom, and the user can fill in
    // the fields.
    const size = await findSize().catch(() => undefined);
    // A zero width or height would give a ratio that is zero, infinite or not a number.
    if (!size?.width || !size.height) return;
    const ratio = size.width / size.height;
    // For example, an image of 1600 × 800 in a text 600 wide has the ratio 2 and is entered as 600
    // × 300. An image 200 wide keeps its 200, since images are never enlarged here.
    const shown = Math.min(size.width, textSize.width);
    onChange((now) => {
      // The width, height and unit on the right come from the render in which the option was
      // chosen, those in `now` are the latest. A difference means that the user has edited the
      // fields while the image was loading.
      const isTyped = now.width !== width || now.height !== height || now.unit !== unit;
      // Drops the late size if the user has typed another one or left the custom option; returning
      // `now` itself keeps the settings unchanged.
      if (now.option !== next || isTyped) return now;
      const rounded = { width: Math.round(shown), height: Math.round(shown / ratio) };
      return { ...now, ...rounded, unit: UNIT.PX, ratio };
    });
  };
  const toggleLock = () =>
    onChange((now) => {
      // Takes the proportions from the fields, not from the original image, so 300 × 100 is locked
      // at the ratio 3. If a field is empty or zero, the previous ratio stays.
      const ratio = now.width && now.height ? now.width / now.height : now.ratio;
      return { ...now, isLocked: !now.isLocked, ratio };
    });

  return (
    <LayoutColumns isForm layout={1}>
      <SelectUnified
        label={localize('core.uploadImage.size')}
        value={option}
        options={[
          { value: SIZE_OPTION.FIT, label: localize('core.uploadImage.sizes.fit') },
          { value: SIZE_OPTION.SMALL, label: localize('core.uploadImage.sizes.small') },
          { value: SIZE_OPTION.MEDIUM, label: localize('core.uploadImage.sizes.medium') },
          { value: SIZE_OPTION.LARGE, label: localize('core.uploadImage.sizes.large') },
          { value: SIZE_OPTION.CUSTOM, label: localize('core.uploadImage.sizes.custom') },
        ]}
        onChange={(value) => changeOption(value as SizeOption)}
      />
      {option === SIZE_OPTION.CUSTOM && (
        <div className="c-image-size">
          <NumInput
            label={localize('core.uploadImage.width')}
            value={width}
            onChange={(value) => onChange((now) => changeWidth(now, value))}
          />
          <NumInput
            label={localize('core.uploadImage.height')}
            value={height}
            onChange={(value) => onChange((now) => changeHeight(now, value))}
          />
          <SelectUnified
            label={localize('core.uploadImage.unit')}
            value={unit}
            options={UNITS}
            onChange={(value) => onChange((now) => changeUnit(now, value, textSize))}
          />
          <IconButton
            iconName={isLocked ? 'icon-lock' : 'icon-unlock'}
            ariaLabel={localize('core.uploadImage.keepProportions')}
            aria-pressed={isLocked}
            trackingId="6f4c7b9f-cc38-4a77-b868-68fd28152936"
            onClick={toggleLock}
          />
          <ContextInfoWithTooltip
            text={localize('core.uploadImage.keepProportionsInfo')}
            trackingId="e8755344-02f2-437e-8180-bb5478fe92f0"
          />
        </div>
      )}
      <TextInput
        label={localize('core.uploadImage.alternativeText')}
        value={alt}
        onChange={(text) => onChange((now) => ({ ...now, alt: text }))}
      />
    </LayoutColumns>
  );
}
