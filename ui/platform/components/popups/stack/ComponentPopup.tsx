/*
 * Draws one popup and contains a failure of its content. The content sits inside an error
 * boundary, while the close button for a failed popup sits outside it, so that the user can still
 * get rid of the popup.
 */
import { ThemeProvider } from '@tovu/runtime';
import { useLayoutEffect, useState } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { DirtyScopeContext } from '../../../core/unsavedChanges/DirtyScopeContext';
import { CloseIconButton } from '../../buttons/CloseIconButton';
import { ErrorBoundary } from '../../messages/ErrorBoundary';
import { modifiersToClassNames, useNewBrandingModifiers } from '../../theming/themeModifiers';
import type { GenericPopup } from './GenericPopup';
import './ComponentPopup.css';

interface ComponentPopupProps {
  popup: GenericPopup;
  /** Called at every rendering, when the popup's content is on the page. */
  onRendered: () => void;
  onFailed: () => void;
}

export function ComponentPopup({ popup, onRendered, onFailed }: ComponentPopupProps) {
  const [hasFailed, setHasFailed] = useState(false);
  // Has no dependency list, so it runs after every rendering of this component, before the browser
  // paints.
  useLayoutEffect(onRendered);
  const handleCatch = () => {
    setHasFailed(true);
    onFailed();
    // The popup's own handler decides whether to close at once. By default it does nothing, and
    // the popup waits for the button.
    popup.onCatch(() => popup.close());
  };
  return (
    <ThemeProvider>
      <ErrorBoundary onCatch={handleCatch}>
        <PopupMarkup popup={popup} />
      </ErrorBoundary>
      {hasFailed && <CloseIconButton onClick={() => popup.close()} />}
    </ThemeProvider>
  );
}

/** The elements around a popup's content: the grey backdrop and the box. */
function PopupMarkup({ popup }: { popup: GenericPopup }) {
  // These are plain fields, and setting them draws nothing: a change shows at the next rendering.
  const { isVisible, isInGlobalPanel, isModal, contextClass } = popup;
  const themeClasses = modifiersToClassNames(useNewBrandingModifiers());
  const popupClasses = { active: isVisible, 'm-in-global-panel': isInGlobalPanel };
  return (
    <div className={classNames('messaging', popupClasses, contextClass, themeClasses)}>
      <div className={classNames('_screen', { visible: isVisible })}>
        <div className={classNames('_overlay', { 'm-modal-view': isModal }, themeClasses)}>
          <span className="_copy">
            <DirtyScopeContext key={popup.mountKey} value={popup.dirtyScope}>
              {popup.getFramedContent()}
            </DirtyScopeContext>
          </span>
        </div>
      </div>
    </div>
  );
}
