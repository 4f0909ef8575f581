/*
 * Renders the bar with a popup's buttons inside a TouchScreenView. Its classes combine the
 * caller's checked modifiers with one that is set when Device reports touch.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { Device } from '../../core/shell/Device';
import { TouchScreenView } from '../touchScreen/TouchScreenView';

/**
 * One validator serves all footers, since the modifiers it knows don't depend on props.
 */
const validator = new ModifiersValidator({ 'm-wrapped-view': true });

export interface PopupFooterProps {
  /** With "m-wrapped-view", the buttons in the popup's footer can wrap. */
  modifiers?: ModifiersValue;
  children?: ReactNode;
}

export const PopupFooter = ({ modifiers, children }: PopupFooterProps) => (
  <TouchScreenView>
    <div
      className={classNames(validator.getModifiers(modifiers), 'c-popup__footer', {
        'm-large-touch-view': Device.touch,
      })}
    >
      <div className="c-popup__footer-buttons">{children}</div>
    </div>
  </TouchScreenView>
);
