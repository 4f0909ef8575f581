/*
 * Supplies the three parts that SidePanel picks out of its children by component type, so a part
 * wrapped in another component isn't found there. The class names of the body and footer are also
 * the names that SidePanel hands to useDynamicFooter.
 */
import { type ReactNode, type Ref, useContext } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { CloseIconButton } from '../buttons/CloseIconButton';
import { TouchScreenView } from '../touchScreen/TouchScreenView';
import { PopupTitleContext } from './PopupTitleContext';
import { useScrollerTabIndex } from './useScrollerTabIndex';

interface SidePanelHeaderProps {
  title?: ReactNode;
  onClose?: () => void;
  /** A ref to the side panel's close button. */
  buttonRef?: Ref<HTMLButtonElement>;
}

/**
 * The heading takes its id from the context because SidePanel points aria-labelledby at that id
 * when it has no ariaTitle.
 */
export const SidePanelHeader = ({ title, onClose, buttonRef }: SidePanelHeaderProps) => (
  <div className="side-panel-header">
    <h2 className="title" id={useContext(PopupTitleContext)}>
      {title}
    </h2>
    <CloseIconButton onClick={onClose} ref={buttonRef} />
  </div>
);

interface SidePanelBodyProps {
  noPaddings?: boolean;
  children?: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

export function SidePanelBody({ noPaddings = false, children, ref }: SidePanelBodyProps) {
  // An element takes a single ref, so setBody serves both the caller's ref and
  // useScrollerTabIndex, which works from body.
  const [body, setBody] = useSharedRef(ref);
  return (
    <div
      ref={setBody}
      tabIndex={useScrollerTabIndex(body)}
      className={classNames('side-panel-body', { 'm-no-paddings': noPaddings })}
    >
      <div className="side-panel-body__content">{children}</div>
    </div>
  );
}

interface SidePanelFooterProps {
  children?: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

export const SidePanelFooter = ({ children, ref }: SidePanelFooterProps) => (
  <TouchScreenView>
    <div ref={ref} className="side-panel-footer">
      {children}
    </div>
  </TouchScreenView>
);
