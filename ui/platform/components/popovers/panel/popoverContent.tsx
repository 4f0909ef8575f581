import {
  Children,
  cloneElement,
  Fragment,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { CancelTheme } from '../../theming/themeSurfaces';

/** Closes the popover; with any true value the focus goes back to where it was. */
export type ClosePopover = (restoreFocus?: unknown) => void;

/** What a popover hands to the components in it. */
export interface PopoverContentProps {
  close?: ClosePopover;
  isOpen?: boolean;
  /** The popover had no room beside its anchor, and is shown as a popup. */
  isPopupView?: boolean;
}

/** What a popover's content may offer through its reference. */
export interface PopoverContentHandle {
  setInitialFocus?: () => void;
  /** The user entered the content from its trigger with this key. */
  focusContent?: (event: { keyCode: number }) => void;
  /** What Tab leads through before it leaves the popover, when that isn't all that takes the focus. */
  getTabStops?: () => HTMLElement[];
}

interface PopoverChildrenProps extends PopoverContentProps {
  /** Reaches the content when that is a single component. */
  contentRef: Ref<PopoverContentHandle>;
  /** Lets the fonts and switches of the page's theme reach the content. */
  isThemeEnabled?: boolean;
  children?: ReactNode;
}

/** The content with what it gets to know about its popover; page elements stay as they are. */
export function PopoverChildren({
  contentRef,
  isThemeEnabled = false,
  isPopupView = false,
  children,
  ...props
}: PopoverChildrenProps) {
  const content = isComponent(children)
    ? cloneElement(children, { ...props, isPopupView, ref: contentRef })
    : Array.isArray(children)
      ? withPopoverProps(children, props)
      : children;
  return isThemeEnabled ? content : <CancelTheme>{content}</CancelTheme>;
}

export const withPopoverProps = (children: ReactNode, props: PopoverContentProps) =>
  Children.map(children, (child) => (isComponent(child) ? cloneElement(child, props) : child));

type ContentElement = ReactElement<PopoverContentProps & { ref?: Ref<PopoverContentHandle> }>;

function isComponent(child: ReactNode): child is ContentElement {
  return isValidElement(child) && typeof child.type !== 'string' && child.type !== Fragment;
}
