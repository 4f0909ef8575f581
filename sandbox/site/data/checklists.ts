import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import type { Sample } from './isLike';
import { quietService, read, siteService, TOLD_IN_FORM } from './siteService';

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

function keep(checklists: Checklist[]) {
  const heard = Object.fromEntries(checklists.map((checklist) => [checklist.id, checklist]));
  newest.next({ ...newest.value, ...heard });
}

export const useNewest = (checklist: Checklist) =>
  useObservableValue(newest)[checklist.id] ?? checklist;

export async function loadChecklists() {
  const answer = await read<{ items: Checklist[] }>(PATH, {
    items: [{ items: [{ done: false }] }],
  });
  keep(answer.items);
  return answer;
}

export async function loadChecklist(id: number) {
  const checklist = await read<Checklist>(`${PATH}/${id}`, CHECKLIST);
  keep([checklist]);
  return checklist;
}

export async function tickItem(id: number, item: number, done: boolean) {
  const checklist = await siteService.confirm<Checklist>(
    siteService.put(`${PATH}/${id}/items/${item}/status`, { done }),
    {
      sample: CHECKLIST,
      readAnew: () => loadChecklist(id),
      isSaved: ({ items }) => items.some((stored) => stored.id === item && stored.done === done),
    },
  );
  keep([checklist]);
  return checklist;
}

export const saveNote = (id: number, note: string) =>
  quietService.confirm<Pick<Checklist, 'note'>>(
    quietService.put(`${PATH}/${id}/note`, { note }, undefined, TOLD_IN_FORM),
    {
      sample: { note: '' },
      readAnew: () => loadChecklist(id),
      isSaved: (stored) => stored.note === note,
    },
  );
