import { loadPart } from '../../runtime/loaders/loadPart';
import type { FieldComponent } from '../frame/fieldContract';
import { RenderCustomActionComp, RenderDefaultActionComp } from './actions';
import { getPartOfKind, type KindsPart } from './fieldKinds';

type AnyRenderers = Partial<Record<string, FieldComponent>>;

const LOADERS: Record<KindsPart, () => Promise<{ renderers: AnyRenderers }>> = {
  plain: () => import('./plain/renderers'),
  numbers: () => import('./numbers/renderers'),
  identity: () => import('./identity/renderers'),
  records: () => import('./records/renderers'),
  lookups: () => import('./lookups/renderers'),
  reports: () => import('./reports/renderers'),
  dated: () => import('./dated/renderers'),
  richText: () => import('./richText/renderers'),
};

const loaded: Partial<Record<KindsPart, AnyRenderers>> = {};

/** The parts that are still to be loaded before fields of these kinds can be drawn. */
function listMissingParts(uiTypes: readonly (string | undefined)[]) {
  const parts = new Set(uiTypes.map(getPartOfKind));
  return [...parts].filter((part) => part !== undefined).filter((part) => !loaded[part]);
}

/** Which component draws a field or an action, by its type. */
export const FieldRendererRegistry = {
  /** Nothing for types that nobody draws, and before their part has been loaded. */
  getFieldRenderer(uiType?: string) {
    const part = getPartOfKind(uiType);
    return part && uiType ? loaded[part]?.[uiType] : undefined;
  },

  getActionRenderer: (uiType?: string) =>
    uiType === 'custom' ? RenderCustomActionComp : RenderDefaultActionComp,

  isLoaded: (uiTypes: readonly (string | undefined)[]) => listMissingParts(uiTypes).length === 0,

  async load(uiTypes: readonly (string | undefined)[]) {
    const parts = listMissingParts(uiTypes).map(async (part) => {
      loaded[part] = (await loadPart(LOADERS[part]())).renderers;
    });
    await Promise.all(parts);
  },
};
