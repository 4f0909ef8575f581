/*
 * Connects the state of a checklist from useChecklist with its view. Loading, saving and the queue
 * of changes are the hook's task, while this component keeps only which step is selected.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Spinner } from '../../../../../components/display/Spinner';
import { explainFailure } from '../../../../../core/http/explainFailure';
import type { ChecklistItem } from '../../../../../services/supportPanel/ContentChecklistMapper';
import { PanelFailure } from '../../PanelFailure';
import { ContentChecklistView } from './ContentChecklistView';
import { useChecklist } from './useChecklist';
import '../texts';

interface ContentChecklistProps {
  eventId: string | number;
  eventTitle?: string;
  checklistsUrl: string;
}

/** The checklist of a help topic. Its steps stay visible while a change is saved. */
export function ContentChecklist({ eventId, eventTitle, checklistsUrl }: ContentChecklistProps) {
  const { checklist, failure, open, isDone, toggle, isSaving } = useChecklist(
    checklistsUrl,
    eventId,
  );
  const [activeId, setActiveId] = useState<ChecklistItem['id']>();
  // A failure replaces the panel only while there is no list. Once one has loaded, it stays, even
  // if reloading it after a change fails.
  if (!checklist) {
    if (!failure) return <Spinner ariaLabel={localize('core.loading')} />;
    // An empty reason becomes undefined, so that PanelFailure gets no reason at all.
    const [reason] = explainFailure(failure, '');
    return <PanelFailure reason={reason || undefined} onRetry={open} />;
  }
  return (
    <ContentChecklistView
      eventTitle={eventTitle}
      checklist={checklist}
      isSaving={isSaving}
      isDone={isDone}
      activeId={activeId}
      onItemSelect={({ id }) => setActiveId(id)}
      onItemCheck={(item) => {
        // Ticking a step also selects it, without waiting for the change to be saved.
        setActiveId(item.id);
        toggle(item);
      }}
    />
  );
}
