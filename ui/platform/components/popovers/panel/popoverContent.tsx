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

/** Closes the popover. With a truthy argument, the focus returns to where it was before. */
export type ClosePopover = (restoreFocus?: unknown) => void;

/** The props that a popover passes to the components inside it. */
export interface PopoverContentProps {
  close?: ClosePopover;
  isOpen?: boolean;
  /** Whether the content is shown as a popup, because there was no room beside the popover's anchor. */
  isPopupView?: boolean;
}

/** The functions that a popover's content may provide through its ref. */
export interface PopoverContentHandle {
  setInitialFocus?: () => void;
  /** Called when an arrow key or Tab moves the focus from the popover's button into the content. */
  focusContent?: (event: { keyCode: number }) => void;
  /** The elements at which Tab stops in the popover. By default, all that can be focused. */
  getTabStops?: () => HTMLElement[];
}

interface PopoverChildrenProps extends PopoverContentProps {
  /** A ref to the popover's content, if the content is a single component. */
  contentRef: Ref<PopoverContentHandle>;
  /** Whether the popover's content gets the theme's fonts, and its modifiers such as rounded corners. */
  isThemeEnabled?: boolean;
  children?: ReactNode;
}

/** Passes the popover's props to the components of its content. HTML elements don't receive them. */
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
