import {
  type ReactNode,
  type Ref,
  type RefObject,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import { classNames } from '../../core/dom/domUtils';
import { CloseIconButton } from '../buttons/CloseIconButton';
import { PopupBody } from './PopupBody';
import { PopupFooter } from './PopupFooter';
import { PopupHeader } from './PopupHeader';
import { PopupTitleContext } from './PopupTitleContext';
import { useDynamicFooter } from './useDynamicFooter';
import '../buttons/mainActions.css';
import './PopupWrapper.css';

export const POPUP_WIDTH = {
  AUTO: 'auto',
  NORMAL: 'normal',
  SMALL: 'small',
  WIDE: 'wide',
  XWIDE: 'xwide',
  XXWIDE: 'xxwide',
  XXLWIDE: 'xxlwide',
} as const;
export type PopupWidth = (typeof POPUP_WIDTH)[keyof typeof POPUP_WIDTH];

export interface PopupWrapperProps {
  /** The id of the element that names the popup, when that isn't its header. */
  labelledby?: string;
  width?: PopupWidth;
  isDynamicFooterSupported?: boolean;
  /** Makes the popup as high as the window allows, whatever its content. */
  isMaxHeight?: boolean;
  /** Adds the popup's close button, which calls this function. */
  onClose?: () => void;
  trackingIdRoot?: string;
  children?: ReactNode;
  ref?: Ref<{ focus(): void }>;
}

/** The frame of a popup, which contains its header, body and footer. */
function PopupFrame({
  labelledby,
  width = POPUP_WIDTH.NORMAL,
  isDynamicFooterSupported = true,
  isMaxHeight = false,
  onClose,
  trackingIdRoot,
  children,
  ref,
}: PopupWrapperProps) {
  const freshId = useId();
  const titleId = labelledby ?? freshId;
  const frame = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => ({ focus: () => frame.current?.focus() }), []);
  useFormerFocus(frame);
  useDynamicFooter(frame, {
    container: 'c-popup__body',
    footer: 'c-popup__footer',
    isOn: isDynamicFooterSupported,
  });

  return (
    <PopupTitleContext value={titleId}>
      <div
        ref={frame}
        className={classNames('c-popup', `m-width-${width}`, { 'm-height-max': isMaxHeight })}
        role="dialog"
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the popup gets the focus when it opens.
        tabIndex={0}
        aria-labelledby={titleId}
      >
        {typeof onClose === 'function' && (
          <CloseIconButton
            onClick={onClose}
            modifiers="m-large-font"
            trackingId={trackingIdRoot && `${trackingIdRoot}_close`}
          />
        )}
        {children}
      </div>
    </PopupTitleContext>
  );
}

/** The parent element of the popup that was unmounted last. */
let leftPlace: Element | null | undefined;

/** Focuses a popup that replaces a focused one, such as the popup that was shown while loading. */
function useFormerFocus(frame: RefObject<HTMLElement | null>) {
  useLayoutEffect(() => {
    const place = frame.current?.parentElement;
    const isLost = document.activeElement === document.body;
    if (isLost && place === leftPlace) frame.current?.focus();
    leftPlace = undefined;
    return () => {
      leftPlace = place;
    };
  }, [frame]);
}

export const PopupWrapper = Object.assign(PopupFrame, {
  displayName: 'PopupWrapper',
  Header: PopupHeader,
  Body: PopupBody,
  Footer: PopupFooter,
  WIDTH: POPUP_WIDTH,
});
