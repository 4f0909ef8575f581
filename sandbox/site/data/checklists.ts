import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import type { Sample } from './isLike';
import { saveChanges } from './saveChanges';
import { read, readList, siteService } from './siteService';

export interface ChecklistItem {
  id: number;
  title: string;
  detail: string;
  /** The route of the page on which the user completes this step of the checklist. */
  url?: string;
  done: boolean;
}

/** Steps that belong together, with the user's own note. */
export interface Checklist {
  id: number;
  title: string;
  detail: string;
  note: string;
  items: ChecklistItem[];
}

const PATH = '/ui/checklists';
const CHECKLIST: Sample<Checklist> = { note: '', items: [{ done: false }] };

/** The latest version of each checklist, by id, which the checklists' page and side panel share. */
const newest = new ObservableValue<Record<number, Checklist>>({});

interface Tick {
  id: number;
  item: number;
  done: boolean;
}

/** Changes to the steps of checklists that the service has confirmed, the latest last. */
const ticks: Tick[] = [];

const applyTick = (checklist: Checklist, { id, item, done }: Tick): Checklist =>
  checklist.id === id
    ? {
        ...checklist,
        items: checklist.items.map((old) => (old.id === item ? { ...old, done } : old)),
      }
    : checklist;

function keep(checklists: Checklist[]) {
  const heard = Object.fromEntries(checklists.map((checklist) => [checklist.id, checklist]));
  newest.next({ ...newest.value, ...heard });
}

/** Stores the loaded checklists, including steps that were changed after the request was sent. */
async function hear(question: Promise<Checklist[]>) {
  const known = ticks.length;
  const checklists = await question;
  keep(checklists.map((checklist) => ticks.slice(known).reduce(applyTick, checklist)));
}

export const useNewest = (checklist: Checklist) =>
  useObservableValue(newest)[checklist.id] ?? checklist;

export async function loadChecklists() {
  const reading = readList<{ items: Checklist[] }>(PATH, { items: [{ items: [{ done: false }] }] });
  await hear(reading.then(({ items }) => items));
  return reading;
}

const readChecklist = (id: number) => read<Checklist>(`${PATH}/${id}`, CHECKLIST);

export async function loadChecklist(id: number) {
  const reading = readChecklist(id);
  await hear(reading.then((checklist) => [checklist]));
  return reading;
}

/** Responses to several changes arrive in any order, so each only updates its own checklist step. */
export async function tickItem(id: number, item: number, done: boolean) {
  const answer = await siteService.confirm<Checklist>(
    siteService.put(`${PATH}/${id}/items/${item}/status`, { done }),
    {
      sample: CHECKLIST,
      readAnew: () => readChecklist(id),
      isSaved: ({ items }) => items.some((stored) => stored.id === item && stored.done === done),
    },
  );
  const tick = { id, item, done };
  ticks.push(tick);
  const checklist = applyTick(newest.value[id] ?? answer, tick);
  keep([checklist]);
  return checklist;
}

export const saveNote = (id: number, note: string, known: string) =>
  saveChanges<Pick<Checklist, 'note'>, Pick<Checklist, 'note'>>(
    `${PATH}/${id}/note`,
    { note },
    { note: known },
    { sample: { note: '' }, readAnew: () => loadChecklist(id) },
  );
