import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useRef, useState } from 'react';
import { createTaskQueue } from '../../../../../core/async/createTaskQueue';
import { LEGACY_PAGE_EVENTS, LegacyPageEvents } from '../../../../../core/events/LegacyPageEvents';
import { messagePort } from '../../../../../core/http/messagePort';
import type { RequestOptions } from '../../../../../core/http/requestTypes';
import '../../../../../core/http/texts';
import { useLazyRef } from '../../../../../core/react/hooks/commonHooks';
import { EXPLAINED_IN_PLACE } from '../../../../../services/DataService';
import type {
  Checklist,
  ChecklistItem,
} from '../../../../../services/supportPanel/ContentChecklistMapper';
import { ContentChecklistService } from '../../../../../services/supportPanel/ContentChecklistService';

type Id = ChecklistItem['id'];

/** A change of a checklist's step to which the service hasn't responded yet. */
interface Tick {
  id: Id;
  isDone: boolean;
}

const findItem = (checklist: Checklist | undefined, id: Id) =>
  checklist?.groups.flatMap(({ items }) => items).find((item) => item.id === id);

/**
 * Loads a checklist, and saves changes of its steps. The service can only toggle a step, so a change is sent
 * only while the step's stored state is known. After a failure, the list is loaded first.
 */
export function useChecklist(address: string, eventId: Id) {
  const [checklist, setChecklist] = useState<Checklist>();
  const [failure, setFailure] = useState<unknown>();
  const [ticks, setTicks] = useState<readonly Tick[]>([]);
  /** Changes that the service has accepted since the checklist was last loaded. */
  const [taken, setTaken] = useState<readonly Tick[]>([]);
  /** The checklist as the service has stored it, or `undefined` while that is unknown. */
  const known = useRef<Checklist>(undefined);
  const inTurn = useLazyRef(createTaskQueue).current;

  const load = useCallback(
    async (options: RequestOptions) => {
      known.current = undefined;
      known.current = await ContentChecklistService.getChecklists(address, { eventId }, options);
      setChecklist(known.current);
      setTaken([]);
    },
    [address, eventId],
  );
  const open = useCallback(() => {
    setFailure(undefined);
    return inTurn(() => load(EXPLAINED_IN_PLACE)).catch(setFailure);
  }, [inTurn, load]);
  useEffect(() => {
    open();
  }, [open]);

  const save = async (tick: Tick) => {
    const { id, isDone } = tick;
    if (!known.current) await load({ canShowOfflineModal: true });
    const item = findItem(known.current, id);
    if (!item || item.isCompleted === isDone) return;
    known.current = undefined;
    try {
      await ContentChecklistService.saveChecklists(address, id, { eventId });
      setTaken((others) => [...others, tick]);
    } finally {
      // Loads the stored checklist, even if saving has failed. If this fails, the next change loads it.
      await load(EXPLAINED_IN_PLACE).catch(console.error);
      // Notifies other parts of the page, which may show the same steps.
      LegacyPageEvents.publish(LEGACY_PAGE_EVENTS.CHECKLIST_UPDATED);
    }
    // The service can report success without having changed the step, so the loaded list decides.
    const stored = findItem(known.current, id);
    if (stored && stored.isCompleted !== isDone) {
      messagePort.error({ content: localize('core.serverError') });
    }
  };

  const isDone = ({ id, isCompleted }: ChecklistItem) =>
    [...taken, ...ticks].findLast((tick) => tick.id === id)?.isDone ?? isCompleted;

  const toggle = async (item: ChecklistItem) => {
    const tick = { id: item.id, isDone: !isDone(item) };
    setTicks((waiting) => [...waiting, tick]);
    try {
      await inTurn(() => save(tick));
    } catch (error) {
      // The error is only logged, since the user has already seen it.
      console.error(error);
    }
    setTicks((waiting) => waiting.filter((other) => other !== tick));
  };
  return { checklist, failure, open, isDone, toggle, isSaving: ticks.length > 0 };
}
