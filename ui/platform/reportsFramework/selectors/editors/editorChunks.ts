import type { ComponentType } from 'react';
import { whenPainted } from '../../../core/dom/whenPainted';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { SelectorProps } from '../SelectorProps';
import type { EditorChunk } from '../selectorsMap';

/** The component of any of a report's parameter fields, whatever its options and values are. */
type AnyEditor = ComponentType<SelectorProps<never, never>>;

/** The components of a report's parameter fields, by the names in `SelectorRow`. */
export type Editors = Readonly<Record<string, AnyEditor>>;

const imports: Record<EditorChunk, () => Promise<{ editors: Editors }>> = {
  plain: () => import('./plainEditors'),
  calendar: () => import('./calendarEditors'),
  lookup: () => import('./lookupEditors'),
};

const loaded: Partial<Record<EditorChunk, Editors>> = {};
const loading: Partial<Record<EditorChunk, Promise<Editors>>> = {};

export const getLoadedEditors = (chunk: EditorChunk) => loaded[chunk];

/**
 * Loads the code of some parameter fields. The fields in a report's filters panel request it at the same
 * time, after their placeholders were painted.
 */
export function loadEditors(chunk: EditorChunk) {
  loading[chunk] ??= load(chunk).finally(() => {
    loading[chunk] = undefined;
  });
  return loading[chunk];
}

async function load(chunk: EditorChunk) {
  await whenPainted();
  const { editors } = await loadPart(imports[chunk]());
  loaded[chunk] = editors;
  return editors;
}
