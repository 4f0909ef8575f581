/*
 * Draws a colour palette: a field for the colour, a row of base colours that ends with a button
 * for custom ones, and a row of shades. The selected colour comes in as a property, and choices go
 * out through callbacks, so a choice appears as selected once the owner passes the new colour
 * back. Which shades are shown depends on whether the owner supplies custom ones; otherwise they
 * follow the chosen base colour. Both rows share one kind of button and one way of handling keys,
 * while the selection decides which button Tab reaches.
 */
import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type ReactNode, type Ref, useEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { rovingFocusKeyDown } from '../../core/dom/rovingFocus';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { Icon } from '../icons/Icon';
import {
  BASE_COLOR_LABELS,
  BASE_COLORS,
  type BaseColorName,
  COLOR_SHADES,
  type ColorShade,
} from './baseColors';
import { ColorPicker } from './ColorPicker';
import {
  getBrightness,
  getCustomShadeLabels,
  getLuma,
  LUMA_DARK,
  LUMA_LIGHT,
} from './customShades';
import './ColorPalettePicker.css';
import './texts';

/** The palette for picking a colour has the layout for phones if it is narrower than this, in px. */
const MOBILE_WIDTH = 512;
/** The index of the shade that the button for custom colours shows, among a custom colour's shades. */
const OWN_SHADE = 4;

interface ColorPalettePickerViewProps {
  title: string;
  /**
   * "#" and six upper-case digits, or empty for none. The case matters, because the colour is
   * compared with the shades as plain text.
   */
  color: string;
  /** The base colour whose shades are shown. */
  selectedTab?: BaseColorName;
  /** The shades around a custom colour. Empty for a base colour. */
  customShades: readonly string[];
  /**
   * Called for base colours only. Shades and custom colours are reported through `onChange` alone.
   */
  onSelectTab: (name: BaseColorName) => void;
  onChange: (color: string) => void;
  ref?: Ref<HTMLDivElement>;
}

export function ColorPalettePickerView({
  title,
  color,
  selectedTab,
  customShades,
  onSelectTab,
  onChange,
  ref,
}: ColorPalettePickerViewProps) {
  // The element is needed twice: here for measuring its width, and by the owner, which moves the
  // focus into it.
  const [root, setRoot] = useSharedRef(ref);
  const [isMobile, setIsMobile] = useState(false);
  // Measures the palette itself and not the window, since it may stand in a narrow panel on a wide
  // screen. At 511 px the layout for phones applies, at 512 px it doesn't. Without a measurement,
  // the fallback equals the limit, which gives the wide layout.
  useEffect(() => {
    if (!root.current) return undefined;
    const observer = new ResizeObserver(([entry]) =>
      setIsMobile((entry?.borderBoxSize[0]?.inlineSize ?? MOBILE_WIDTH) < MOBILE_WIDTH),
    );
    observer.observe(root.current);
    return () => observer.disconnect();
  }, [root]);

  const surface = useBackgroundModifiers();
  // The order of the keys is the order of the buttons, and the first one is the tab stop while
  // nothing is selected.
  const names = Object.keys(BASE_COLORS) as BaseColorName[];
  const isCustom = customShades.length > 0;
  // After the colour is cleared, `selectedTab` may still be set so that its shades stay visible.
  // No base colour may look selected then, hence the check of `color`.
  const selectedBase = color && !isCustom ? selectedTab : undefined;
  // Custom shades take precedence, even if a base colour was chosen before. With neither, `shades`
  // is undefined and the second row stays empty.
  const shades = isCustom
    ? describeCustomShades(color, customShades)
    : selectedTab && COLOR_SHADES[selectedTab];
  // Is -1 if no shade matches, for example after the colour was cleared. No shade is pressed then,
  // but `Math.max(0, -1)` makes the first one the tab stop, so that the keyboard still reaches the
  // row. If two shades have the same colour, the first counts as selected.
  const selectedIndex = shades?.findIndex((shade) => shade.color === color) ?? -1;

  return (
    <div
      ref={setRoot}
      className={classNames('c-color-palette-picker', isMobile && 'm-mobile', surface)}
    >
      {title && <div className="c-color-palette-picker__title">{title}</div>}
      <div className="c-color-palette-picker__color-picker">
        <ColorPicker
          color={color}
          titleText={title}
          displayLabel={false}
          widthSettings={ColorPicker.INPUT_WIDTH_SETTINGS.FULL_WIDTH}
          onChange={onChange}
        />
      </div>
      <section
        className="c-color-palette-picker__colors-tabs-wrapper"
        aria-label={localize('core.colorPalettePicker.textColorSelector', { title })}
      >
        <Row className="c-color-palette-picker__colors-tabs">
          {names.map((name, index) => {
            // Compares the base colour and not the exact colour: with a dark red selected, the
            // button for red is marked as well as the shade below.
            const isSelected = selectedBase === name;
            return (
              <ColorButton
                key={name}
                className={classNames('c-color-palette-picker__color-tab', {
                  'm-selected': isSelected,
                  'm-black': getLuma(BASE_COLORS[name]) >= LUMA_DARK,
                })}
                color={BASE_COLORS[name]}
                label={localize('core.colorPalettePicker.colorValue', {
                  value: localize(BASE_COLOR_LABELS[name]),
                })}
                isTabStop={isSelected || (index === 0 && !isCustom && !selectedBase)}
                isSelected={isSelected}
                onClick={() => {
                  // Sets the base colour directly, so that its shades appear even if the owner
                  // doesn't pass the new colour back. Custom shades that are still supplied would
                  // hide them, though.
                  onSelectTab(name);
                  onChange(BASE_COLORS[name]);
                }}
              />
            );
          })}
          {isColorInputSupported() && (
            <CustomTab
              color={isCustom ? (customShades[OWN_SHADE] ?? color) : BASE_COLORS.WHITE}
              value={isCustom ? color : BASE_COLORS.WHITE}
              isSelected={isCustom}
              onChange={onChange}
            />
          )}
        </Row>
        <Row className="c-color-palette-picker__colors-tabs-gradient">
          {shades?.map(({ color: shade, isBlackCheck, tooltip }, index) => {
            const name = localize(tooltip);
            return (
              <ColorButton
                key={shade + tooltip}
                className={classNames('c-color-palette-picker__color-tab-gradient', {
                  'm-selected': index === selectedIndex,
                  'm-black': isBlackCheck,
                })}
                color={shade}
                label={localize('core.colorPalettePicker.colorGradientValue', { value: name })}
                tooltip={name}
                isTabStop={index === Math.max(0, selectedIndex)}
                isSelected={index === selectedIndex}
                onClick={() => onChange(shade)}
              />
            );
          })}
        </Row>
      </section>
    </div>
  );
}
ColorPalettePickerView.displayName = 'ColorPalettePickerView';

/**
 * The labels depend on the selected colour, but the shades needn't. When the user picks one of the
 * shown shades, the container keeps the list, and the labels are worked out again from the
 * brightness of the picked one.
 */
function describeCustomShades(color: string, shades: readonly string[]): ColorShade[] {
  const labels = getCustomShadeLabels(getBrightness(color));
  return shades.map((shade, index) => ({
    color: shade,
    isBlackCheck: getLuma(shade) >= LUMA_DARK,
    tooltip: labels[index] ?? '',
  }));
}

/** A row of colours. Only one is in the tab order, and the arrow keys move between them. */
function Row({ className, children }: { className: string; children: ReactNode }) {
  const row = useRef<HTMLDivElement>(null);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: handles the keys of the buttons in it.
    <div
      ref={row}
      className={className}
      onKeyDown={(event: KeyboardEvent) => {
        // The browser's colour input lies in the same row as the buttons, but the arrow keys
        // should skip it. The row of shades has no input, so the list holds null there. It is
        // looked up for each key press, because the refs are not set during the first render.
        const excludedELements = [row.current?.querySelector('input')];
        rovingFocusKeyDown({ event, ref: row, excludedELements });
      }}
    >
      {children}
    </div>
  );
}

interface ColorButtonProps {
  className: string;
  color: string;
  label: string;
  tooltip?: string;
  isTabStop: boolean;
  isSelected: boolean;
  onClick: () => void;
  children?: ReactNode;
}

/**
 * Very light colours get a border, as they would hardly stand out from a light background. Without
 * a tooltip, React leaves out `data-tooltip`, so the attribute tells shades from the buttons of
 * the first row.
 */
const ColorButton = ({
  className,
  color,
  label,
  tooltip,
  isTabStop,
  isSelected,
  onClick,
  children,
}: ColorButtonProps) => (
  <button
    type="button"
    className={classNames(className, getLuma(color) >= LUMA_LIGHT && 'm-border')}
    style={{ background: color }}
    title={label}
    aria-label={label}
    aria-pressed={isSelected}
    data-color={color}
    data-tooltip={tooltip}
    tabIndex={isTabStop ? 0 : -1}
    onClick={onClick}
  >
    {children}
  </button>
);

interface CustomTabProps {
  /**
   * The button's own colour, which can differ from `value`. If the user picks the shade at index 5
   * of a custom colour, the button keeps showing the one at index 4, while the browser's picker
   * starts from the picked shade.
   */
  color: string;
  /** The initial value of the browser's colour picker. */
  value: string;
  isSelected: boolean;
  /**
   * Receives upper-case digits, although the browser's input supplies lower-case ones. It may be
   * called many times while the user drags in the picker, since React's `onChange` follows input
   * events.
   */
  onChange: (color: string) => void;
}

/** Opens the browser's colour picker beside the button. */
function CustomTab({ color, value, isSelected, onChange }: CustomTabProps) {
  // The button passes its click on to this input, which opens the browser's picker. The input
  // itself is left out of the tab order, so the pair takes up one stop at most.
  const input = useRef<HTMLInputElement>(null);
  return (
    <span className="c-color-palette-picker__custom-color">
      <ColorButton
        className={classNames('c-color-palette-picker__color-tab', 'm-border-dashed', {
          'm-selected': isSelected,
          'm-black': getLuma(color) >= LUMA_DARK,
        })}
        color={color}
        label={localize('core.colorPalettePicker.customColorWithHexValue', { hex: color })}
        isTabStop={isSelected}
        isSelected={isSelected}
        onClick={() => input.current?.click()}
      >
        <Icon icon="icon-plus" />
      </ColorButton>
      <input
        ref={input}
        type="color"
        className="c-color-palette-picker__input-color-tab"
        aria-label={localize('core.editColor')}
        tabIndex={-1}
        value={value}
        onChange={({ target }) => onChange(target.value.toUpperCase())}
      />
    </span>
  );
}

/**
 * The result for the whole page, undefined until the first palette is rendered. Testing that late
 * also means that importing the module needs no document.
 */
let isSupported: boolean | undefined;

/** Browsers without colour inputs render a text field instead, which accepts any value. */
function isColorInputSupported() {
  if (isSupported === undefined) {
    // A browser with colour inputs replaces the invalid value "none" by "#000000". A text field
    // would keep it, and an unknown type would read as "text", so both conditions have to hold.
    const input = document.createElement('input');
    input.type = 'color';
    input.value = 'none';
    isSupported = input.type === 'color' && input.value !== 'none';
  }
  return isSupported;
}
