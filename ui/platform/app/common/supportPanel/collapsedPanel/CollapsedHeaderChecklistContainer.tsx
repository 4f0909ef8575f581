import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { ProgressBar } from '../../../../components/display/ProgressBar';
import { classNames } from '../../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../../core/react/hooks/modifierHooks';
import './texts';

/** The page that shows a checklist keeps how far it has come in the session's storage, and tells of it. */
const STATUS_KEY = 'CHECKLIST_ITEM_STATUS';
const STATUS_EVENT = 'custom-storage-event';

/** How far the checklist in the panel has come. */
export function CollapsedHeaderChecklistContainer() {
  const [progress, setProgress] = useState(() => readProgress() ?? { step: 0, totalSteps: 0 });
  useEffect(() => {
    const follow = () => setProgress((known) => readProgress() ?? known);
    window.addEventListener(STATUS_EVENT, follow);
    // A step may have been told between the first render and now.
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

/** Kept as "3__8": three of eight steps are done. */
function readProgress() {
  const entry = sessionStorage.getItem(STATUS_KEY);
  if (entry === null) return undefined;
  const [step = 0, totalSteps = 0] = entry.split('__').map(Number);
  return { step, totalSteps };
}
