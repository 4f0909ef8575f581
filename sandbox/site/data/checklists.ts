import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import type { Sample } from './isLike';
import { saveChanges } from './saveChanges';
import { read, readList, siteService } from './siteService';

export interface ChecklistItem {
  id: number;
  title: string;
  detail: string;
  /** The route of the page on which it is done. */
  url?: string;
  done: boolean;
}

/** Steps that belong together, with a note of one's own. */
export interface Checklist {
  id: number;
  title: string;
  detail: string;
  note: string;
  items: ChecklistItem[];
}

const PATH = '/ui/checklists';
const CHECKLIST: Sample<Checklist> = { note: '', items: [{ done: false }] };

/** By id, as they were last heard of: the page and the panel beside it show the same. */
const newest = new ObservableValue<Record<number, Checklist>>({});

interface Tick {
  id: number;
  item: number;
  done: boolean;
}

/** Those that the service has confirmed, the newest last. */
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

/** Keeps what is read. It may not know what was ticked while it was on its way. */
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

/** Answers to several ticks come in any order, so each counts for its own step alone. */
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
