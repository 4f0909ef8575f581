import { localize } from '@tovu/i18n';
import type { ThemeObject } from '@tovu/runtime';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ProgressBar } from '../../../../components/display/ProgressBar';
import { GlobalPanelService } from '../../../../components/globalPanel/GlobalPanelService';
import { Icon } from '../../../../components/icons/Icon';
import { ThemeOverride } from '../../../../components/theming/ThemeOverride';
import {
  type ThemedProps,
  withThemedStyles,
} from '../../../../components/theming/withThemedStyles';
import { classNames } from '../../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../../core/react/hooks/modifierHooks';
import { hasNewLook } from '../../../../core/user/companyLook';
import { isDarkColor } from '../../../../runtime/theme/colorUtils';
import './CollapsiblePanelButtonView.css';
import './texts';

const getSurface = ({ main }: ThemeObject) => ({
  isDarkBackground: isDarkColor(main?.primaryColor),
});

/** The button that expands a collapsed panel, with the progress of the panel's checklist. */
export const CollapsiblePanelButtonView = () => (
  <ThemeOverride newTheme={getSurface}>
    <div className="c-collapsible-panel-button__view">
      <CollapsedGlobalPanelButton />
      <CollapsedHeaderChecklistContainer />
    </div>
  </ThemeOverride>
);

/** The page with the checklist stores its progress in `sessionStorage` and dispatches `STATUS_EVENT`. */
const STATUS_KEY = 'CHECKLIST_ITEM_STATUS';
const STATUS_EVENT = 'custom-storage-event';

/** Shows how many steps of a checklist are done, while the panel with the checklist is collapsed. */
function CollapsedHeaderChecklistContainer() {
  const [progress, setProgress] = useState(() => readProgress() ?? { step: 0, totalSteps: 0 });
  useEffect(() => {
    const follow = () => setProgress((known) => readProgress() ?? known);
    window.addEventListener(STATUS_EVENT, follow);
    // Reads the checklist's progress again, since it may have changed between the first render and now.
    follow();
    return () => window.removeEventListener(STATUS_EVENT, follow);
  }, []);
  const isDone = progress.totalSteps > 0 && progress.step === progress.totalSteps;
  return (
    <div className={classNames('c-collapsed-header-checklist', useBackgroundModifiers())}>
      <h2 className="c-collapsed-header-checklist__title">{localize('hr.checklist')}</h2>
      <ProgressBar
        progress={progress}
        progressClass={isDone ? 'approved' : 'incomplete'}
        modifications={{ size: 'SMALL' }}
      />
    </div>
  );
}

/** Reads the checklist's progress, which is stored as "3__8" if three of eight steps are done. */
function readProgress() {
  const entry = sessionStorage.getItem(STATUS_KEY);
  if (entry === null) return undefined;
  const [step = 0, totalSteps = 0] = entry.split('__').map(Number);
  return { step, totalSteps };
}

/** In the classic look, the collapsed panel's button has another colour of the theme. */
function getStyle({ theme: { main } }: ThemedProps) {
  if (hasNewLook() || !main?.secondary2) return undefined;
  const ink = isDarkColor(main.secondary2) ? 'var(--on-dark-ink)' : 'var(--color-ink)';
  return `--panel-control: ${main.secondary2}; color: ${ink};`;
}

/** The button that expands the collapsed panel. */
const CollapsedGlobalPanelButton = withThemedStyles(getStyle)(function PanelControl({
  className,
}: {
  className?: string;
}) {
  const button = useRef<HTMLButtonElement>(null);
  useLayoutEffect(() => {
    // Leaves the focus where it is if another panel has replaced the collapsed one.
    if (GlobalPanelService.panelId.value !== null) return;
    const holder = document.activeElement;
    if (!holder || holder === document.body || holder.closest('[inert]')) button.current?.focus();
  }, []);
  const label = localize('core.collapsedPanel');
  return (
    <div className={classNames('c-global-panel-control', useBackgroundModifiers(), className)}>
      <button
        ref={button}
        type="button"
        className="c-global-panel-control__btn"
        aria-label={label}
        title={label}
        onClick={GlobalPanelService.uncollapse}
      >
        <Icon icon="icon-collapse-right" />
      </button>
      <svg className="c-global-panel-control__corner" viewBox="0 0 100 100" aria-hidden="true">
        <path d="M100 0v100H0C55 100 100 55 100 0Z" />
      </svg>
    </div>
  );
});
