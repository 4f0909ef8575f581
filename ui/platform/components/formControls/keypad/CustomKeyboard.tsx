import { localize } from '@tovu/i18n';
import { type MouseEvent, useEffect, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { debounce } from '../../../core/async/functionUtils';
import { getDropdownPositionWithOffset, getWindowSize } from '../../../core/dom/positionUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { PORTAL_IDS } from '../../../core/UiConstants';
import { Icon } from '../../icons/Icon';
import { getLayer } from '../../popovers/panel/placePopover';
import { usePageClosing } from '../../popovers/panel/usePageClosing';
import { openLayer } from '../../popups/stack/layers';
import type { Mask } from '../masks/Mask';
import { type KeypadKey, listKeypadKeys } from './keypadKeys';
import { deleteAll, deleteLast, typeKey } from './typeKey';
import '../texts';
import './CustomKeyboard.css';

/** The time between a resize of the window and positioning the keypad again, in ms. */
const RESIZE_PAUSE = 300;

interface CustomKeyboardProps {
  /** The field into which the keypad types, always at the end of the text. */
  input: HTMLInputElement;
  mask: Mask;
  onClose: () => void;
}

/** The page's own keypad for numbers, which replaces the device's keyboard on phones and tablets. */
export function CustomKeyboard({ input, mask, onClose }: CustomKeyboardProps) {
  const ref = useRef<HTMLDivElement>(null);
  const close = useEvent(onClose);
  usePageClosing(ref, close, {
    relativeTo: input,
    rootToIgnoreOutsideClick: input.closest('.c-form-control__field'),
    isIgnoredClosePopupWhenHideKeyboard: true,
  });
  useEffect(() => openLayer({ element: ref.current, onEscape: close }), [close]);
  useLayoutEffect(() => {
    const place = () => ref.current && positionKeyboard(input, ref.current);
    place();
    const placeLater = debounce(place, RESIZE_PAUSE);
    window.addEventListener('resize', placeLater);
    return () => {
      placeLater.cancel();
      window.removeEventListener('resize', placeLater);
    };
  }, [input]);

  const press = ({ kind, text = '' }: KeypadKey) => {
    if (kind === 'ok') onClose();
    else if (kind === 'clear-all') deleteAll(input);
    else if (kind === 'backspace') deleteLast(input);
    else typeKey(input, text);
  };

  return createPortal(
    <div
      ref={ref}
      className="c-keypad"
      role="dialog"
      aria-label={localize('core.keypad.name')}
      // Keeps the focus in the field when the user clicks the keypad.
      onMouseDown={(event: MouseEvent) => event.preventDefault()}
    >
      <output className="u-visually-hidden">{input.value}</output>
      <ul className="customControl">
        {listKeypadKeys(mask).map((key, place) => (
          <li key={place}>{key && <KeypadButton {...key} onPress={() => press(key)} />}</li>
        ))}
      </ul>
    </div>,
    document.getElementById(PORTAL_IDS.CONTROL_PORTAL) ?? document.body,
  );
}

const ICONS: Partial<Record<KeypadKey['kind'], string>> = {
  'clear-all': 'icon-reject',
  backspace: 'icon-backspace',
  ok: 'icon-tick',
};

const NAMES: Record<string, string> = {
  ',': 'core.keypad.decimalSign',
  '.': 'core.keypad.decimalSign',
  ':': 'core.keypad.colon',
  '-': 'core.keypad.minus',
  'clear-all': 'core.keypad.clearAll',
  backspace: 'core.keypad.backspace',
  ok: 'core.keypad.ok',
};

/** A key of the keypad. Symbols and icons have an accessible name, digits don't need one. */
function KeypadButton({ kind, text, isDisabled, onPress }: KeypadKey & { onPress: () => void }) {
  const name = NAMES[text ?? kind];
  const icon = ICONS[kind];
  return (
    <button
      type="button"
      tabIndex={-1}
      data-key={isDisabled ? 'disabled' : kind}
      disabled={isDisabled}
      aria-label={name && localize(name)}
      onClick={onPress}
    >
      {icon ? <Icon icon={icon} /> : text?.replace('-', '−')}
    </button>
  );
}

/** Positions the keypad below its field, or above it if there is space only there. */
function positionKeyboard(input: Element, keypad: HTMLElement) {
  const { style } = keypad;
  style.maxHeight = '';
  const anchor = input.closest('.c-form-control__field') ?? input;
  const place = getDropdownPositionWithOffset(getWindowSize(), keypad, anchor);
  const { left } = anchor.getBoundingClientRect();
  style.top = `${place.top}px`;
  style.left = `${left + window.scrollX - place.leftOffset}px`;
  style.zIndex = getLayer(anchor);
  if (!place.hasEnoughSpace) style.maxHeight = `${place.availableHeight}px`;
  keypad.classList.toggle('open-top', !place.isOpenBottom);
}
