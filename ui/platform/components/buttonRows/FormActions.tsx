import { Children, type ReactNode, useCallback, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { PopupFooter } from '../popups/PopupFooter';
import { useDynamicFooter } from '../popups/useDynamicFooter';
import { TouchScreenView } from '../touchScreen/TouchScreenView';
import '../buttons/mainActions.css';
import './FormActions.css';

interface FormActionsProps {
  /** The form's buttons, the main one first. */
  children?: ReactNode;
}

/**
 * The buttons at the end of a form. If the form is in a popup, they are rendered in the popup's footer, the
 * main one last.
 */
export function FormActions({ children }: FormActionsProps) {
  const [footer, setFooter] = useState<HTMLElement | null>(null);
  const findFooter = useCallback((row: HTMLElement | null) => {
    const popup = row?.closest<HTMLElement>('.c-popup, .side-panel');
    const buttons = popup?.querySelector<HTMLElement>(
      '.c-popup__footer-buttons, .side-panel-footer',
    );
    if (buttons) setFooter(buttons);
    else if (popup?.matches('.c-popup')) setFooter(popup);
  }, []);
  if (!footer) {
    return (
      <TouchScreenView>
        <div ref={findFooter} className="c-form-actions">
          {children}
        </div>
      </TouchScreenView>
    );
  }
  const actions = Children.toArray(children).reverse();
  return createPortal(
    footer.matches('.c-popup') ? (
      <NewFooter popup={footer}>{actions}</NewFooter>
    ) : (
      <TouchScreenView>{actions}</TouchScreenView>
    ),
    footer,
  );
}

/** Adds a footer to a popup that has none. */
function NewFooter({ popup, children }: { popup: HTMLElement; children: ReactNode }) {
  const frame = useRef(popup);
  useDynamicFooter(frame, { container: 'c-popup__body', footer: 'c-popup__footer' });
  return <PopupFooter>{children}</PopupFooter>;
}
