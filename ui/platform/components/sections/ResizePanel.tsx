import { localize } from '@tovu/i18n';
import { type CSSProperties, type RefObject, useEffect, useLayoutEffect } from 'react';
import { classNames, focusFirstFocusableItemInContainer } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { useOutSideClick } from '../../core/react/hooks/outsideClickHooks';
import { CloseIconButton } from '../buttons/CloseIconButton';
import { IconButton } from '../buttons/IconButton';
import { openLayer } from '../popups/stack/layers';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import type { ResizeAction, ResizeButtonsConfig } from './sectionSizes';
import './ResizePanel.css';
import './texts';

interface ResizePanelProps extends Pick<CSSProperties, 'top' | 'bottom' | 'left' | 'right'> {
  isOpened?: boolean;
  /** The buttons that change a tile's size. After each change, this is a new object. */
  buttonsConfig?: ResizeButtonsConfig | null;
  isWidthResizeDisabled?: boolean;
  isHeightResizeDisabled?: boolean;
  /** Without `openerRef`: lets a click that closes the panel also reach what lies below the pointer. */
  allowOutsideClickPropagation?: boolean;
  /** Called when the panel for resizing a tile should close. */
  onClose?: () => void;
  /** The button that opens the panel. It gets the focus back, and handles its clicks itself. */
  openerRef?: RefObject<HTMLElement | null>;
  /** The first part of the tracking ids of the buttons that change a tile's size. */
  buttonsTrackingId?: string;
}

/** A small dialog with buttons that make a tile larger or smaller. */
export function ResizePanel({
  isOpened,
  isWidthResizeDisabled,
  isHeightResizeDisabled,
  ...props
}: ResizePanelProps) {
  const isEmpty = isOpened && isWidthResizeDisabled && isHeightResizeDisabled;
  useEffect(() => {
    if (isEmpty) console.error('At least one resize section should be enabled');
  }, [isEmpty]);
  if (!isOpened || isEmpty || !props.buttonsConfig) return null;
  const sides = SIDES.filter(({ name }) =>
    name === '-w' ? !isWidthResizeDisabled : !isHeightResizeDisabled,
  );
  return <OpenPanel {...props} buttonsConfig={props.buttonsConfig} sides={sides} />;
}
ResizePanel.displayName = 'ResizePanel';

const BUTTON_NAME = 'resize-button';

const SIDES = [
  {
    name: '-w',
    label: 'core.tileWidth',
    grow: { action: 'WIDTH_GROW', title: 'core.resizePanel.increaseTileWidth' },
    shrink: { action: 'WIDTH_SHRINK', title: 'core.resizePanel.decreaseTileWidth' },
  },
  {
    name: '-h',
    label: 'core.rowHeight',
    grow: { action: 'HEIGHT_GROW', title: 'core.resizePanel.increaseRowHeight' },
    shrink: { action: 'HEIGHT_SHRINK', title: 'core.resizePanel.decreaseRowHeight' },
  },
] as const;

function OpenPanel({
  buttonsConfig,
  sides,
  allowOutsideClickPropagation = false,
  top = '34px',
  bottom,
  left,
  right = '0px',
  onClose,
  openerRef,
  buttonsTrackingId,
}: ResizePanelProps & {
  buttonsConfig: ResizeButtonsConfig;
  sides: readonly (typeof SIDES)[number][];
}) {
  const close = useEvent(() => {
    openerRef?.current?.focus({ preventScroll: true });
    onClose?.();
  });
  const { ref: panel } = useOutSideClick((event) => {
    const opener = openerRef?.current;
    if (!opener && !allowOutsideClickPropagation) {
      console.warn(
        'Opener not provided, have to stop propagation, because the opener button may be clicked.',
      );
      ignorePress(event);
    }
    if (!opener?.contains(event.target as Node)) close();
  });

  useEffect(
    () => openLayer({ element: panel.current, onEscape: close, isForOwnKeysOnly: true }),
    [panel, close],
  );
  useLayoutEffect(() => {
    const focused = document.activeElement?.getAttribute('name');
    if (!focused?.includes(BUTTON_NAME)) focusFirstFocusableItemInContainer(panel.current);
  }, [panel]);
  // Focuses the panel if the focused button becomes disabled, so that a held Enter key has no effect.
  useLayoutEffect(() => {
    if (panel.current?.querySelector(':focus:disabled')) panel.current.focus();
  });

  const renderButton = (
    name: string,
    icon: string,
    button: { action: ResizeAction; title: string },
  ) => {
    const {
      onClick,
      isDisabled,
      title = localize(button.title),
    } = buttonsConfig[button.action] ?? { isDisabled: true };
    return (
      <IconButton
        iconName={icon}
        name={`${BUTTON_NAME}${name}`}
        title={title}
        ariaLabel={title}
        isDisabled={isDisabled}
        onClick={onClick}
        trackingId={buttonsTrackingId && `${buttonsTrackingId}${name}`}
      />
    );
  };
  return (
    <div
      ref={panel}
      role="dialog"
      aria-label={localize('core.adjustSize')}
      tabIndex={-1}
      className={classNames(
        'c-resize-panel',
        modifiersToClassNames(useNewBrandingModifiers()),
        useVisualRefreshModifier(),
      )}
      style={{ top, bottom, left, right }}
    >
      {sides.map(({ name, label, grow, shrink }) => (
        <div key={name} className="c-resize-panel__section">
          <div className="c-resize-panel__section-label">{localize(label)}</div>
          {renderButton(`${name}-plus`, 'icon-zoom-in', grow)}
          {renderButton(`${name}-minus`, 'icon-zoom-out', shrink)}
        </div>
      ))}
      <div className="c-resize-panel__close-btn">
        <CloseIconButton onClick={close} />
      </div>
    </div>
  );
}

/** Suppresses a mouse press and the click that follows it. */
function ignorePress(event: MouseEvent) {
  const ignore = (other: Event) => {
    other.preventDefault();
    other.stopPropagation();
  };
  ignore(event);
  document.addEventListener('click', ignore, { capture: true });
  const release = () =>
    setTimeout(() => document.removeEventListener('click', ignore, { capture: true }));
  document.addEventListener('mouseup', release, { capture: true, once: true });
}
