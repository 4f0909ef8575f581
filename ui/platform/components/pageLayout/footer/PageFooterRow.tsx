/*
 * Draws one row of a page's footer and, if the row has an id, lets `noteExtraRow` update the list
 * of phone rows into which `ExtraRowContent` renders.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import type { ModifiersValue } from '../../../core/react/classNames';
import { ModifiersValidator } from '../../../core/react/ModifiersValidator';
import { TouchableComponent } from '../../touchScreen/TouchScreenView';
import { noteExtraRow } from './extraRows';

export const FOOTER_ROW_MODIFIERS = new ModifiersValidator(
  {
    'only-desktop': true,
    'only-mobile': true,
    'm-cm-dark': true,
    'm-scrolling-row': true,
    'm-extra-row': true,
    'm-small-padding-desktop': true,
    'm-no-vertical-paddings': true,
  },
  true,
);

interface PageFooterRowProps {
  id?: string;
  containerPadding?: 'large';
  modifiers?: ModifiersValue;
  children?: ReactNode;
}

/** On touch screens, the row has a larger padding. */
export const PageFooterRow = TouchableComponent({ containerPadding: 'large' })(
  function PageFooterRow({ id, containerPadding, modifiers, children }: PageFooterRowProps) {
    // `noteExtraRow` is the same function on each rendering, so React doesn't call it again while
    // the row stays mounted with its id. An inline callback would clean up and update the list
    // after each rendering.
    return (
      <div
        ref={id ? noteExtraRow : undefined}
        id={id}
        className={classNames(
          'c-page-footer-row',
          containerPadding === 'large' && 'm-large-padding',
          FOOTER_ROW_MODIFIERS.getModifiers(modifiers),
        )}
      >
        {children}
      </div>
    );
  },
);
