/*
 * Puts a button into a placeholder element of the page while a panel is collapsed, and expands the
 * panel again on a click. The button mounts and unmounts with `GlobalPanel.isCollapsed`, so its
 * focus handling runs anew at each collapse.
 */
import { localize } from '@tovu/i18n';
import { useLayoutEffect, useRef } from 'react';
import { GlobalPanel } from '../../../ui/platform/components/globalPanel/GlobalPanel';
import { Icon } from '../../../ui/platform/components/icons/Icon';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { render } from '../../../ui/platform/core/react/renderRoots';
import { PORTAL_IDS } from '../../../ui/platform/core/UiConstants';
import './BackButton.css';
import './texts';

/** At the edge of the page, behind which a checklist waits. */
export function drawBackButton() {
  const place = document.getElementById(PORTAL_IDS.EMBED_PANEL_BUTTON_PORTAL);
  if (place) render(<WhileHidden />, place);
}

const WhileHidden = () => useObservableValue(GlobalPanel.isCollapsed) && <BackButton />;

function BackButton() {
  const button = useRef<HTMLButtonElement>(null);
  useLayoutEffect(() => {
    // It went with the panel that has just been hidden.
    const holder = document.activeElement;
    // Takes the focus only if it is lost: on nothing, on the body, or inside an inert part of the
    // page. A user who is already typing elsewhere keeps it.
    if (!holder || holder === document.body || holder.closest('[inert]')) button.current?.focus();
  }, []);
  const label = localize('site.checklist.bringBack');
  return (
    <button
      type="button"
      ref={button}
      className="site-back-to-panel"
      aria-label={label}
      title={label}
      onClick={GlobalPanel.uncollapse}
    >
      <Icon icon="icon-select-all" />
    </button>
  );
}
