/*
 * Shows a button in the current colour and offers named colours in a popover. `SelectView` works
 * out the offered options and keeps the shown colour in its own state, which `ColorPopover` only
 * reads. A click there goes back through `choose`, which updates that state and then calls
 * `onChange`.
 */
import { localize } from '@tovu/i18n';
import { memo, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { Popover } from '../popovers/Popover';
import type { PopoverContentProps } from '../popovers/panel/popoverContent';
import './ColorSelect.css';
import './texts';

/** The colours by name, each with its class and the key of its text. */
const COLORS = {
  GRAY: ['m-color-gray', 'core.colors.gray'],
  RED: ['m-color-red', 'core.redTheme'],
  GREEN: ['m-color-green', 'aml.riskRating.green'],
  YELLOW: ['m-color-yellow', 'aml.riskRating.yellow'],
  LIGHT_GRAY: ['m-color-light-gray', 'core.colors.lightGray'],
  LIGHT_RED: ['m-color-light-red', 'core.colors.lightRed'],
  LIGHT_GREEN: ['m-color-light-green', 'core.colors.lightGreen'],
  LIGHT_YELLOW: ['m-color-light-yellow', 'core.colors.lightYellow'],
} as const;
export type ColorSelectColor = keyof typeof COLORS;

interface ColorOption {
  color: ColorSelectColor;
  tooltip: string;
}

interface ColorSelectProps {
  /** If omitted, all eight colours are offered. */
  options?: readonly ColorOption[];
  /**
   * The colour shown at first. It isn't a controlled value: a choice by the user replaces it
   * without any change of this prop.
   */
  defaultColor?: ColorSelectColor;
  label?: string;
  /** A heading above the colours. */
  popoverLabel?: string;
  onChange?: (color: ColorSelectColor) => void;
}

/**
 * Runs during rendering, so the tooltips are looked up anew each time. The order is that of
 * `COLORS`, so gray comes first.
 */
const listAllOptions = () =>
  Object.entries(COLORS).map(([color, [, key]]) => ({
    color: color as ColorSelectColor,
    tooltip: localize(key),
  }));

function SelectView({ options, defaultColor, label, popoverLabel, onChange }: ColorSelectProps) {
  // An empty list counts as omitted.
  const offered = options?.length ? options : listAllOptions();
  // A default that isn't offered gives way to the first option: with RED and GREEN on offer,
  // YELLOW as the default shows RED.
  const first = (offered.find(({ color }) => color === defaultColor) ?? offered[0])?.color;
  const [shown, setShown] = useState(first);
  const [lastFirst, setLastFirst] = useState(first);
  // Resets the choice when the resolved default changes, without calling `onChange`. If the
  // default stays YELLOW, a chosen RED survives further renderings; once the default becomes
  // GREEN, GREEN is shown. `lastFirst` must be updated as well, or the condition would stay true
  // and rendering would never end.
  if (first !== lastFirst) {
    setLastFirst(first);
    setShown(first);
  }
  const choose = (color: ColorSelectColor) => {
    setShown(color);
    onChange?.(color);
  };
  return (
    <div className="c-color-select">
      {label && <span className="c-color-select__label">{label}</span>}
      <Popover
        ariaLabel={localize('core.editColor')}
        buttonClasses={classNames('c-color-select-button m-border', shown && COLORS[shown][0])}
        iconClasses="icon-field-dpd"
      >
        <ColorPopover shown={shown} popoverLabel={popoverLabel} choose={choose} options={offered} />
      </Popover>
    </div>
  );
}
SelectView.displayName = 'ColorSelectContainer';

/**
 * `SelectView` doesn't pass `close`, which is inherited from the props of popover content.
 */
interface ColorPopoverProps extends PopoverContentProps {
  options: readonly ColorOption[];
  shown?: ColorSelectColor;
  popoverLabel?: string;
  choose: (color: ColorSelectColor) => void;
}

const ColorPopover = ({ options, shown, popoverLabel, choose, close }: ColorPopoverProps) => (
  <div className="c-colors-select-popover">
    {popoverLabel && <h3 className="c-colors-select-popover__label">{popoverLabel}</h3>}
    <div className="c-colors-select-popover__buttons">
      {options.map(({ color, tooltip }) => (
        <button
          key={color}
          type="button"
          className={classNames('c-color-select-button', COLORS[color][0], {
            'm-selected': color === shown,
          })}
          title={tooltip}
          aria-label={tooltip}
          aria-pressed={color === shown}
          data-color={color}
          data-tooltip={tooltip}
          onClick={() => {
            // Asks the popover to close before the choice is reported, so `onChange` runs after
            // that call.
            close?.(true);
            choose(color);
          }}
        />
      ))}
    </div>
  </div>
);

/** Selects one of a few named colours. */
export const ColorSelectContainer = memo(SelectView);
