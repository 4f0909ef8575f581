import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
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

export const loadChecklists = () =>
  read<{ items: Checklist[] }>(PATH, { items: [{ items: [{ done: false }] }] });

export const loadChecklist = (id: number) => read<Checklist>(`${PATH}/${id}`, CHECKLIST);

/** By id, those of which something was ticked since: the page and the panel beside it show the same. */
export const tickedChecklists = new ObservableValue<Record<number, Checklist>>({});

export async function tickItem(id: number, item: number, done: boolean) {
  const checklist = await siteService.confirm<Checklist>(
    siteService.put(`${PATH}/${id}/items/${item}/status`, { done }),
    {
      sample: CHECKLIST,
      readAnew: () => loadChecklist(id),
      isSaved: ({ items }) => items.some((stored) => stored.id === item && stored.done === done),
    },
  );
  tickedChecklists.next({ ...tickedChecklists.value, [id]: checklist });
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
