/*
 * Renders the top of a popup, leaving out the parts that aren't given.
 */
import { type ReactNode, useContext } from 'react';
import { PopupTitleContext } from './PopupTitleContext';

export interface PopupHeaderProps {
  titleId?: string;
  title?: ReactNode;
  subTitle?: ReactNode;
  description?: ReactNode;
  children?: ReactNode;
}

export function PopupHeader({ titleId, title, subTitle, description, children }: PopupHeaderProps) {
  // PopupFrame refers to this shared id in its `aria-labelledby`. A caller that sets `titleId`
  // instead has to give the frame the same id as `labelledby`, or the title no longer names the
  // popup.
  const sharedId = useContext(PopupTitleContext);
  return (
    <div className="c-popup__header">
      {subTitle && <div className="c-popup__sub-title">{subTitle}</div>}
      {title && (
        <div
          id={titleId ?? sharedId}
          className={subTitle ? 'c-popup__main-title' : 'c-popup__title'}
        >
          {title}
        </div>
      )}
      {description && <p className="c-popup__description">{description}</p>}
      {children}
    </div>
  );
}
