import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { Device } from '../../core/shell/Device';

/** Keeps its children from being sticky in the phone app on iOS. */
export const NoSticky = ({ children }: { children?: ReactNode }) =>
  Device.ios && Device.hybrid
    ? Children.map(children, (child) =>
        isValidElement<{ className?: string }>(child)
          ? cloneElement(child, { className: classNames(child.props.className, 'm-no-sticky') })
          : child,
      )
    : children;
