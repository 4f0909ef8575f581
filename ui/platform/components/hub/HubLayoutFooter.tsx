/*
 * Draws the action buttons through a portal into the page's footer element, and marks that element
 * with a class while they are there. Without the element or without buttons it renders nothing.
 */
import { cloneElement, type ReactElement, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { listChildren } from '../../core/react/listChildren';
import { PAGE_FOOTER_ID } from '../../core/UiConstants';

type ActionButton = ReactElement<{ modifiers?: ModifiersValue }>;

/** The action buttons of a page of links. On phones, they are rendered in the page's footer. */
export function HubLayoutFooter({ actionButtons }: { actionButtons: readonly ActionButton[] }) {
  // Looked up once, at the first render, so the footer element must already be in the document by
  // then.
  const [footer] = useState(() => document.getElementById(PAGE_FOOTER_ID));
  const isShown = footer !== null && actionButtons.length > 0;
  // The cleanup takes the class off again on unmount, or once no buttons are left, since the
  // footer element outlives this component.
  useLayoutEffect(() => {
    if (!isShown) return undefined;
    footer?.classList.add('m-hub-layout-footer-portal');
    return () => footer?.classList.remove('m-hub-layout-footer-portal');
  }, [isShown, footer]);
  if (!isShown) return null;
  return createPortal(
    <div className="c-page-footer">
      <div className="c-page-footer__dynamic">
        <div className="c-page-footer-row m-large-padding">
          <div className="c-hub-layout__footer-actions">
            {listChildren(
              actionButtons.map((button) =>
                cloneElement(button, {
                  modifiers: joinClassNames(button.props.modifiers, 'm-full-width m-large'),
                }),
              ),
            )}
          </div>
        </div>
      </div>
    </div>,
    footer,
  );
}
