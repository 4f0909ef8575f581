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

/** The parts of the code that have to be loaded before fields of these kinds can be rendered. */
function listMissingParts(uiTypes: readonly (string | undefined)[]) {
  const parts = new Set(uiTypes.map(getPartOfKind));
  return [...parts].filter((part) => part !== undefined).filter((part) => !loaded[part]);
}

/** Which component renders a field or an action, by its type. */
export const FieldRendererRegistry = {
  /** The component for a field's type; `undefined` if the type is unknown or its code isn't loaded yet. */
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
