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

/** A tick that the service hasn't answered yet. */
interface Tick {
  id: Id;
  isDone: boolean;
}

const findItem = (checklist: Checklist | undefined, id: Id) =>
  checklist?.groups.flatMap(({ items }) => items).find((item) => item.id === id);

/**
 * A checklist at the service. Its request only turns a tick over, so it goes out only while the service is
 * known to have the other state: after a failure, the list is loaded first.
 */
export function useChecklist(address: string, eventId: Id) {
  const [checklist, setChecklist] = useState<Checklist>();
  const [failure, setFailure] = useState<unknown>();
  const [ticks, setTicks] = useState<readonly Tick[]>([]);
  /** What the service has taken since it last gave the list. */
  const [taken, setTaken] = useState<readonly Tick[]>([]);
  /** None while it isn't known what the service has. */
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
      // Whatever has come of it, this is what the service has. A failure to hear it counts at the next tick.
      await load(EXPLAINED_IN_PLACE).catch(console.error);
      // The same steps may be shown elsewhere.
      LegacyPageEvents.publish(LEGACY_PAGE_EVENTS.CHECKLIST_UPDATED);
    }
    // An odd answer can pass for a success, so the list that came after it decides.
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
      // The user has been told.
      console.error(error);
    }
    setTicks((waiting) => waiting.filter((other) => other !== tick));
  };
  return { checklist, failure, open, isDone, toggle, isSaving: ticks.length > 0 };
}
