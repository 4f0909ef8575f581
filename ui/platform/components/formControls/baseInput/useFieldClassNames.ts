/*
 * Turns a field's props and the contexts around it into the classes of two nested elements. The
 * root takes the modifiers for theme, density and label position, while the inner box takes those
 * for kind, state and colour; the width class goes on both. It calls hooks throughout, so it must
 * run unconditionally during render.
 */
import { classNames } from '../../../core/dom/domUtils';
import { joinClassNames } from '../../../core/react/classNames';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../../core/react/hooks/modifierHooks';
import { useIsCompact } from '../../density/useDensity';
import { INPUT_STYLE, type InputWidth } from '../../LibraryConstants';
import { modifiersToClassNames, useNewBrandingModifiers } from '../../theming/themeModifiers';
import type { BaseInputProps } from './BaseInputProps';
import { BASES, type Base, TEXT_AREA_COLOR_CLASSES } from './baseInputConstants';
import { useIsMidEmphasisView } from './baseInputContexts';
import { useWidthSetting } from './inputWidthContext';

const WIDTH_CLASSES: Record<InputWidth, string> = {
  FULL_WIDTH: 'm-full-width',
  DEFAULT_WIDTH: '',
  BYCONTENT_SMALL_LIMIT_BYCONTAINER: 'm-small-limit-width',
  BYCONTENT_MEDIUM_LIMIT_BYCONTAINER: 'm-medium-limit-width',
  BYCONTENT_X_LARGE_LIMIT_BYCONTAINER: 'm-x-large-limit-width',
};

/** The classes of a field's root element, and of the box around its input. */
export function useFieldClassNames(
  { base, widthSettings, inputStyle, customProps = {}, ...props }: BaseInputProps,
  { shownBase, isError, isWarning }: { shownBase: Base; isError: boolean; isWarning: boolean },
) {
  const { backgroundColor, hasAttention, isFullArea } = customProps;
  // Looks the width up by `base`, not `shownBase`, so a select shown as a text input keeps the
  // width set for selects.
  const widthClass = WIDTH_CLASSES[useWidthSetting(base, widthSettings)];
  // Called on its own line because a hook to the right of `??` would be skipped whenever the prop
  // is set, which changes the order of hooks between renders.
  const ownLook = useVisualRefreshModifier();
  const root = joinClassNames(
    'c-form-control',
    widthClass,
    useBackgroundModifiers(),
    props.visualRefreshModifier ?? ownLook,
    modifiersToClassNames(useNewBrandingModifiers()),
    {
      'm-compact-size': useIsCompact(),
      'm-mid-emphasis': useIsMidEmphasisView(),
      'm-left-label': props.labelProps?.isLeftLabel,
      'm-full-textarea': isFullArea,
    },
    props.modifiers,
  );
  const isTextArea = shownBase === BASES.TEXT_AREA;
  const isSelect = shownBase === BASES.SELECT;
  // An error takes precedence, so a field with both states gets only 'm-error'. The colour 'SURF'
  // adds 'm-colored' and 'm-surf'; without a colour the last key is '' with an undefined value,
  // which adds no class.
  const field = classNames('c-form-control__field', widthClass, {
    'm-input': !isTextArea && !isSelect,
    'm-select': isSelect,
    'm-textarea': isTextArea,
    'm-full-textarea': isFullArea,
    'm-read-only': props.isReadOnly,
    'm-disabled': props.isDisabled,
    'm-minified': inputStyle === INPUT_STYLE.MINIMIZED,
    'm-error': isError,
    'm-warning': isWarning && !isError,
    'm-attention': hasAttention,
    'm-colored': backgroundColor,
    [backgroundColor ? TEXT_AREA_COLOR_CLASSES[backgroundColor] : '']: backgroundColor,
  });
  return { root, field };
}
